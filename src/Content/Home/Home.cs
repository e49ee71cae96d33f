using Content.Kit;

namespace Content.Home;

/// <summary>The scene that stays while the player goes from room to room, and what one sees of it at home.</summary>
internal static class Home
{
    [Scene("Home")]
    private static GameObject[] Scene()
    {
        var menu = new GameObject("VIDA_MAINMENU");
        var window = menu.Add<HomeWindow>();
        var pins = window.Pins();
        menu.Node<FlowNode_Startup>()
            .Link(1, menu.Node<FlowNode_Notify>(static n => n.NotifyListTemplate = Ref.To<GameObject>(Notices.Path)), 1)
            .Link(10, menu.Node<FlowNode_NotifyStatus>(), 0).Link(10, pins, 30);
        var fade = menu.Node<FlowNode_Fade>();
        pins.Link(11, fade, 100);
        fade.Link(1, pins, 12);
        Rooms.Connect(window);
        Arrivals.Connect(window);

        var screen = Screen();
        var toggle = menu.Node<FlowNode_ToggleGameObject>(n => n.Target = screen);
        pins.Link(15, toggle, 10);
        pins.Link(11, toggle, 11);
        return [menu, screen, Hands.Make()];
    }

    private static GameObject Screen()
    {
        var canvas = new GameObject("Screen", typeof(Canvas), typeof(Raycaster));
        canvas.Get<Canvas>()!.SortingOrder = -1; // windows open over it
        Plate(canvas);
        var energy = Values.Purse(canvas.Get<Canvas>()!);

        var quest = Ui.Button(canvas, "", ButtonKind.Yolk, ButtonSize.Main).Named("Quest").Place(Align.LowerRight, -26, 20, 428, 142).Click(Rooms.Way("QuestList"));
        quest.Face!.GameObject.Get<RowLayout>()!.Enabled = false;
        Ui.Icon(quest, Sign.Quest, 84).Place(Align.MiddleLeft, 28, 4, 84, 84).Color = Skin.Ink;
        Ui.Text(quest, "Quest", TextLook.KeyNumber).Place(Align.UpperLeft, 128, -26, 280, 54);
        Ui.Text(quest, "", TextLook.Body).Place(Align.UpperLeft, 128, -86, 280, 26).Shows(ParameterTypes.QUEST_NAME);
        var status = canvas.Add<HomeStatus>();
        Ui.Button(energy, "+", ButtonKind.Yolk, ButtonSize.Small).Named("More").Place(Align.MiddleRight, 16, 0, 30, 30).Click(status.RestoreStamina);
        Doors.AddTo(canvas);
        canvas.SetActive(false);
        return canvas;
    }

    /// <summary>Who plays: name, level and how far it is to the next.</summary>
    private static void Plate(GameObject canvas)
    {
        var plate = Ui.Panel(canvas, Kit.Plate.Window, 0).Named("Player").Place(Align.UpperLeft, 24, -18, 340, 98);
        Ui.Picture(plate).Named("Face").Place(Align.MiddleLeft, 12, 4, 76, 76).Shows(ParameterTypes.UNIT_ICON);
        Ui.Text(plate, "", TextLook.Name).Place(Align.UpperLeft, 104, -14, 220, 32).Shows(ParameterTypes.GLOBAL_PLAYER_NAME);
        Ui.Text(plate, "Lv", TextLook.Number).Place(Align.UpperLeft, 104, -50, 28, 26);
        Ui.Text(plate, "", TextLook.Number).Place(Align.UpperLeft, 134, -50, 36, 26).Shows(ParameterTypes.GLOBAL_PLAYER_LEVEL);
        Ui.Gauge(plate, GaugeKind.Experience, 0).Place(Align.UpperLeft, 172, -52, 144, 22).Shows(ParameterTypes.GLOBAL_PLAYER_EXP);
    }
}
