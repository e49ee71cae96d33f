namespace VIDA;

/// <summary>A list of the rooms' screens: copies of a template, each bound to what it shows.</summary>
public abstract class RoomRows : Screen
{
    public GameObject? ItemTemplate;

    protected IReadOnlyList<GameObject> Rows => ItemTemplate.Copies();

    protected static T? Bound<T>(GameObject? row) where T : class => row ? DataSource.FindDataOfClass<T>(row!, null) : null;

    /// <summary>Hands each unit to the part named "unit" and its number, and hides the parts that are left.</summary>
    internal static void ShowUnits(GameObject row, IReadOnlyList<UnitData?> units)
    {
        for (int i = 0; GameUtility.findChildRecursively(row.Transform, $"unit{i}") is { } place; i++)
        {
            DataSource.Bind(place.GameObject, units.ElementAtOrDefault(i));
            place.GameObject.SetActive(units.ElementAtOrDefault(i) is not null);
        }
    }

    protected override void Awake() => GameUtility.SetGameObjectActive(ItemTemplate, false);

    protected void Clear() => ItemTemplate.ClearCopies();

    /// <param name="look">For a row that looks unlike the others.</param>
    protected GameObject Add<T>(T data, ListItemEvents.ListItemEvent onSelect, GameObject? look = null)
    {
        var row = ItemTemplate!.AddChoice(data, onSelect, look);
        row.Name = ItemTemplate!.Name;
        return row;
    }
}

/// <summary>Its rows tell all about their quests.</summary>
public abstract class RowsWithQuests : RoomRows
{
    public GameObject? DetailTemplate;

    private GameObject? mDetailInfo;

    protected void OnOpenItemDetail(GameObject row)
    {
        if (mDetailInfo || !DetailTemplate || Bound<QuestParam>(row) is not { } quest) return;
        DataSource.Bind(mDetailInfo = UIUtility.Instantiate(DetailTemplate!), quest);
        mDetailInfo.SetActive(true);
    }
}

/// <summary>The places that have quests for several players.</summary>
[Pin(PIN_IN_ORDINARY, "通常クエストを表示", PinTypes.Input), Pin(PIN_IN_EVENTS, "イベントクエストを表示", PinTypes.Input)]
[Pin(PIN_IN_ALSO_NEAR, "GPSクエストを含めて表示", PinTypes.Input), Pin(PIN_OUT_CHOSEN, "選択された", PinTypes.Output)]
[Pin(PIN_IN_COMPACT, "Ulmy Filter View Mode", PinTypes.Input), Pin(PIN_IN_MOVES, "Enable filter animation", PinTypes.Input)]
[Pin(PIN_IN_RESTS, "Disable filter animation", PinTypes.Input), Pin(PIN_IN_ANEW, "The same anew", PinTypes.Input)]
public class QuestListV2_MultiPlayCategory : RoomRows
{
    public const int PIN_IN_ORDINARY = 0, PIN_IN_EVENTS = 1, PIN_IN_ALSO_NEAR = 2, PIN_IN_COMPACT = 400, PIN_IN_MOVES = 401, PIN_IN_RESTS = 402, PIN_IN_ANEW = 403;
    public const int PIN_OUT_CHOSEN = 101;
    private const float CompactSize = 0.7f;

    /// <summary>Moves the view in which the list stands as a filter.</summary>
    public Animator? filterAnimator;

    private bool mAlsoNear, isQuestFilter;

    /// <param name="alsoNear">With those that are open where the player is.</param>
    internal static IEnumerable<QuestParam> Offered(bool alsoNear) => Hub.Quests.Where(quest =>
        (quest.type == QuestTypes.Multi || alsoNear && quest is { IsMultiAreaQuest: true, gps_enable: true }) &&
        quest.IsMultiVersus == (GlobalVars.SelectedMPRoomType == PhotonRoomData.RoomType.Versus) &&
        quest.IsMultiEvent == GlobalVars.SelectedMultiPlayQuestIsEvent && IsOpen(quest));

