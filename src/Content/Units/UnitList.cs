using Content.Home;
using Content.Kit;
using static VIDA.UnitListWindow;
using Sort = VIDA.UnitListSortWindow.SelectType;

namespace Content.Units;

/// <summary>The list of units: the first thing in the crew's room, and what other screens have the player choose from.</summary>
internal static class UnitList
{
    /// <summary>Global events that tell of the player's choice.</summary>
    public const string Chosen = "UNITLIST_CHOSEN", PieceChosen = "UNITLIST_PIECE_CHOSEN";
    public const string SupportChosen = "UNITLIST_SUPPORT_CHOSEN", SupportEmptied = "UNITLIST_SUPPORT_EMPTIED";

    /// <summary>And those that tell of the list itself.</summary>
    public const string Opened = "UNITLIST_OPENED", Closed = "UNITLIST_CLOSED";

    /// <summary>The global event that opens the list for looking at the crew.</summary>
    public const string Browse = "UNITLIST_BROWSE";

    /// <summary>The global event that opens it for choosing whose equipment to polish, and the one after which it looks at everybody again.</summary>
    public const string Polish = "UNITLIST_POLISH", Polished = "UNITLIST_POLISHED";

    /// <summary>The global event that opens it for choosing whose shards to make of others.</summary>
    public const string Exchange = "UNITLIST_EXCHANGE";

    private static readonly (string Key, string Text)[] Tabs =
        [("ALL", "All"), ("FAVORITE", "Favourites"), ("MAINSUPPORT", "Anybody"), ("FIRE", "Fire"), ("WATER", "Water"), ("THUNDER", "Thunder"), ("WIND", "Wind"), ("LIGHT", "Shine"), ("DARK", "Dark")];

    private static readonly Sort[] Orders =
    [
        Sort.TIME, Sort.NAME, Sort.RARITY, Sort.LEVEL, Sort.TOTAL, Sort.JOBRANK, Sort.AWAKE, Sort.COMBINATION,
        Sort.HP, Sort.ATK, Sort.DEF, Sort.MAG, Sort.MND, Sort.SPD, Sort.DEX, Sort.CRI, Sort.LUK,
        Sort.PIECE,
    ];

