using Content.Items;

namespace Content.Mail;

/// <summary>The presents for coming, which open by themselves on the first visit of a day.</summary>
internal static class Presents
{
    private const string Folder = "UI/LoginBonus/";

    private const float StampAfter = 0.5f;

    private static readonly Vector2 DayCell = new(112, 150), MonthCell = new(84, 108);

    [Tree(Folder + "Week")]
    private static GameObject Week()
    {
        var window = Alone<LoginBonusWindow>("Week", 980);
        Ui.Header(window, "sys.LOGBO_WEEK_TITLE");
        Days(window, Grid(window, 7, DayCell), DayCell);
        (window.TodayTextID, window.TommorowTextID1) = ("sys.LOGBO_TODAY_COUNTED", "sys.LOGBO_TOMMOROW");
        (window.TommorowTextID2, window.LastDayTextID) = ("sys.LOGBO_TOMMOROW2", "sys.LOGBO_LAST");
        window.Today = Ui.Text(window, "", TextLook.Name, Align.MiddleCenter);
        window.Tommorow = Ui.Text(window, "", TextLook.Secondary, Align.MiddleCenter);
        window.TommorowRow = window.Tommorow.GameObject;
        Onward(window, Ui.Footer(window), "WEEK");
        Stamps(window, LoginBonusWindow.PIN_OT_SELECT_ITEM, LoginBonusWindow.PIN_OT_SELECT_CONCEPTCARD);
        return window.Transform.Parent!.GameObject;
    }

    [Tree(Folder + "Weeks")]
    private static GameObject Weeks()
    {
        var window = FourWeeks("Weeks");
        Stamps(window, 14, 15);
        return window.Transform.Parent!.GameObject;
    }

    /// <summary>The same for whoever just wants to look.</summary>
    [Tree(Folder + "WeeksAgain")]
    private static GameObject WeeksAgain()
    {
        var window = FourWeeks("WeeksAgain");
        window.IsConfigWindow = true;
        window.Pins().Opens(LoginBonusWindow28days.PIN_OUT_ITEM_DETAIL, Present);
        window.Pins().Opens(LoginBonusWindow28days.PIN_OUT_CARD_DETAIL, Cards.CardSheets.Detail);
        return window.Transform.Parent!.GameObject;
    }

    private static LoginBonusWindow28days FourWeeks(string name)
    {
        var window = Alone<LoginBonusWindow28days>(name, 1220).Tall(520);
        window.Title = Ui.Header(window, "sys.LOGBO_WEEK_TITLE");
        var sides = Ui.Columns(window, 1, 3.6f);
        var stage = Ui.Make<RectTransform>(sides[0], "Stage").Grow(1, 1);
        Units.UnitScreen.Floor(stage, -108, 0.5f);
        window.Preview = Ui.Preview(stage).Cover();
        window.WeakToggle = [.. Ui.Tabs(sides[1], "sys.LOGBO_WEEK_1", "sys.LOGBO_WEEK_2", "sys.LOGBO_WEEK_3", "sys.LOGBO_WEEK_4")];
        Days(window, Grid(sides[1], 7, DayCell), DayCell);
        var today = Ui.Line(sides[1], align: Align.MiddleCenter);
        Ui.Text(today, "sys.LOGBO_TODAY_LABEL", TextLook.Secondary);
        window.PopupMessage = Ui.Text(today, "", TextLook.Name);
        var footer = Ui.Footer(sides[1], Align.MiddleRight);
        window.LastItem = Things.Gift(footer, 64).GameObject;
        var last = Ui.Stack(footer);
        window.GainLastItemMessage = Ui.Text(last, "", TextLook.Strong);
        var left = Ui.Line(last, 5);
        window.RemainingCounter = left.GameObject;
        Ui.Text(left, "sys.LOGBO_DAYS_LEFT", TextLook.Secondary);
        window.RemainingCount = Ui.Text(left, "", TextLook.Number);
        Onward(window, footer, name.ToUpperInvariant());
        return window;
    }