    public override void Activated(int pinID)
    {
        if (pinID is PIN_IN_MOVES or PIN_IN_RESTS)
        {
            filterAnimator.OrNull()?.Enabled = pinID == PIN_IN_MOVES;
            return;
        }
        if (pinID != PIN_IN_ANEW) (GlobalVars.SelectedMultiPlayQuestIsEvent, mAlsoNear) = (pinID == PIN_IN_EVENTS, pinID == PIN_IN_ALSO_NEAR);
        isQuestFilter |= pinID == PIN_IN_COMPACT;
        Clear();
        foreach (string area in Offered(mAlsoNear).Select(static quest => quest.ChapterID).Distinct().OrderByDescending(Hub.Player.IsQuestArchiveOpenByArea)
            .ThenByDescending(static area => Hub.FindArea(area)!.IsMultiGpsQuest()))
        {
            var chapter = Hub.FindArea(area)!;
            var row = Add(chapter, OnSelectItem, QuestChapterList.OwnEntry(chapter.prefabPath));
            row.InChildren<Label>()!.Text = chapter.name;
            if (isQuestFilter && row.Get<LayoutElement>() is { } size) Shrink(size);
        }
        if ((Rows.FirstOrDefault(static row => Bound<ChapterParam>(row)!.iname == GlobalVars.SelectedMultiPlayArea) ?? Rows.ElementAtOrDefault(0)) is { } first) Select(first);
        else if (pinID == PIN_IN_ANEW)
        {
            GlobalVars.SelectedMultiPlayArea = "";
            Fire(PIN_OUT_CHOSEN); // nor is any of its quests open
        }
    }

    private static void Shrink(LayoutElement size)
    {
        (size.MinWidth, size.PreferredWidth) = (size.MinWidth * CompactSize, size.PreferredWidth * CompactSize);
        (size.MinHeight, size.PreferredHeight) = (size.MinHeight * CompactSize, size.PreferredHeight * CompactSize);
    }

    /// <summary>What lies in the archive goes by the player's own key, and not by its old dates.</summary>
    private static bool IsOpen(QuestParam quest) => Hub.FindArea(quest.ChapterID) is { } area && (area.IsArchiveQuest
        ? !quest.hidden && Hub.Player.IsQuestArchiveOpenByArea(area.iname)
        : quest.IsDateUnlock() && area.IsAvailable(TimeManager.ServerTime));

    /// <summary>An event may have ended while its players stood in front of it.</summary>
    private void OnSelectItem(GameObject chosen)
    {
        if (Offered(mAlsoNear).Any(quest => quest.ChapterID == Bound<ChapterParam>(chosen)!.iname)) Select(chosen);
        else Popup.Refuse("sys.QUEST_OUT_OF_DATE");
    }

    private void Select(GameObject chosen)
    {
        GlobalVars.SelectedMultiPlayArea = Bound<ChapterParam>(chosen)!.iname;
        foreach (var row in Rows)
        {
            row.Transform.Find("cursor")?.GameObject.SetActive(row == chosen);
            if (isQuestFilter && row.InChildren<Selectable>() is { } button && row.InChildren<Image>() is { } plate) plate.Color = row == chosen ? button.Colors.Normal : button.Colors.Disabled;
        }
        Fire(PIN_OUT_CHOSEN);
    }
}

/// <summary>The quests of the chosen place.</summary>
[Pin(PIN_IN_SHOW, "表示", PinTypes.Input), Pin(PIN_OUT_CHOSEN, "選択された", PinTypes.Output)]
public class QuestListV2_MultiPlay : RowsWithQuests
{
    public const int PIN_IN_SHOW = 0, PIN_OUT_CHOSEN = 101;

    public override void Activated(int pinID)
    {
        Clear();
        foreach (var quest in QuestListV2_MultiPlayCategory.Offered(alsoNear: true).Where(static quest => quest.ChapterID == GlobalVars.SelectedMultiPlayArea))
        {
            var row = Add(quest, Select);
            row.Get<ListItemEvents>()!.OnOpenDetail = OnOpenItemDetail;
            if (Hub.FindQuestCampaigns(quest) is { Length: > 0 } campaigns) DataSource.Bind(row, campaigns);
        }
    }

    /// <summary>Where other things can be found than a moment ago, the player reads of them first.</summary>
    private void Select(GameObject row)
    {
        var quest = Bound<QuestParam>(row)!;
        bool isChanged = QuestDropParam.Instance is { IsWarningPopupDisable: false } drops && drops.IsChangedQuestDrops(quest);
        GlobalVars.SetDropTableGeneratedTime();
        if (isChanged)
        {
            UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.PARTYEDITOR_DROP_TABLE"), _ => OnOpenItemDetail(row));
            return;
        }
        GlobalVars.SelectedQuestID = quest.iname;
        Fire(PIN_OUT_CHOSEN);
    }
}

