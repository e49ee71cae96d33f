using Content.World;

namespace Content.Story;

/// <summary>What the crew's own playhouse keeps in its cupboard, on the field and among portraits.</summary>
internal static class StageProps
{
    /// <summary>Sways by a clip of its own, once somebody plays that.</summary>
    [Tree("EventAssets/lantern")]
    private static GameObject Lantern()
    {
        var lantern = new GameObject("lantern", typeof(ClipPlayer));
        var player = lantern.Get<ClipPlayer>()!;
        (player.Clip, player.PlayAutomatically) = (Ref.To<AnimationClip>("EventAssets/sway"), false);
        Models.Stiff("Equipments/Things/lantern", Models.Cloth).Transform.SetParent(lantern.Transform, keepWorld: false);
        return lantern;
    }

    [Tree("Event2dAssets/Loaf")]
    private static GameObject Loaf()
    {
        var loaf = Ui.MakeRect("Loaf");
        loaf.SizeDelta = new(150, 150);
        loaf.GameObject.Add<CanvasGroup>();
        Ui.Picture(loaf, Ref.To<Texture2D>("ItemIcon/it_bread")).Cover();
        return loaf.GameObject;
    }

    /// <summary>Hangs from the top of the picture. The table of black things gives it its colour.</summary>
    [Tree("Event2dAssets/Cloth")]
    private static GameObject Cloth()
    {
        var cloth = Ui.MakeRect("Cloth");
        (cloth.SizeDelta, cloth.Pivot) = (new(3000, 250), new(0.5f, 1));
        cloth.GameObject.Add<CanvasGroup>();
        return cloth.GameObject;
    }

    /// <summary>Which things have black behind them, by the command that brings them.</summary>
    [File("CustomItems/event2dblackbelt.txt")]
    private static string BlackThings() => $"[{nameof(Event2dAction_SpawnObject3)}]\ncloth\n";

    /// <summary>The face of a loaf that speaks.</summary>
    [File("ExtraEmotions/loaf.png")]
    private static byte[] FaceOfLoaf() => File.ReadAllBytes(Path.Combine(Paths.Data, "Resources", "ItemIcon", "it_bread.png"));

    /// <summary>For portraits whose picture the script brings.</summary>
    [Tree("Event2dAssets/EventStandChara")]
    private static GameObject PlainPortrait()
    {
        var rect = Ui.MakeRect("EventStandChara");
        (rect.SizeDelta, rect.Pivot) = (new(360, 400), new(0.5f, -0.28f));
        rect.AnchorMin = rect.AnchorMax = Vector2.Zero;
        rect.GameObject.Add<RawImage>();
        rect.GameObject.Add<EventStandChara>();
        return rect.GameObject;
    }

    [File("EventAssets/sway.clip")]
    private static byte[] Sway()
    {
        var turns = new[] { 0, 25, 0, -25, 0 }.Select(static angle => Angles.Euler(0, 0, angle));
        return ClipFile.Write(new AnimationClip
        {
            Length = 0.8f,
            Tracks = [new RotationTrack { Times = [0, 0.2f, 0.4f, 0.6f, 0.8f], Values = [.. turns.SelectMany(static q => new[] { q.X, q.Y, q.Z, q.W })] }],
        });
    }

    /// <summary>Leads the camera over the stage.</summary>
    [File("EventAssets/crane.clip")]
    private static byte[] Crane()
    {
        var view = Angles.Euler(40, -45, 0);
        Vector3 from = new(14, 11, -5), to = from + new Vector3(-2, 0.6f, 1);
        return ClipFile.Write(new AnimationClip
        {
            Length = 0.7f,
            Tracks =
            [
                new PositionTrack { Times = [0, 0.7f], Values = [from.X, from.Y, from.Z, to.X, to.Y, to.Z] },
                new RotationTrack { Times = [0], Values = [view.X, view.Y, view.Z, view.W] },
            ],
        });
    }
}
