namespace Content.Story;

/// <summary>
/// A scene on a ground of its own, played by the figures themselves. First come those who are there ("guest Renn SETTER 3,2"), who looks at
/// whom, and where the camera stands ("view 3,2 75 0.8": a cell, the side in degrees, the distance). The curtain opens at the first line or
/// movement. "glide 3,2 60 0.6 4" moves the camera meanwhile, in so many seconds. All other directions are those of a <see cref="FieldScene"/>.
/// </summary>
internal sealed class StageScene : FieldScene
{
    /// <summary>What the names of such scripts end with.</summary>
    public const string Suffix = "_3d";

    private bool isOpen;

    public StageScene(string quest, string moment, string ground) : base($"{quest}_{moment}{Suffix}", $"{quest}_{moment}") => Add(
        new EventAction_FadeScreen { FadeOut = true, FadeTime = 0 }, new EventAction_Scene { SceneID = ground, FadeIn = false }, new EventAction_SetBackground(),
        new EventAction_BGM { BGM = "BGM_0002" });

    public override void End() => Add(
        new EventAction_EndDialog(), new EventAction_DisableQuit(), new EventAction_FadeScreen { FadeOut = true, FadeTime = 0.6f });

    protected override void Say(string name, string emotion, bool shouts, string text)
    {
        Open();
        base.Say(name, emotion, shouts, text);
    }

    protected override bool Direct(string[] words)
    {
        switch (words)
        {
            case ["view", var cell, var side, var distance]:
                return Add(View(cell, side, distance));
            case ["glide", var cell, var side, var distance, var seconds]:
                Open();
                var view = View(cell, side, distance);
                (view.MoveTime, view.Async) = (Number(seconds), true);
                return Add(view);
            case ["guest" or "face", ..]:
                return base.Direct(words);
            default:
                Open();
                return base.Direct(words);
        }
    }

    private static EventAction_MoveCamera View(string cell, string side, string distance) => new()
    {
        TargetPosition = Middle(Cell(cell)), SnapToGround = true, TargetRotation = Number(side),
        CameraDistanceScale = World.Faces.Number(distance),
    };

    private void Open()
    {
        if (isOpen) return;
        isOpen = true;
        Add(new EventAction_FadeScreen { FadeTime = 0.8f }, new EventAction_EnableQuit());
    }
}