/// <summary>Rooms that look for players. Those that ask more of the party than it has can't be chosen.</summary>
[Pin(PIN_IN_ORDINARY, "ノーマル表示", PinTypes.Input), Pin(PIN_IN_EVENTS, "イベント表示", PinTypes.Input)]
[Pin(PIN_IN_AS_BEFORE, "現状表示", PinTypes.Input), Pin(PIN_IN_ONLY_OPEN, "選択可能ものを表示", PinTypes.Input)]
[Pin(PIN_IN_AREA, "Only the chosen place", PinTypes.Input)]
[Pin(PIN_OUT_CHOSEN, "選択された", PinTypes.Output), Pin(PIN_OUT_NONE, "選択可能な部屋がない", PinTypes.Output), Pin(PIN_OUT_SOME, "選択可能な部屋がある", PinTypes.Output)]
public class RoomList : RowsWithQuests
{
    public const int PIN_IN_ORDINARY = 0, PIN_IN_EVENTS = 1, PIN_IN_AS_BEFORE = 2, PIN_IN_ONLY_OPEN = 3;
    public const int PIN_IN_AREA = 4, PIN_OUT_CHOSEN = 101, PIN_OUT_NONE = 200, PIN_OUT_SOME = 201;

    /// <summary>With "1" only rooms show whose floor the player has won, with "2" only others.</summary>
    public const string FilterVariable = "MT_ROOM_FILTER_MODE";

    public static bool IsChooseRoom(MultiPlayAPIRoom room)
    {
        var party = Hub.Player.Partys[(int)PlayerPartyTypes.Multiplay];
        if (room.floor > 0) return room.floor <= Hub.GetMTChallengeFloor();
        return room.limit == 0 || Enumerable.Range(0, Hub.FindQuest(room.quest.iname)?.unitNum ?? 0)
            .All(slot => Hub.Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(slot))?.CalcLevel() >= room.unitlv);
    }

    public override void Activated(int pinID)
    {
        if (pinID is PIN_IN_ORDINARY or PIN_IN_EVENTS) GlobalVars.SelectedMultiPlayQuestIsEvent = pinID == PIN_IN_EVENTS;
        Clear();
        foreach (var room in GlobalVars.MultiPlayRoomList.Where(static room => FlowNode_Variable.Get(FilterVariable) switch { "1" => room.is_clear != 0, "2" => room.is_clear == 0, _ => true }))
        {
            if (Hub.FindQuest(room.quest.iname) is not { } quest || quest.IsMultiEvent != GlobalVars.SelectedMultiPlayQuestIsEvent) continue;
            if (room.clear != 0 && quest.state != QuestStates.Cleared || pinID == PIN_IN_ONLY_OPEN && !IsChooseRoom(room)) continue;
            if (pinID == PIN_IN_AREA && quest.ChapterID != GlobalVars.SelectedMultiPlayArea) continue;
            var row = Add(room, Select);
            DataSource.Bind(row, quest);
            row.Get<ListItemEvents>()!.OnOpenDetail = OnOpenItemDetail;
            ShowUnits(row, [new PhotonPlayerData.UnitDataElem { unitJson = room.owner?.units?.FirstOrDefault()! }.unit]);
            row.Transform.Find("fil")?.GameObject.SetActive(!IsChooseRoom(room));
            GameUtility.SetButtonIntaractable(row, IsChooseRoom(room));
            GameParameter.UpdateAll(row);
        }
        this.Get<ScrollView>()?.VerticalPosition = 1;
        Fire(Rows.Count > 0 ? PIN_OUT_SOME : PIN_OUT_NONE);
    }

    private void Select(GameObject row)
    {
        var room = Bound<MultiPlayAPIRoom>(row)!;
        (GlobalVars.SelectedMultiPlayRoomID, GlobalVars.SelectedMultiPlayRoomPassCodeHash, GlobalVars.SelectedMultiTowerFloor) = (room.roomid, room.pwd_hash, room.floor);
        Fire(PIN_OUT_CHOSEN);
    }
}

/// <summary>A button that looks for rooms of any quest, wherever it lies.</summary>
public class MultiPlayJoinCategory : Component
{
    public const string Event = "SELECT_ALL_ROOM";

    public void OnClickAll()
    {
        GlobalVars.SelectedQuestID = ""; // the place whose quests show stays the chosen one
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, Event);
    }
}

/// <summary>The same for the chosen place alone.</summary>
public class MultiPlayJoinQuest : Component
{
    public const string Event = "SEARCH_CATEGORY_QUEST";

    public void OnClickAll()
    {
        GlobalVars.SelectedQuestID = "";
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, Event);
    }
}