    [Tree(UnitManagementWindow.PATH_UNIT_LIST_WINDOW)]
    public static GameObject Window()
    {
        var top = Ui.Sheet("UnitListWindow");
        top.Get<CanvasStack>()!.Modal = false; // it stays there, closed, while the screen below is used
        var list = top.Node<UnitListWindow>();
        (list.m_RootWindowParam, list.m_SortWindowParam, list.m_FilterWindowParam) = (Root(top, out list.m_TotalCombatPowerParam), SortWindow(top), new() { window = Ui.Make<RectTransform>(top, "filter").GameObject });
        Hear("UNITLIST_BTN_PARTY_OPEN", INPUT_UNITWINDOW_EDIT_OPEN);
        Hear("UNITLIST_BTN_TWPARTY_OPEN", INPUT_UNITWINDOW_TWEDIT_OPEN);
        top.Hearing(Guilds.GuildRoom.ChooseTrainee).Link(list, INPUT_GUILD_TRAINING_OPEN);
        top.Hearing(Expeditions.ExpeditionRoom.ChooseMember).Link(list, INPUT_ADVENTURE_OPEN);
        Hear("UNITLIST_BTN_SUPPORT_OPEN", INPUT_SUPPORTWINDOW_OPEN);
        Hear("UNITLIST_BTN_REFRESH", INPUT_SUPPORTLIST_REFRESH);
        Hear("UNITLIST_BTN_PIECE", INPUT_PIECEWINDOW_OPEN);
        Hear("UNITLIST_BTN_RENTAL", INPUT_DECIDE_RENTAL_UNIT);
        top.Event("UNITLIST_BTN_RUNES").Link(top.Node<FlowNode_ReqRune>()).Link(RuneRequestNode.PIN_OUT_SUCCESS, top.Node<FlowNode_RuneDisassemblyOpen>());
        Hear("UNITLIST_BTN_CLOSE", INPUT_WINDOW_CLOSE);
        Hear("UNITLIST_TAB", INPUT_LIST_TABCHANGE);
        Hear("UNITLIST_NAMES", INPUT_LIST_REFRESH);
        Hear("UNITLIST_CHOOSE", INPUT_LIST_SELECT);
        Hear("UNITSORT_OPEN", INPUT_SORTWINDOW_OPEN);
        Hear("UNITSORT_CLOSE", INPUT_SORTWINDOW_CLOSE);
        Hear("UNITSORT_OK", INPUT_SORTWINDOW_OK);
        Hear("UNITFILTER_OPEN", INPUT_FILTERWINDOW_OPEN);
        Hear("UNITFILTER_CLOSE", INPUT_FILTERWINDOW_CLOSE);
        Hear("UNITFILTER_ALL", INPUT_FILTERWWINDOW_ALL);
        Hear("UNITFILTER_CLEAR", INPUT_FILTERWWINDOW_CLEAR);
        Hear("UNITFILTER_OK", INPUT_FILTERWWINDOW_OK);
        top.Hearing(Browse).Link(list, INPUT_UNITWINDOW_OPEN);
        top.Hearing(Polish).Link(list, INPUT_UNITWINDOW_EQUIP_OPEN);
        top.Hearing(Polished).Link(list, INPUT_LIST_REMAKE);
        top.Hearing(Exchange).Link(list, INPUT_PIECEEXCHANGE_OPEN);
        list.Link(OUTPUT_SORTWINDOW_CONFIRMED, list, INPUT_LIST_TABCHANGE);
        list.Link(OUTPUT_FILTERWINDOW_CONFIRMED, list, INPUT_LIST_TABCHANGE);
        var lenders = top.Node<FlowNode_ReqSupportList>(n => n.m_Window = list);
        list.Link(OUTPUT_WEBAPI_SUPPORT_UPDATE, lenders, FlowNode_ReqSupportList.INPUT_GETLIST);
        list.Link(OUTPUT_WEBAPI_SUPPORT_UPDATEFORCE, lenders, FlowNode_ReqSupportList.INPUT_GETLIST_FORCE);
        lenders.Link(FlowNode_ReqSupportList.OUTPUT_SUCCESS, list, INPUT_LIST_REMAKE);
        lenders.Link(FlowNode_ReqSupportList.OUTPUT_FAILED, list, INPUT_WINDOW_CLOSE);
        list.Raises(OUTPUT_SELECT_SUPPORT, SupportChosen);
        list.Raises(OUTPUT_REMOVE_SUPPORT, SupportEmptied);
        list.Raises(OUTPUT_SELECT_UNIT, Chosen);
        list.Raises(OUTPUT_SELECT_PIECE, PieceChosen);
        list.Raises(OUTPUT_REMOVE_UNIT, "UNITLIST_EMPTIED");
        list.Raises(OUTPUT_WINDOW_OPENED, Opened);
        list.Raises(OUTPUT_WINDOW_CLOSED, Closed);
        return top;

        void Hear(string name, PinRef pin) => top.Event(name).Link(list, pin);
    }

