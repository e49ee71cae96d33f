using Content.Kit;

namespace Content.Home;

/// <summary>The world from above, with the places of the story.</summary>
internal static class World
{
    private static readonly (string Chapter, float X, float Y)[] Places = [("AR_ST_01", -350, -190), ("AR_ST_02", -50, 0), ("AR_ST_03", 250, -190)];

    [Tree("UI/WorldMap")]
    internal static GameObject Screen()
    {
        var window = Ui.Window("WorldMap", WindowSize.Large).Plays(Motions.Dialog());
        Ui.Header(window, "The Mosaic", "WORLD_CLOSE");
        var sea = Ui.Picture(window, Ref.To<Texture2D>("WorldMap/world")).Named("Sea").Grow(1, 1);
        foreach (var (chapter, x, y) in Places) Place(sea, chapter, x, y);
        return window.GameObject;
    }

    private static void Place(RawImage sea, string chapter, float x, float y)
    {
        var plate = Ui.Panel(sea, Plate.Card, 12, 0).Named(chapter).Place(Align.MiddleCenter, x, y, 270, 100);
        var pin = plate.GameObject.Add<WorldMapPin>();
        pin.ChapterID = chapter;
        var top = Ui.Line(plate);
        Ui.Text(top, "", TextLook.Heading).Grow().Shows(ParameterTypes.QUESTLIST_CHAPTERNAME);
        pin.Progress = Ui.Text(top, "", TextLook.Number);
        Ui.Text(plate, "", TextLook.Small).Shows(ParameterTypes.QUESTLIST_SECTIONEXPR);
        pin.Here = Ui.Icon(plate, Sign.Flag, 40).Named("Here").Place(Align.UpperCenter, 0, 34, 40, 40).GameObject;
        pin.Ahead = Ui.Icon(plate, Sign.Lock, 30).Named("Ahead").Place(Align.UpperRight, 10, 10, 30, 30).GameObject;
    }
}
