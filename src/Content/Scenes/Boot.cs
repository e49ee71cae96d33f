using Content.Kit;

namespace Content.Scenes;

/// <summary>What the program opens first: the title, and from there the sample screens.</summary>
internal static class Boot
{
    [Scene("Boot")]
    private static GameObject[] Scene()
    {
        var canvas = new GameObject("Boot", typeof(Canvas), typeof(Raycaster));
        Ui.Image(canvas, Skin.Piece("sky")).Cover();
        foreach (var (who, x, size) in new[] { ("suzu", 40, 0.8f), ("renn", -170, 1) })
            Ui.Picture(canvas, Ref.To<Texture2D>("UnitImages/" + who)).Named(who).Place(Align.LowerRight, x, -20, 640 * size, 720 * size);
        Ui.Image(canvas, Ref.To<Sprite>("Title/logo")).Named("Logo").Place(Align.UpperLeft, 40, -30, 642, 205);
        Ui.Text(canvas, "The world is not quite finished.", TextLook.Title).Place(Align.UpperLeft, 70, -250, 700, 50).Color = Skin.Ink;
        Ui.Button(canvas, "Begin", ButtonKind.Yolk, ButtonSize.Main).Place(Align.UpperLeft, 68, -338, 300, 92).Click("TITLE_BEGIN");
        var foot = Ui.Line(canvas).Place(Align.LowerLeft, 68, 28, 600, 56);
        Ui.Button(foot, "Crew", icon: Sign.Party).Click("TITLE_CREW");
        Ui.Button(foot, "Kitchen", icon: Sign.Gift).Click("TITLE_KITCHEN");
        Ui.Button(foot, "Leave", icon: Sign.Back).Click("TITLE_LEAVE");

        canvas.Event("TITLE_BEGIN").Link(1, canvas.Node<FlowNode_LoadScene>(static n => (n.SceneType, n.SceneName) = (FlowNode_LoadScene.SceneTypes.Replace, "Hill")), 100);
        Open("TITLE_KITCHEN", "Gallery/Window", "STAMINA_CLOSE", "STAMINA_USE");
        Open("TITLE_CREW", "Gallery/Picker", "CREW_BACK", "CREW_TAKE");
        var question = canvas.Node<FlowNode_YesNoDialog>(n =>
            (n.Title, n.Text, n.yesText, n.noText) = ("sys.LEAVE_TITLE", "sys.LEAVE_TEXT", "Leave", "Stay"));
        canvas.Event("TITLE_LEAVE").Link(1, question, 10);
        question.Link(1, canvas.Node<FlowNode_ShutdownApp>(), 1);
        return [new GameObject("Events", typeof(VIDA_TouchInputModule)), canvas];

        void Open(string button, string path, params string[] closing)
        {
            var node = canvas.Node<FlowNode_GUI>(n => (n.ResourcePath, n.Modal) = (path, true));
            canvas.Event(button).Link(1, node, 100);
            foreach (string close in closing) canvas.Event(close).Link(1, node, 101);
        }
    }
}