    private static UnitListRootWindow.SerializeParam Root(GameObject top, out UnitListTotalCombatPower.SerializeParam power)
    {
        var screen = Ui.Screen("List").Plays(Motions.ByFlag("close", false, "Body"));
        screen.SetParent(top.Transform, false);
        var root = new GameObject("root").Add<SerializeValueBehaviour>();
        root.Transform.SetParent(screen, false);
        var values = root.m_List;
        Known("title", Ui.Header(screen, "Units", "UNITLIST_BTN_CLOSE"));
        Known("btn_close", screen.Find("Back")!);
        Ui.Header(screen, "", Rooms.Return);
        Known("btn_backhome", screen.Child(screen.ChildCount - 2));
        Known("shortcuts", Home.Shortcuts.BeforeTitle(screen));
        Values.Purse(screen);
        var names = Ui.Toggle(screen, "Names").Click("UNITLIST_NAMES");
        values.AddField("btn_toggle_names", names);
        var namesLine = Known("names", names.Transform.Parent!);
        namesLine.SetParent(screen, false);
        namesLine.Place(Align.UpperRight, -562, -16, 120, 42);
        var help = top.Popup(Help.Screen);
        foreach (var (key, topic) in new[] { ("btn_help", Help.Levels), ("btn_help_equip", Help.Equipment), ("btn_help_support", Help.Borrowing) })
        {
            var about = Ui.Button(screen, "?", size: ButtonSize.Small).Named("Help");
            about.Transform.SetParent(screen, false);
            Known(key, about.Place(Align.UpperRight, -508, -16, 42, 42)).Leads(Help.At(topic, help), "Set");
        }

        var panel = Ui.Panel(screen, Plate.Window, 24, 10);
        var tabs = Ui.Line(panel, 8).Named("Tabs");
        var group = tabs.GameObject.Add<ToggleGroup>();
        foreach (var (tab, text) in Tabs) values.AddField("tab_" + tab, Ui.TabButton(tabs, text, group, tab == "ALL").Click("UNITLIST_TAB"));
        var grid = Ui.List(panel, 8, new(141, 200), 11);
        Known("text_nounit", Ui.Text(panel, "Nobody here fits.", TextLook.Heading, Align.MiddleCenter).Cover().Hidden());
        Known("text_complete", Ui.Text(panel, "Nobody is left to invite with shards.", TextLook.Heading, Align.MiddleCenter).Cover().Hidden());

        var footer = Ui.Line(panel, 16).Size(height: 58);
        var total = Ui.Line(footer, 10);
        Ui.Icon(total, Sign.Sword);
        power = new() { window = total.GameObject, totalCombatPowerTitle = Ui.Text(total, "", TextLook.Secondary), totalCombatPowerText = Ui.Text(total, "", TextLook.Name) };
        Known("desc_piece", Ui.Text(footer, "With enough of their shards, these will join without a summons.", TextLook.Secondary));
        Known("desc_equip", Ui.Text(footer, "Equipment can be polished while it is worn, up to its last rank.", TextLook.Secondary));
        Ui.Space(footer);
        Known("filtered", Ui.Text(footer, "", TextLook.Secondary, Align.MiddleRight)).Wrap = false;
        var fitting = Ui.Toggle(footer, "Only those who can go").Click("UNITLIST_TAB");
        values.AddField("tgl_attackable", fitting);
        Known("btn_attackable", fitting.Transform.Parent!.Size(width: 236));
        Known("btn_refresh", Ui.Button(footer, "Ask again", icon: Sign.Auto).Click("UNITLIST_BTN_REFRESH"));
        Known("sort_name", Known("btn_sort", Ui.Button(footer, "Sort", icon: Sign.Swap).Named("Sort").Click("UNITSORT_OPEN")).InChildren<Label>()!);
        Known("filter_on", Ui.IsOn(Known("btn_filter", Ui.Button(footer, "Filter", icon: Sign.Eye).Click("UNITFILTER_OPEN"))).Transform);
        var guest = Known("btn_rental", Ui.Button(footer, "Guest", ButtonKind.Cobalt, icon: Sign.Heart).Click("UNITLIST_BTN_RENTAL").Hidden());
        top.Hearing(UnitRentalProgress.EVENT_UNIT_RENTALICON_HIDE).Switches("Triggered", guest, on: false);
        top.Hearing(UnitRentalProgress.EVENT_UNIT_RENTALICON_SHOW).Switches("Triggered", guest, on: true);
        top.Hearing(Opened).Link(GuestWindows.MarksTales(top, guest));
        Known("btn_rune_disassembly", Ui.Button(footer, "Take runes apart", icon: Sign.Anvil).Click("UNITLIST_BTN_RUNES"));
        Known("piece_badge", Ui.Grows(Known("btn_piece", Ui.Button(footer, "Shards", ButtonKind.Cobalt, icon: Sign.Spark).Click("UNITLIST_BTN_PIECE"))).Transform);
        return new() { window = screen.GameObject, list = grid, itemTemplate = Row(grid) };

        T Known<T>(string key, T part) where T : Component
        {
            values.AddField(key, part.GameObject);
            return part;
        }
    }