    /// <summary>A door opens it.</summary>
    [Tree(Folder + "Month")]
    public static GameObject Month()
    {
        var top = Ui.Sheet("Month");
        Ui.Image(top, Skin.Shade).Named("Shade").Cover(); // behind the window and its drawer
        var manager = top.Add<LoginBonusManager>();
        (manager.PrefabRoot, manager.LoginBonusMonthPrefab) = (top, Folder + "MonthDays");
        (manager.ShowTotalBonus, manager.TotalBonusPrefab) = (true, Folder + "InAll");
        // Whoever looks for the new day's present after midnight is led to the title, where it waits.
        top.Node<FlowNode_Startup>().Link(top.Node<FlowNode_HomeApi>().Ignores(FlowNode_HomeApi.PIN_SUCCESS, "Failed"));
        manager.Pins().Link(LoginBonusManager.PIN_OT_WINDOW_DESTROY, top.Exit("Closed"));
        manager.Pins().Link(LoginBonusManager.PIN_OT_WINDOW_DESTROY, top.Node<FlowNode_DestroyObject>(n => n.Target = top));
        return top;
    }

    /// <summary>A drawer under the month's window: what the next of the rewards for coming often is.</summary>
    [Tree(Folder + "InAll")]
    private static GameObject InAll()
    {
        var top = Ui.MakeRect("InAll");
        Ui.Stretch(top);
        var line = Ui.Line(Ui.Panel(top, Plate.Window, 0).Named("Strip").Place(Align.LowerCenter, 0, 22, 1040, 150), 16).Cover(26, 70, 20, 12);
        var window = line.GameObject.Add<TotalLoginBonusWindow>();
        Ui.Text(line, "sys.LOGBO_IN_ALL", TextLook.Strong).Wrap = false;
        window.TotalLoginCountText = Ui.Text(line, "", TextLook.KeyNumber).Grow();
        var gifts = Ui.Line(line, 10).Named("Gifts");
        (window.IconParent, window.Item_Normal, window.Item_Taken) = (gifts.Transform, Gift(taken: false), Gift(taken: true));
        window.RewardButton = Ui.Button(line, "sys.LOGBO_IN_ALL_COLLECT", ButtonKind.Yolk).Named("CollectInAll").Click(window.Activated, TotalLoginBonusWindow.PIN_IN_GET_REWARD);

        var pins = window.Pins();
        var claim = pins.Link(TotalLoginBonusWindow.PIN_OUT_REQUEST, Missions.MissionRoom.ClaimNode(window, pins, TotalLoginBonusWindow.PIN_IN_REFRESH));
        claim.Link("Success", window.Popup(Things.Window), "Create");
        return top.GameObject;

        GameObject Gift(bool taken)
        {
            var place = Ui.Line(gifts, 8).Named(taken ? "TakenGift" : "NextGift");
            if (taken) place.GameObject.Add<CanvasGroup>().Alpha = 0.45f;
            Ui.Value(place, ParameterTypes.LOGINBONUS_TOTAL_LOGIN_COUNT_COND_VALUE, TextLook.Number);
            Ui.Text(place, "sys.LOGBO_IN_ALL_FOR", TextLook.Secondary).Wrap = false;
            Things.Gift(place, 60);
            return place.Hidden().GameObject;
        }
    }

    /// <summary>The presents of a week with a picture of its own. A tap tells about one in the line below.</summary>
    [Tree(Folder + "Festival")]
    private static GameObject FestivalDays()
    {
        var window = Alone<LoginBonusCustomWindow>("Festival", 840).Tall(660);
        Ui.Header(window, "sys.LOGBO_FESTIVAL_TITLE");
        Ui.Image(Ui.Line(window, align: Align.MiddleCenter), Ref.To<Sprite>("Posters/festival")).Size(536, 240);
        Ui.Text(window, "sys.LOGBO_FESTIVAL_TEXT", TextLook.Secondary, Align.MiddleCenter);
        Days(window, Grid(window, 5, DayCell), DayCell);
        var told = Ui.Line(window, 10, Align.MiddleCenter).Named("Told").Size(height: 32);
        Ui.Value(told, ParameterTypes.ITEM_NAME, TextLook.Strong).Wrap = false;
        Ui.Value(told, ParameterTypes.ITEM_DESC, TextLook.Secondary).Wrap = false;
        window.ItemInfo = window.PieceInfo = told.GameObject;
        Onward(window, Ui.Footer(window), "FESTIVAL");
        return window.Transform.Parent!.GameObject;
    }

