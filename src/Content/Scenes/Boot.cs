using Content.Kit;

namespace Content.Scenes;

/// <summary>What the program opens first: the title, and from there the sample screens.</summary>
internal static class Boot
{
    [Scene("Boot")]
    private static GameObject[] Scene()
    {
        var canvas = new GameObject("Boot", typeof(Canvas), typeof(Raycaster));
        var screen = Ui.Screen("Title");
        screen.SetParent(canvas.Transform, keepWorld: false);
        var body = Ui.Stack(screen);
        Ui.Space(body);
        var name = Ui.Text(body, "Tessaril", TextLook.Title, Align.MiddleCenter);
        name.Size = 156;
        Ui.Space(body);
        var buttons = Ui.Line(body);
        Ui.Space(buttons);
        Ui.Button(buttons, "Kitchen", icon: Sign.Gift).Click("TITLE_KITCHEN");
        Ui.Button(buttons, "Crew", ButtonKind.Yolk, icon: Sign.Party).Click("TITLE_CREW");
        Ui.Button(buttons, "Leave", icon: Sign.Back).Click("TITLE_LEAVE");
        Ui.Space(buttons);

        Open("TITLE_KITCHEN", "Gallery/Window", "STAMINA_CLOSE", "STAMINA_USE");
        Open("TITLE_CREW", "Gallery/Picker", "CREW_BACK", "CREW_TAKE");
        var question = Open("TITLE_LEAVE", "Gallery/Question", "HILL_STAY");
        canvas.Event("HILL_LEAVE").Link(1, canvas.Node<FlowNode_ShutdownApp>(), 1);
        return [new GameObject("Events", typeof(PointerModule)), canvas];

        FlowNode_GUI Open(string button, string path, params string[] closing)
        {
            var node = canvas.Node<FlowNode_GUI>(n => (n.ResourcePath, n.Modal) = (path, true));
            canvas.Event(button).Link(1, node, 100);
            foreach (string close in closing) canvas.Event(close).Link(1, node, 101);
            return node;
        }
    }
}
