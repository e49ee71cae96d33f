namespace Content.Kit;

/// <summary>Parts that many screens share.</summary>
public static class Parts
{
    private const float Overlap = 0.86f, Portrait = 96, Element = Portrait * 0.34f;

    /// <summary>Rarity as a row of diamonds.</summary>
    public static RowLayout Rarity(EngineObject parent, int lit, int most = 0, float size = 14)
    {
        var line = Ui.Line(parent, size * (Overlap - 1), Align.MiddleCenter).Named("Rarity");
        for (int i = 0; i < Math.Max(lit, most); i++) Ui.Icon(line, i < lit ? Emblem.Pip : Emblem.Pip_Empty, size);
        return line;
    }

    /// <summary>A stretch of the Mosaic as the ground of something, in its own proportions.</summary>
    public static ClipArea Land(EngineObject on, string land, float width)
    {
        var view = Ui.Make<ClipArea>(on, "Land");
        Ui.Picture(view, Ref.To<Texture2D>("WorldMap/" + land)).Place(Align.MiddleCenter, 0, 0, width, width * 560 / 1180).RaycastTarget = false;
        return view;
    }

    /// <summary>An item's sign on the ground of its rarity.</summary>
    public static Image ItemTile(EngineObject parent, Emblem sign, int rarity, float side = 62)
    {
        var ground = Ui.Image(parent, Skin.Piece($"portrait_{rarity}")).Named("Item").Size(side, side);
        Ui.Icon(ground, sign).Place(Align.MiddleCenter, 0, 0, side * 0.66f, side * 0.66f);
        return ground;
    }

    /// <summary>A unit's tile to tap: the ground of its rarity with element and level, and its name below.</summary>
    public static (VIDA_Button Button, Image Ground, Label Level, Label Name) UnitIcon(
        EngineObject parent, string name, string level, int rarity, Emblem element, int lit, string portrait = "")
    {
        var tile = Ui.Image(parent, Color.Clear).Named("Unit");
        var button = tile.GameObject.Add<VIDA_Button>();
        button.Look = ControlLook.None;
        var ground = Ui.Image(tile, Skin.Piece($"portrait_{rarity}")).Place(Align.UpperCenter, 0, -6, Portrait, Portrait);
        if (portrait != "") Ui.Picture(ground, Ref.To<Texture2D>("Portraits/" + portrait)).Place(Align.LowerCenter, 0, 14, Portrait - 16, Portrait - 16);
        Ui.Image(ground, Skin.Piece("portrait_level")).Cover();
        Ui.Image(ground, Skin.Piece("portrait_line")).Cover();
        Ui.Icon(ground, element, Element).Place(Align.UpperLeft, -Portrait * 0.06f, Portrait * 0.06f, Element, Element);
        var title = Ui.Text(tile, name, TextLook.Strong, Align.MiddleCenter).Place(Align.LowerCenter, 0, 16, 108, 22);
        Rarity(tile, lit).Place(Align.LowerCenter, 0, 0, 108, 16);
        Ground.SetDark(ground, true);
        var label = Ui.Text(ground, level, TextLook.Number, Align.MiddleCenter).Place(Align.LowerCenter, 0, 3, Portrait, 20);
        label.Size = 17;
        return (button, ground, label, title);
    }
}
