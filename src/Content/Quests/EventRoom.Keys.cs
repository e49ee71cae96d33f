namespace Content.Quests;

// What has to be opened first: the archive, and chapters behind a key.
internal static partial class EventRoom
{
    private static QuestArchiveListWindow Archives(Image main)
    {
        var page = Ui.Stack(main, 10).Named("Archives").Grow(1, 1);
        var archives = page.GameObject.Add<QuestArchiveListWindow>();
        var head = Ui.Line(page);
        Ui.Text(head, "One past event opens free each day.", TextLook.Secondary).Size(width: 300);
        archives.Tabs = Ui.Tabs(head, "Meetings", "Seasons", "Treasures");
        archives.KeyItemCount = Things.Gift(head, 56).GameObject;

        var card = Ui.Row<ChapterCard>(Ui.List(page), 168).Named("Archive");
        var item = card.GameObject.Add<QuestArchiveListItem>();
        card.Map = Ui.Picture(card).Size(250, 146);
        item.Lock = Ui.Icon(card.Map, Sign.Lock, 34).Place(Align.UpperLeft, 8, -8, 34, 34).GameObject;
        var texts = Ui.Stack(card, 6);
        (card.Name, card.About) = (Ui.Text(texts, "", TextLook.Name), Ui.Text(texts, "", TextLook.Secondary));
        var shown = Ui.Line(texts, 12);
        item.UnitTemplate = UnitParts.Face(Ui.Line(shown, 8), 60).Hidden().GameObject;
        var reward = Things.Gift(Ui.Line(shown, 8), 60);
        reward.NumText!.Color = Color.Clear;
        item.RewardTemplate = reward.Hidden().GameObject;
        var ways = Ui.Stack(card, 10).Size(width: 140);
        item.TimeRemaining = Outing.Timer(item, ways);
        archives.QuestArchiveTemplate = Outing.Chooses(card);
        item.DetailsButton = Ui.Button(card.Map, "", size: ButtonSize.Small, icon: Sign.Book).Named("AboutEvent").Place(Align.LowerLeft, 6, 8, 44, 38).Click(item.OnDetails);
        item.OpenButton = Ui.Button(ways, "Open", ButtonKind.Cobalt).Click(card.Get<ListItemEvents>()!.Select).GameObject;
        item.ChallengeButton = Ui.Button(ways, "Play", ButtonKind.Yolk).Click(card.Get<ListItemEvents>()!.Select).GameObject;
        return archives.Hidden();
    }

    [Tree("UI/KeyQuestion")]
    public static GameObject KeyQuestion()
    {
        var window = Ui.Dialog<EventQuestPopup>("KeyQuestion");
        Ui.Header(window, "sys.KEYQUEST_UNLOCK");
        window.Message = Ui.Text(window, "", TextLook.Body, Align.MiddleCenter).Grow(1, 1);
        window.ItemTemplate = Things.Gift(Ui.Line(window, align: Align.MiddleCenter)).Hidden().GameObject;
        return Answers(window, "Unlock");
    }

    [Tree("UI/ArchiveQuestion")]
    private static GameObject ArchiveQuestion()
    {
        var window = Ui.Dialog<QuestArchiveOpenPopup>("ArchiveQuestion");
        Ui.Header(window, "Open this chapter?");
        window.Message = Ui.Text(window, "", TextLook.Body, Align.MiddleCenter).Grow(1, 1);
        window.Pins().Link("Too few keys", window.Exit("Closed"));
        return Answers(window, "Open");
    }

    /// <summary>At home, the server hears of the quests for which the crew has become strong enough.</summary>
    public static void OpensByStrength(HomeWindow home)
    {
        var arrived = home.Pins().Link("Home Enter", home.Node<FlowNode_Delay>(static n => n.Timer = 0.05f), "Start"); // showing home is work enough for a frame
        arrived.Link("Finished", home.Node<FlowNode_ReqCombatPowerUpdate>().Ignores(FlowNode_ReqCombatPowerUpdate.PIN_OUT_SUCCESS));
        var open = home.Pins().Link("Req CombatPowerQuestOpen", home.Node<FlowNode_ReqBtlComCombatPowerOpen>());
        open.Link([FlowNode_ReqBtlComCombatPowerOpen.PIN_OUT_SUCCESS, FlowNode_ReqBtlComCombatPowerOpen.PIN_OUT_CANCEL], home.Pins(), "CombatPowerQuestOpen");
    }

    [Tree("UI/TooWeakForChapter")]
    private static GameObject TooWeakForChapter() => TooWeak("TooWeakForChapter", CombatPowerQuestLockInfo.PIN_INPUT_AREA_LOCK);

    [Tree("UI/TooWeakForQuest")]
    private static GameObject TooWeakForQuest() => TooWeak("TooWeakForQuest", CombatPowerQuestLockInfo.PIN_INPUT_QUEST_LOCK);

    private static GameObject TooWeak(string name, int of)
    {
        var window = Ui.Dialog<CombatPowerQuestLockInfo>(name);
        window.TitleText = Ui.Header(window, exit: "Closed");
        window.NeedCombatPowerText = Ui.Text(window, "", TextLook.Heading, Align.MiddleCenter);
        window.ConditionsText = Ui.Text(window, "", TextLook.Body, Align.MiddleCenter);
        window.Node<FlowNode_Startup>().Link(window.Pins(), of);
        return window.GameObject;
    }

    private static GameObject Answers(Component window, string yes)
    {
        var (foot, name) = (Ui.Footer(window), window.GameObject.Name.ToUpperInvariant());
        Ui.Button(foot, "Not now").Size(width: 190).GoesBack().Click(name + "_NO");
        Ui.Button(foot, yes + " it", ButtonKind.Yolk).Size(width: 190).Click(name + "_YES");
        window.Event(name + "_YES").Link(window.Pins(), 1).Link(100, window.Exit(yes));
        window.Event(name + "_NO").Link(window.Pins(), "Cancel").Link(101, window.Exit("Closed"));
        return window.GameObject;
    }
}
