namespace Content.Battle;

/// <summary>What lies over a battle: whose turn it is, what to do, the player's commands and what they will bring.</summary>
internal static partial class Hud
{
    /// <summary>Above the touch area, which takes what no button wants.</summary>
    private const int Layer = 10;

    private const string Path = "UI/Battle/Hud";

    public static void AddTo(QuestAssets assets)
    {
        assets.UI = Ref.To<GameObject>(Path);
        assets.DirectionArrow = Ref.To<GameObject>(ArrowPath);
        assets.SkillTargetWindowTemplate = Ref.To<SkillTargetWindow>(AimPath);
        assets.ContinueWindow = Ref.To<GameObject>(ContinuePath);
    }

    [Tree(Path)]
    private static GameObject Display()
    {
        var top = new GameObject("BattleUI", typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler), typeof(CanvasStack), typeof(CanvasGroup));
        var stack = top.Get<CanvasStack>()!;
        (stack.Modal, stack.Priority) = (false, Layer);
        var plates = Ui.Make<RectTransform>(top, "Plates").Cover();
        var ui = top.Node<FlowNode_BattleUI>(n =>
        {
            (n.TargetMainTemplate, n.TargetSubTemplate) = (Ref.To<TargetPlate>(ActingPlatePath), Ref.To<TargetPlate>(TargetPlatePath));
            (n.ObjectTargetTemplate, n.TrickTargetTemplate) = (Ref.To<TargetPlate>(ThingPlatePath), Ref.To<TargetPlate>(TrapPlatePath));
            n.AttachTargetPanel = plates.GameObject;
        });
        foreach (int pin in new[] { 7000, 7001, 7002 }) top.Event($"BATTLE_FLIP_{pin}").Link(ui, pin);
        top.Event(OpenDetails).Link(top.Popup(Details), "Create");
        Gauges.AddDisplays(top, ui);
        var menu = Menu(top, ui);
        Stick(top, ui);
        Commands(top, ui);
        Choices(top, ui);
        Banners(top, ui);
        Contest(ui, menu);
        Rest(top, menu);
        Ending(top, ui);
        WithOthers(top, ui);
        return top;
    }

    /// <summary>Lets a part open at some moments of the battle and close at others.</summary>
    private static T When<T>(this T part, FlowNode_BattleUI ui, PinRef[] opens, PinRef[] closes) where T : Component
    {
        var pins = part.Get<HudPanel>()!.Pins();
        ui.Link(opens, pins, "Open");
        ui.Link(closes, pins, "Close");
        return part;
    }

    private static T On<T>(this T part, GameObject top, string opens, string closes) where T : Component
    {
        var pins = part.Get<HudPanel>()!.Pins();
        Local(top, opens).Link(pins, "Open");
        Local(top, closes).Link(pins, "Close");
        return part;
    }

    private static FlowNode_LocalEvent Local(GameObject top, string name) =>
        top.GetAll<FlowNode_LocalEvent>().FirstOrDefault(n => n.EventName == name) ?? top.Local(name);

    /// <summary>An invisible part of the display that appears when it is opened. What it holds goes into its frame.</summary>
    private static RectTransform Panel(GameObject top, string name)
    {
        var panel = Ui.Make<RectTransform>(top, name).Cover();
        panel.GameObject.Add<CanvasGroup>();
        panel.GameObject.Add<WindowController>().UpdateCollision = true;
        panel.GameObject.Add<HudPanel>();
        panel.Plays(Motions.ByNumber());
        Ground.SetInner(panel, Ui.Make<RectTransform>(panel, "Frame").Cover());
        return panel;
    }

    /// <summary>The control bears a lock, which takes its clicks, while a lesson keeps it from the player.</summary>
    public static T LockedBy<T>(this T control, eMaskBattleUI lesson) where T : Component
    {
        var cover = Ui.Press(Ui.Panel(control, Plate.Dark, 0).Named("Locked").Cover());
        Ui.Icon(cover, Sign.Lock, 26).Place(Align.MiddleCenter, 0, 0, 26, 26);
        cover.GameObject.Add<TutorialButtonImage>().MaskType = lesson;
        cover.Hidden();
        return control;
    }

    /// <summary>A command: a sign on a tile, its name below.</summary>
    private static VIDA_Button Tile(EngineObject parent, string name, Sign sign, string text, ButtonKind kind = ButtonKind.Cobalt, float side = 76)
    {
        var button = Ui.Button(parent, "", kind, ButtonSize.Main, sign).Named(name).Place(Align.MiddleCenter, 0, 0, side, side);
        var icon = button.Face!.InChildren<Image>()!.Place(Align.UpperCenter, 0, -side * 0.1f, side * 0.37f, side * 0.37f);
        icon.Color = Ground.IsDark(icon) ? Color.White : Skin.Ink;
        var label = Ui.Text(button.Face!, text, TextLook.Strong, Align.MiddleCenter).Named("Name").Place(Align.LowerCenter, 0, side * 0.1f, side - 2, 32); // texts keep off the sides of their place
        (label.Size, label.MinSize, label.Shrinks) = (16, 11, true); // some skills have long names
        return button;
    }
}
