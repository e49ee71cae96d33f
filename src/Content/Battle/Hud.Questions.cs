namespace Content.Battle;

// Windows that a battle asks its player with.
internal static partial class Hud
{
    private const string AimPath = "UI/Battle/AimQuestion", ContinuePath = "UI/Battle/ContinueQuestion";

    [Tree(AimPath)]
    private static GameObject Aim()
    {
        var window = Ui.Window<WindowController>("AimQuestion", WindowSize.Small);
        foreach (var part in new[] { typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler), typeof(CanvasStack) }) window.GameObject.Add(part);
        (window.UpdateCollision, window.ToggleCanvas) = (true, true);
        var question = window.GameObject.Add<SkillTargetWindow>();
        Ui.Header(window, "This takes a moment");
        Ui.Text(window, "Aim at the unit, wherever it goes, or at the tile it stands on?", align: Align.MiddleCenter).Grow(1, 1);
        var footer = Ui.Footer(window);
        Ui.Button(footer, "Wait", icon: Sign.Back).GoesBack().Click(question.Cancel);
        Ui.Button(footer, "The tile", ButtonKind.Cobalt, icon: Sign.Target).Click(question.GridSelected);
        Ui.Button(footer, "The unit", ButtonKind.Yolk, icon: Sign.Unit).Click(question.UnitSelected);
        return window.GameObject;
    }

    [Tree(ContinuePath)]
    private static GameObject Continue()
    {
        var window = Ui.Window("ContinueQuestion");
        window.Plays(Motions.ByFlag("open", true));
        var question = window.GameObject.Add<ContinueWindow>();
        Ui.Header(window, "Get up again?");
        question.Message = Ui.Text(window, "", align: Align.MiddleCenter).Grow();
        var purse = Ui.Line(window, 6, Align.MiddleCenter);
        Ui.Icon(purse, Emblem.Gem);
        question.CoinNum = Ui.Text(purse, "", TextLook.Number);
        Treasures(question);
        var advice = Ui.Line(window, 12);
        question.Hint = Ui.Text(advice, "", TextLook.Secondary).Grow();
        question.ButtonGrow = Ui.Button(advice, "Units", ButtonKind.Yolk, icon: Sign.Unit); // growing costs no gems
        question.ButtonParty = Ui.Button(advice, "Party", ButtonKind.Yolk, icon: Sign.Unit);
        question.Advice = advice.GameObject;
        var footer = Ui.Footer(window);
        question.ButtonCancel = Ui.Button(footer, "Let it be", icon: Sign.Back).GoesBack();
        question.ButtonOk = Ui.Button(footer, "Get up", ButtonKind.Cobalt, icon: Sign.Heart);
        return window.GameObject;
    }

    // What was found so far, and would be lost.
    private static void Treasures(ContinueWindow question)
    {
        var found = Ui.Stack(question).Named("Found");
        question.Spoils = found.GameObject;
        Ui.Text(found, "Found so far, and lost with a defeat:", TextLook.Secondary);
        var list = Ui.List(found, 6, new(84, 92), 8).Named("Treasures").Size(height: 220);
        question.TreasureList = list.Content!.GameObject;
        var plate = Ui.Panel(list, Plate.Inset, 0).Named("Thing");
        var icon = plate.GameObject.Add<DropItemIcon>();
        icon.Icon = Ui.Picture(plate).Place(Align.UpperCenter, 0, -8, 50, 50);
        icon.Num = Ui.Text(plate, "", TextLook.Number, Align.MiddleCenter).Place(Align.LowerCenter, 0, 8, 68, 24);
        question.TreasureListNode = plate.GameObject;
        question.NewItemBadgeTemplate = Ui.New(list, 4, 8).GameObject;
    }
}