    private static UnitListItemEvents Row(EngineObject grid)
    {
        var row = Ui.Panel(grid, Plate.Card, 0).Named("Unit");
        var item = row.GameObject.Add<UnitListItemEvents>();
        item.Badge = row.GameObject.Add<UnitListItemBadge>();
        var body = Ui.Clear(row, "Body");
        var tile = UnitParts.Face(body, 104).Place(Align.UpperCenter, 0, -14, 104, 104);
        tile.Name = Ui.Text(body, "", TextLook.Heading, Align.MiddleCenter).Place(Align.LowerCenter, 0, 52, 136, 26);
        tile.IsNameOptional = true;
        tile.Rarity = UnitParts.Pips(Ui.Line(body, 0, Align.MiddleCenter).Place(Align.LowerCenter, 0, 36, 136, 16), 15);
        Towers.TowerRoom.Health<TowerUnitIsDead>(tile, 96, -4).OnlyInTheRoom = true;
        (item.Body = body.GameObject).Add<CanvasGroup>();
        var value = Ui.Line(body, 3, Align.MiddleCenter).Place(Align.LowerCenter, 0, 13, 136, 22);
        (item.Value = Ui.Text(value, "", TextLook.Small)).Wrap = false;
        item.Coin = Ui.Icon(value, Emblem.Coin, 16).Hidden().GameObject;
        item.Badge.m_Favorite = GrowthParts.Heart(body, 24).Place(Align.UpperRight, -6, -84, 24, 24).GameObject;
        var tale = Ui.Panel(body, Plate.Card, 0).Named("Tale").Place(Align.UpperLeft, 4, -78, 34, 32);
        Ui.Icon(tale, Sign.Book, 20).Colored(Skin.Cobalt).Place(Align.MiddleCenter, 0, 0, 20, 20);
        item.Badge.m_CharacterQuest = tale.GameObject;
        item.Empty = Ui.Text(row, "Leave empty", TextLook.Heading, Align.MiddleCenter).Cover(8, 8, 8, 8).GameObject;
        (item.Select, item.Use) = (Mark("Here", Plate.Row_Chosen), Mark("In party", Plate.Dark));
        (item.NoEntry, item.SameUnit) = (Mark("Can’t go", Plate.Dark), Mark("Other self", Plate.Dark));
        item.NoEntry.Transform.Place(Align.UpperCenter, 12, 5, 108, 26); // it says why
        var training = row.GameObject.Add<GuildTrainingUnitListCampaign>();
        (training.mCampaignDrop, training.mCampaignTime, training.mObjLimited) = (Mark("More loot", Plate.Row_Chosen), Mark("Faster", Plate.Row_Chosen), Mark("For now", Plate.Dark));
        foreach (var mark in (GameObject[])[training.mCampaignDrop, training.mCampaignTime, training.mObjLimited]) mark.Transform.Place(Align.UpperCenter, 6, -24, 76, 26); // on the hair, so that the face shows
        item.Badge.m_Badge = Ui.Grows(row);
        item.Friend = Mark("Friend", Plate.Title);
        item.WinsStar = Ui.Grows(row, Sign.Star);
        var match = Ui.Panel(body, Plate.Row_Chosen, 0).Named("CardMatch").Place(Align.UpperRight, -4, -78, 34, 32);
        Ui.Icon(match, Sign.Star, 20).Colored(Skin.Iron).Place(Align.MiddleCenter, 0, 0, 20, 20);
        row.GameObject.Add<SupportIcon>().ConceptCardLSEnableEffect = match.Hidden().GameObject;
        Ui.Press(row).Click("UNITLIST_CHOOSE");
        item.SameUnit.Add<SameUnitWarningMessage>().button = Ui.Press(item.SameUnit.Get<Image>()!);
        item.Look = Ui.Button(row, "", size: ButtonSize.Small, icon: Sign.Eye).Named("Look").Place(Align.UpperLeft, 3, -84, 34, 32);
        return item.Hidden();

        GameObject Mark(string text, Plate plate)
        {
            var mark = Ui.Panel(row, plate, 0).Named(text).Place(Align.UpperCenter, 2, 5, 74, 26); // between the signs at both corners
            Ui.Text(mark, text, TextLook.Small, Align.MiddleCenter).Cover();
            return mark.Hidden().GameObject;
        }
    }

    private static UnitListSortWindow.SerializeParam SortWindow(GameObject top)
    {
        var window = Panel(top, "Sort by", "UNITSORT_CLOSE", WindowSize.Medium);
        foreach (var (order, tab) in Orders.Zip(Ui.Tabs(window, 3, Ui.MediumBody, [.. Orders.Select(static order => "sys.SORT_" + order)])))
            tab.Named(order.ToString()).IsOn = order == Sort.TIME;
        Ui.Space(window);
        var directions = Ui.Tabs(window, "Lowest first", "Highest first");
        directions[0].Named(nameof(Sort.SYOJYUN));
        directions[1].Named(nameof(Sort.KOUJYUN));
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 240).Click("UNITSORT_OK");
        return new() { window = window.GameObject };
    }

    [Tree(UnitFilterSwitches.PATH)]
    private static GameObject FilterWindow() => FilterWindow("UNITFILTER");

    /// <param name="events">What the names of its buttons' events begin with, so that only its own list hears them.</param>
    public static GameObject FilterWindow(string events)
    {
        var filter = Artifacts.GearParts.Filter<UnitFilterSwitches>(out var window);
        filter.CloseButtons[0].Click(events + "_CLOSE");
        var footer = Ui.Footer(window);
        Ui.Button(footer, "All").Click(events + "_ALL");
        Ui.Button(footer, "Clear").Click(events + "_CLEAR");
        Ui.Button(footer, "sys.CMD_OK", ButtonKind.Yolk).Size(width: 240).Click(events + "_OK");
        return filter.GameObject;
    }

    private static RectTransform Panel(GameObject top, string title, string close, WindowSize size)
    {
        var window = Ui.Window(title, size).Plays(Motions.ByFlag("close", false));
        window.SetParent(top.Transform, false);
        Ui.Header(window, title, close);
        return window;
    }
}
