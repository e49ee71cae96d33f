namespace VIDA;

// Which entries show, in what order, and with which controls around them.
public partial class UnitListRootWindow
{
    private bool IsBrowsing => m_EditType == UnitListWindow.EditType.DEFAULT;

    /// <summary>That of the content on show; supports have none.</summary>
    private ListData? ShownList => m_ContentType == ContentType.SUPPORT ? null : GetListData(m_ContentType == ContentType.PIECE ? PIECELIST_KEY : UNITLIST_KEY);

    public Vector2 GetCurrentTabAnchore() => m_Param.list.Content!.AnchoredPosition;

    private void RegistAnchorePos(Vector2 position) => ShownList?.anchorePos = position;

    private void Build()
    {
        CreateUnitList();
        if (m_ContentType == ContentType.PIECE) CreatePieceList();
    }

    private void InitializeContentList(ContentType content)
    {
        m_ContentType = content;
        var register = GetData<TabRegister>(UnitListWindow.DATA_REGISTER);
        m_ValueList.RemoveField(UnitListWindow.DATA_REGISTER);
        m_Root.sortWindow?.LoadSelectType();
        Build();
        var tab = register?.tab ?? (IsBrowsing ? UnitManagementWindow.GetCurrentTab() : GetListData(UNITLIST_KEY)!.selectTab);
        var lent = m_EditType == UnitListWindow.EditType.SUPPORT ? (EElement)GetData(UnitListWindow.DATA_ELEMENT, 0) : EElement.None;
        if (lent != EElement.None) tab = GetTab(lent);
        if (!isOpened) Open();
        SetupTab(tab == Tab.NONE || (content == ContentType.PIECE && tab == Tab.FAVORITE) ? Tab.ALL : tab, isLocked: lent != EElement.None);
        SetupControls();
        RefreshContentList();
        int focus = register is { forcus: > 0 } ? GetListData(UNITLIST_KEY)!.GetUniqs().IndexOf(register.forcus) : -1;
        var grid = m_Param.list.Content!.Get<GridLayout>()!;
        ScrollTo(focus < 0 ? register?.anchorePos ?? ShownList!.anchorePos : new(0, focus / grid.ConstraintCount * (grid.CellSize.Y + grid.Spacing.Y)));
    }

    private void ScrollTo(Vector2 position)
    {
        m_Param.list.Stop();
        m_Param.list.Content!.AnchoredPosition = position;
    }

    private void SetupTab(Tab current, bool isLocked)
    {
        foreach (var tab in Tabs)
        {
            if (m_ValueList.GetUIToggle("tab_" + tab) is not { } toggle) continue;
            GameUtility.SetToggle(toggle, tab == current);
            toggle.Interactable = !isLocked;
            toggle.GameObject.SetActive(tab switch
            {
                Tab.ALL => m_ContentType != ContentType.SUPPORT,
                Tab.FAVORITE => m_ContentType == ContentType.UNIT,
                Tab.MAINSUPPORT => m_ContentType == ContentType.SUPPORT,
                _ => true,
            });
        }
    }

