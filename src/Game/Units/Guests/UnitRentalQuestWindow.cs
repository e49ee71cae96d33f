/*
 * Shows a row for each quest of a campaign and passes the chosen one on through
 * GlobalVars.SelectedQuestID and an output pin. Start settles which unit and campaign are meant,
 * then Refresh builds the rows. Row binds the quest, unit and campaign to each row, and the
 * handlers Select and OpenDetail read them back from there. IsLocked decides both the look of a
 * row and whether it can be chosen.
 */
namespace VIDA;

/// <summary>Lists the quests of the borrowed unit; its favour opens them one by one. To whoever is one of the crew they are all open.</summary>
[Pin(PIN_IN_REFRESH, "Switch list", PinTypes.Input, 0), Pin(PIN_OUT_SELECTED, "Quest chosen", PinTypes.Output, 1)]
public class UnitRentalQuestWindow : Screen
{
    public const int PIN_IN_REFRESH = 10, PIN_OUT_SELECTED = 100;

    public Transform? QuestList;
    public GameObject? QuestItemTemplate;
    public GameObject? QuestDisableItemTemplate;
    public GameObject? QuestDetailTemplate;

    private readonly List<GameObject> mQuestListItems = [];
    private GameObject? mQuestDetail;
    private UnitData? CurrentUnit;
    private UnitRentalParam? RentalParam;

    public bool IsRestore { get; set; }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH) Refresh();
    }

    protected override void Start()
    {
        var shown = Player.FindUnitDataByUniqueID(GlobalVars.SelectedUnitUniqueID);
        // A selected unit of the player's own takes the campaign that lends the same unit. If
        // there is none, or the selected unit is itself a guest, this stays null and the unit on
        // loan is used.
        RentalParam = shown is { IsRental: false } ? UnitRentalParam.OfUnit(shown.UnitID) : null;
        // RentalParam must still be unfilled here in the second case, since its null is what picks
        // the unit on loan; the next line then fills it.
        CurrentUnit = RentalParam is null ? Player.GetRentalUnit() : shown;
        RentalParam ??= UnitRentalParam.GetParam(CurrentUnit?.RentalIname);
        if (RentalParam is null) return;
        Refresh();
        GameParameter.UpdateAll(GameObject);
    }

    /// <summary>
    /// Locks apply to a guest alone. With a mark at 200, 199 points keep the quest locked and 200
    /// open it.
    /// </summary>
    private bool IsLocked(RentalQuestInfo entry) => CurrentUnit is { IsRental: true } guest && guest.RentalFavoritePoint < entry.Point;

    private void Refresh()
    {
        if (!QuestList || CurrentUnit is null || RentalParam is null) return;
        // Rows are made only while the list is empty, so a further refresh does not double them.
        // Rows without a template come back as null and are dropped by OfType.
        if (mQuestListItems.Count == 0) mQuestListItems.AddRange(RentalParam.UnitQuestInfo.Select(entry => Row(entry, CurrentUnit)).OfType<GameObject>());
        DataSource.Bind(GameObject, CurrentUnit);
    }

    private GameObject? Row(RentalQuestInfo entry, UnitData unit)
    {
        var template = IsLocked(entry) ? QuestDisableItemTemplate : QuestItemTemplate;
        if (!template) return null;
        var row = Objects.Copy(template!);
        row.Transform.SetParent(QuestList, keepWorld: false);
        DataSource.Bind(row, GameManager.Instance.FindQuest(entry.QuestId));
        DataSource.Bind(row, unit);
        DataSource.Bind(row, entry);
        DataSource.Bind(row, RentalParam);
        DataSource.Bind(row, unit.UnitParam);
        if (row.Get<ListItemEvents>() is { } events) (events.OnSelect, events.OnOpenDetail, events.OnCloseDetail) = (Select, OpenDetail, CloseDetail);
        row.SetActive(true);
        return row;
    }

    private void Select(GameObject row)
    {
        if (DataSource.FindDataOfClass<QuestParam>(row, null) is not { } quest || RentalParam is null) return;
        // Locked rows carry the same handlers as open ones, so the lock is checked again here. The
        // message gives the mark in percent: 150 points of 300 read as 50.
        if (DataSource.FindDataOfClass<RentalQuestInfo>(row, null) is { } entry && IsLocked(entry))
        {
            UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.UR_QUEST_LOCKED_MSG", CurrentUnit!.UnitParam.name, RentalParam.PercentOf(entry.Point)), null);
            return;
        }
        // The quest is stored before the pin fires, so that whatever follows the pin finds it.
        GlobalVars.SelectedQuestID = quest.iname;
        Fire(PIN_OUT_SELECTED);
    }

    private void OpenDetail(GameObject row)
    {
        // One detail panel at a time: while one is open, further requests are ignored.
        if (mQuestDetail || !QuestDetailTemplate || DataSource.FindDataOfClass<QuestParam>(row, null) is not { } quest) return;
        mQuestDetail = Objects.Copy(QuestDetailTemplate!);
        DataSource.Bind(mQuestDetail, quest);
        DataSource.Bind(mQuestDetail, CurrentUnit);
        mQuestDetail.SetActive(true);
    }

    private void CloseDetail(GameObject row)
    {
        if (mQuestDetail) Objects.DestroyNow(mQuestDetail!);
        // Emptying the field lets OpenDetail make a new panel.
        mQuestDetail = null;
    }
}