    [Tree(Folder + "MonthDays")]
    private static GameObject MonthDays()
    {
        var window = Ui.Dialog<LoginBonusWindowMonthly>("MonthDays", WindowSize.Large);
        window.Transform.Find("Shade")!.GameObject.SetActive(false);
        ((RectTransform)window.Transform.Find("Frame")!).AnchoredPosition = new(0, 16); // a drawer stands out below it
        Ui.Header(window, "sys.LOGBO_MONTH_TITLE");
        Days(window, Grid(window, 11, MonthCell), MonthCell);
        var footer = Ui.Footer(window, Align.MiddleRight);
        var counts = Ui.Stack(footer);
        var visits = Ui.Line(counts, 6);
        Ui.Text(visits, "sys.LOGBO_MONTH_VISITS", TextLook.Strong);
        window.LoginTotalCountText = Ui.Text(visits, "", TextLook.Number);
        var left = Ui.Line(counts, 6);
        window.MissedDays = left.GameObject;
        Ui.Text(left, "sys.LOGBO_RECOVER_LEFT", TextLook.Strong);
        window.RecoverRemainText = Ui.Text(left, "", TextLook.Number);
        Ui.Text(left, "/", TextLook.Secondary);
        window.RecoverMaxText = Ui.Text(left, "", TextLook.Secondary);
        var weeks = Ui.Button(footer, "sys.LOGBO_WEEKS");
        window.Weeks = weeks.GameObject;
        Onward(window, footer, "MONTH");

        var pins = window.Pins();
        weeks.Leads(window.Opener(WeeksAgain), "Create");
        pins.Opens(LoginBonusWindowMonthly.PIN_OT_SELECT_ITEM, Present);
        pins.Opens(LoginBonusWindowMonthly.PIN_OT_SELECT_CONCEPTCARD, Cards.CardSheets.Detail);
        var request = window.Node<FlowNode_ReqRecoverMonthly>();
        pins.Opens(LoginBonusWindowMonthly.PIN_OT_SELECT_RECOVER, Recovery, "Agreed").Link("Agreed", request)
            .Link(FlowNode_ReqRecoverMonthly.PIN_OT_SUCCESS, pins, LoginBonusWindowMonthly.PIN_IN_REFRESH);
        request.Link(FlowNode_ReqRecoverMonthly.PIN_OT_SUCCESS, window.Unpacks("MISSED_DAY", isShown: false)); // the day's stamp says enough
        for (int i = 0; i < 4; i++) request.Link(FlowNode_ReqRecoverMonthly.PIN_OT_OUT_OF_PERIOD + i, window.Message($"errorcode.{25001 + i}_MESSAGE"));
        return window.GameObject;
    }

    /// <summary>A closer look at one of them.</summary>
    [Tree(Folder + "Present")]
    private static GameObject Present() => Bag.About<LoginBonusItemListDetailWindow>("Present").GameObject;

    [Tree(Folder + "Recovery")]
    private static GameObject Recovery()
    {
        var window = Ui.Dialog<LoginBonusRecover>("Recovery");
        Ui.Header(window, "sys.LOGBO_RECOVER_TITLE", exit: "Closed");
        Ui.Text(window, "sys.LOGBO_RECOVER_TEXT", align: Align.MiddleCenter);
        var things = Ui.Line(window, align: Align.MiddleCenter).Grow(1, 1);
        var thing = Things.NamedGift(things);
        thing.InChildren<GiftRecieveItem>()!.Explained();
        (window.IconParent, window.IconTemplate) = (things.GameObject, thing.GameObject);
        Ui.Button(Ui.Footer(window), "sys.MAILBOX_RECEIVE", ButtonKind.Yolk).Size(width: 220).Click("RECOVERY_AGREED");
        window.Event("RECOVERY_AGREED").Link(window.Exit("Agreed"));
        return window.GameObject;
    }

    /// <summary>A window on a canvas of its own.</summary>
    public static T Alone<T>(string name, float width) where T : LoginBonusDays
    {
        var window = Ui.Dialog<T>("Window", WindowSize.Large).Framed(width);
        window.Transform.SetParent(Ui.Sheet(name).Transform, keepWorld: false);
        return window;
    }