    private void SetupControls()
    {
        bool isPieces = m_ContentType == ContentType.PIECE, isSupport = m_ContentType == ContentType.SUPPORT;
        bool isRoom = !isPieces && m_EditType is (UnitListWindow.EditType.DEFAULT or UnitListWindow.EditType.EQUIP);
        SetText("title", LocalizedText.Get(isSupport ? "sys.UNITLIST_TITLE_SUPPORT"
            : isPieces ? "sys.UNITLIST_TITLE_PIECES" : IsBrowsing ? "sys.UNITLIST_TITLE" : IsPartyEdit ? "sys.UNITLIST_TITLE_PARTY" : "sys.UNITLIST_TITLE_CHOOSE"));
        m_ValueList.SetActive("btn_backhome", isRoom);
        m_ValueList.SetActive("btn_close", !isRoom);
        m_ValueList.SetActive("shortcuts", isRoom);
        m_ValueList.SetActive("names", !isPieces);
        GameUtility.SetToggle(m_ValueList.GetUIToggle("btn_toggle_names"), GlobalVars.ShowUnitNames);
        m_ValueList.SetActive("btn_help", IsBrowsing && isRoom);
        m_ValueList.SetActive("btn_help_equip", !IsBrowsing && isRoom);
        m_ValueList.SetActive("btn_help_support", isSupport);
        m_ValueList.SetActive("btn_piece", IsBrowsing && !isPieces);
        m_ValueList.SetActive("btn_rune_disassembly", IsBrowsing && !isPieces && GameManager.Instance.Player.CheckUnlock(UnlockTargets.Rune));
        m_ValueList.SetActive("piece_badge", IsBrowsing && GameManager.Instance.Player.CanGainUnit);
        m_ValueList.SetActive("btn_attackable", Expedition is not null || (IsPartyEdit && !isSupport && GetData<QuestParam>(UnitListWindow.DATA_QUEST) != null));
        m_ValueList.SetActive("desc_piece", isPieces);
        m_ValueList.SetActive("desc_equip", !isPieces && m_EditType == UnitListWindow.EditType.EQUIP);
        foreach (string key in new[] { "btn_sort", "btn_filter" }) m_ValueList.SetActive(key, m_ContentType == ContentType.UNIT);
        m_ValueList.SetActive("btn_refresh", isSupport);
    }

    private void ChooseNames() => GlobalVars.ShowUnitNames = m_ValueList.GetUIToggle("btn_toggle_names") is not { IsOn: false };

    private void RefreshContentList()
    {
        if (ShownList is not { } list) return;
        var tab = list.selectTab = GetCurrentTab();
        if (IsBrowsing) UnitManagementWindow.SetCurrentTab(tab);
        var shown = list.calcData = list.data.FindAll(entry => entry.unit?.IsRental != true && (entry.tabMask & tab) != 0);
        int all = shown.Count(IsUnit);
        if (m_ContentType == ContentType.UNIT) m_Root.Arrange(shown);
        // The filter stays on from room to room, so whoever misses somebody must see why.
        SetText("filtered", shown.Count(IsUnit) is var left && left == all ? "" : LocalizedText.Get("sys.UNITLIST_FILTERED", left, all));
        if (IsPartyEdit && m_ValueList.GetUIToggle("tgl_attackable") is { IsOn: true }) shown.RemoveAll(static entry => !entry.interactable || entry.sameUnit);
        ShowGuest(list);
        SortUtility.StableSort(shown, static (a, b) => a.subSortPriority.CompareTo(b.subSortPriority));
        var section = m_Root.sortWindow?.GetSection() ?? UnitListSortWindow.SelectType.TIME;
        RowsInView.Show(m_Param.list, m_Param.itemTemplate, shown, (row, entry) => row.Bind(entry, section, m_EditType));
        bool isComplete = m_ContentType == ContentType.PIECE && list.data.Count == 0;
        m_ValueList.SetActive("text_complete", isComplete);
        m_ValueList.SetActive("text_nounit", shown.Count == 0 && !isComplete);
        if (isComplete) m_ValueList.SetActive("desc_piece", false);
        m_ValueList.SetActive("filter_on", !FilterUtility.Load_UnitFilter().IsDisableFilterAll());
        SetText("sort_name", UnitListSortWindow.GetText(section));

        static bool IsUnit(UnitListWindow.Data entry) => entry.unit != null;
    }

    /// <summary>A guest isn't in the list, but has a button of its own wherever it may come along.</summary>
    private void ShowGuest(ListData list)
    {
        bool isWelcome = m_ContentType == ContentType.UNIT && (IsBrowsing || (IsPartyEdit && GetData<QuestParam>(UnitListWindow.DATA_QUEST) is { EnableRentalUnit: true }));
        var guest = isWelcome ? list.data.Find(static entry => entry.unit?.IsRental == true) : null;
        m_ValueList.SetActive("btn_rental", guest != null);
        if (guest == null || m_ValueList.GetGameObject("btn_rental") is not { } button) return;
        DataSource.Bind(button, guest.unit);
        button.Get<Selectable>()?.Interactable = guest.interactable;
    }

    private void SetText(string key, string text) => GameUtility.SetText(m_ValueList.GetGameObject(key)?.Get<Label>(), text);
}
