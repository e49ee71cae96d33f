namespace VIDA;

// The units that other players lend. The server is asked once for each tab, and again when the player wishes.
public partial class UnitListRootWindow
{
    private const float SUPPORT_REFRESH_LOCK_TIME = 10;

    private readonly Dictionary<EElement, FlowNode_ReqSupportList.SupportList> m_SupportLists = [];
    private float m_SupportRefreshLock;
    private Tab m_SupportTab = Tab.MAINSUPPORT;

    public static bool IsSameSupportUnit(SupportData? a, SupportData? b) =>
        a?.Unit != null && b?.Unit != null && a.FUID == b.FUID && a.UnitID == b.UnitID && a.Unit.SupportElement == b.Unit.SupportElement;

    /// <summary>Lets the player ask for other offers, once the last ones have been there for a while.</summary>
    public void UpdateRefreshLock()
    {
        if (m_SupportRefreshLock > 0 && (m_SupportRefreshLock -= Clock.UnscaledDelta) <= 0) AllowRefresh(true);
    }

    private int OnActivateSupport(int pinId)
    {
        switch (pinId)
        {
            case UnitListWindow.INPUT_SUPPORTWINDOW_OPEN:
                (m_ContentType, m_EditType) = (ContentType.SUPPORT, UnitListWindow.EditType.PARTY);
                if (!isOpened) Open();
                SetupTab(m_SupportTab, isLocked: false);
                SetupControls();
                m_ValueList.SetActive("btn_rental", false);
                return SetupSupportList();
            case UnitListWindow.INPUT_LIST_TABCHANGE:
                return SetupSupportList();
            case UnitListWindow.INPUT_LIST_REFRESH:
                ChooseNames();
                return SetupSupportList();
            case UnitListWindow.INPUT_LIST_REMAKE:
                if (GetData<FlowNode_ReqSupportList.SupportList>(FlowNode_ReqSupportList.ResultKey) is not { } answer) return -1;
                m_ValueList.RemoveField(FlowNode_ReqSupportList.ResultKey);
                (m_SupportLists[answer.m_Element], m_SupportRefreshLock) = (answer, SUPPORT_REFRESH_LOCK_TIME);
                return SetupSupportList();
            case UnitListWindow.INPUT_SUPPORTLIST_REFRESH:
                AllowRefresh(false);
                return UnitListWindow.OUTPUT_WEBAPI_SUPPORT_UPDATE;
            case UnitListWindow.INPUT_LIST_SELECT when FlowNode_ButtonEvent.currentValue is SerializeValueList pressed:
                return pressed.GetDataSource<SupportData>("_self") is null ? UnitListWindow.OUTPUT_REMOVE_SUPPORT : UnitListWindow.OUTPUT_SELECT_SUPPORT;
            default:
                return -1;
        }
    }

    private int SetupSupportList()
    {
        var offers = m_SupportLists.GetValueOrDefault(GetElement(m_SupportTab = GetCurrentTab()));
        var entries = CreateSupportList(offers?.m_SupportData ?? []);
        RowsInView.Show(m_Param.list, m_Param.itemTemplate, entries, static (row, entry) => row.Bind(entry, UnitListSortWindow.SelectType.TOTAL, UnitListWindow.EditType.PARTY));
        m_ValueList.SetActive("text_nounit", offers is not null && entries.Count == 0);
        ScrollTo(default);
        if (offers is not null) return -1;
        AllowRefresh(false);
        return UnitListWindow.OUTPUT_WEBAPI_SUPPORT_UPDATEFORCE;
    }

    private List<UnitListWindow.Data> CreateSupportList(SupportData?[] offers)
    {
        var taken = GetData<SupportData?[]>(UnitListWindow.DATA_SUPPORT) ?? [];
        int team = GetData(UnitListWindow.DATA_PARTY_INDEX, 0);
        var (current, quest) = (taken.ElementAtOrDefault(team), GetData<QuestParam>(UnitListWindow.DATA_QUEST));
        List<UnitListWindow.Data> entries = [.. offers.Where(static offer => offer?.Unit != null).Select(offer =>
        {
            int other = quest?.type == QuestTypes.Ordeal ? Array.FindIndex(taken, lent => IsSameSupportUnit(lent, offer)) : -1;
            return new UnitListWindow.Data(offer!.Unit!)
            {
                support = offer,
                partySelect = IsSameSupportUnit(offer, current),
                partyIndex = other,
                refusal = other == -1 || other == team ? null : "sys.UNITLIST_NO_TEAM",
                interactable = quest?.IsAvailableUnit(offer.Unit!) != false && (other == -1 || other == team),
            };
        })];
        if (current != null) entries.Insert(0, EmptyEntry());
        return entries;
    }

    private void AllowRefresh(bool allow) => m_ValueList.GetGameObject("btn_refresh")?.Get<Selectable>()?.Interactable = allow;
}