    public static GridLayout Grid(EngineObject parent, int columns, Vector2 cell)
    {
        var grid = Ui.Make<RectTransform>(parent, "Days").Grow(1, 1).GameObject.Add<GridLayout>();
        (grid.Constraint, grid.ConstraintCount, grid.CellSize) = (GridConstraint.Columns, columns, cell);
        (grid.Spacing, grid.ChildAlign, grid.Padding) = (new(10, 16), Align.MiddleCenter, new(0, 0, 12, 0)); // the marks of the first row stand out
        return grid;
    }

    public static void Days(LoginBonusDays window, Component grid, Vector2 cell)
    {
        window.ItemList = grid.GameObject;
        window.Item_Normal = Day(taken: false);
        window.Item_Taken = Day(taken: true);
        window.TodayBadge = Mark("Today", "sys.LOGBO_TODAY_MARK", "small_yolk", Skin.Ink);
        window.TommorowBadge = Mark("Tomorrow", "sys.LOGBO_TOMORROW_MARK", "small_cobalt", Color.White);

        ListItemEvents Day(bool taken)
        {
            var plate = Ui.Cell<ListItemEvents>(grid, taken ? Plate.Inset : Plate.Row);
            float side = cell.X - 28;
            plate.Get<ColumnLayout>()!.Padding = new Padding(4, 4, 10, 4);
            var gift = Things.Gift(plate, side);
            Ui.Text(plate, "", TextLook.Small, Align.MiddleCenter).Shows(ParameterTypes.LOGINBONUS_DAY);
            if (taken)
            {
                gift.GameObject.Add<CanvasGroup>().Alpha = 0.45f;
                var stamp = Ui.Icon(plate, Sign.Check).Named(window.CheckName).Place(Align.MiddleCenter, 0, 10, side * 0.8f, side * 0.8f);
                stamp.Color = Skin.Copper;
                stamp.GameObject.Add<CanvasGroup>();
                stamp.Plays(new MotionGraph().State("stamp", new MotionClip().Fade(0, 1, 0.12f).Zoom(2.6f, 1, 0.3f)));
            }
            else
            {
                Ui.Panel(plate, Plate.Row_Chosen, 0).Cover().Named(LoginBonusWindowMonthly.BestName).Hidden().Transform.SiblingIndex = 0;
                Ui.Icon(plate, Sign.Plus).Named("Missed").Place(Align.UpperRight, -5, -5, 15, 15).Shows(ParameterTypes.LOGINBONUS_IS_NOT_RECEIVED);
            }
            Ui.Press(plate).Click(plate.Select);
            return plate;
        }

        RectTransform Mark(string name, string text, string piece, Color ink)
        {
            var plate = Ui.Image(grid, Skin.Piece(piece)).Named(name).Place(Align.UpperCenter, 0, 0, 88, 26);
            plate.Kind = ImageKind.Sliced;
            Ui.Text(plate, text, TextLook.Small, Align.MiddleCenter).Cover(0, 0, 0, 4).Color = ink;
            var rect = (RectTransform)plate.Transform;
            rect.Pivot = new(0.5f, 0.4f);
            return rect;
        }
    }

    private static void Stamps(LoginBonusDays window, int itemChosen, int cardChosen)
    {
        var pins = window.Pins();
        pins.Link("Load Complete", window.Node<FlowNode_Delay>(static n => n.Timer = StampAfter), "Start").Link("Finished", pins, "Take Bonus");
        pins.Opens(itemChosen, Present);
        pins.Opens(cardChosen, Cards.CardSheets.Detail);
    }

    public static void Onward(Component window, EngineObject footer, string name)
    {
        string closing = $"PRESENTS_{name}_CLOSED";
        Ui.Button(footer, "sys.LOGBO_THANKS", ButtonKind.Yolk).Or(ButtonKind.Plain).Named("Onward").Size(width: 220).GoesBack().Click(closing);
        var top = (window.Transform.Parent ?? window.Transform).GameObject;
        window.Event(closing).Link(window.Node<FlowNode_DestroyObject>(n => n.Target = top));
    }
}
