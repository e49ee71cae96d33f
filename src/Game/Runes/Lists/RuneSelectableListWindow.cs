namespace VIDA;

/// <summary>Runes to choose from, narrowed to a slot and by the player's filter, in the player's order.</summary>
public class RuneSelectableListWindow : Component
{
    public RuneScrollList mRuneScrollList;
    public RuneSlotNumberFilter mRuneSlotNumberFilter;
    public GameObject mRuneFilterMode;
    public Label mRuneSortMode;
    public FilterNote mFiltered;
    public VIDA_Button SortButton, FilterButton;

    /// <summary>Without it, worn runes are never listed.</summary>
    public Toggle? mRuneEquipHideToggle;
    public Label? mRuneEquipHideText;

    private RuneManager? mRuneManager;

    /// <summary>The player has changed what the list shows.</summary>
    public Action? OnNarrowed { get; set; }

    public byte SelectedRuneSlotIndex { get; private set; } = RuneSlotIndex.All;

    private bool IsEquipHide => !mRuneEquipHideToggle || PlayerPrefsUtility.GetInt(PlayerPrefsUtility.RUNE_EXCLUDE_EQUIPED) != 0;

    /// <summary>Takes the runes, which show from the next <see cref="SelectedSlot"/> on.</summary>
    /// <param name="manager">Told of the slot that the player narrows the list to.</param>
    public void Initialize(RuneManager? manager, List<BindRuneData> runes)
    {
        mRuneManager = manager;
        mRuneScrollList.Init(runes);
    }

    public void SetOnSelectCallback(Action<BindRuneData> callback) => mRuneScrollList.OnSelected = callback;

    /// <summary>Those on show.</summary>
    public List<BindRuneData> GetRunes() => mRuneScrollList.RuneDatas;

    public void SelectedSlot(byte slot)
    {
        SelectedRuneSlotIndex = slot;
        mRuneSlotNumberFilter.SelectedSlot(slot);
        CreateContens(keepPlace: false);
    }

    /// <summary>Shows what has become of the runes.</summary>
    /// <param name="is_equip">Others may be worn now, or have gone.</param>
    public void Refresh(bool is_equip)
    {
        if (is_equip) CreateContens(keepPlace: true);
        else mRuneScrollList.Refresh();
    }

    protected override void Awake()
    {
        mRuneSlotNumberFilter.OnSelected = Narrow;
        Popup.Bind(SortButton, () => Popup.Open<RuneSortWindow>(RuneSortWindow.PATH, this)?.OnSorted = () => Narrow(SelectedRuneSlotIndex));
        Popup.Bind(FilterButton, () => Popup.Open<RuneFilterWindow>(RuneFilterWindow.PATH, this)?.OnFiltered = () => Narrow(SelectedRuneSlotIndex));
        if (mRuneEquipHideToggle == null) return;
        GameUtility.SetToggle(mRuneEquipHideToggle, IsEquipHide);
        RefreshEquipHideButton();
        mRuneEquipHideToggle.Changed.Add(ReverseEquipHideFlag);
    }

    private void ReverseEquipHideFlag(bool isOn)
    {
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.RUNE_EXCLUDE_EQUIPED, isOn ? 1 : 0);
        RefreshEquipHideButton();
        Narrow(SelectedRuneSlotIndex);
    }

    private void CreateContens(bool keepPlace)
    {
        mRuneScrollList.Filter(SelectedRuneSlotIndex);
        if (IsEquipHide) mRuneScrollList.EquipHide();
        mFiltered.Tell(GetRunes().Count, mRuneScrollList.CountFor(SelectedRuneSlotIndex, IsEquipHide));
        mRuneScrollList.Sort();
        mRuneScrollList.CreateContens(keepPlace);
        RefreshSortButton();
        RefreshFilterButton();
    }

    private void RefreshSortButton()
    {
        if (SortUtility.RuneSortCondition is { } order) mRuneSortMode.Text = order.name;
    }

    private void RefreshFilterButton() => mRuneFilterMode.SetActive(!FilterRunePrefs.Load().IsDisableFilterAll());

    private void RefreshEquipHideButton() =>
        GameUtility.SetText(mRuneEquipHideText, LocalizedText.Get(IsEquipHide ? "sys.RUNE_STORAGE_EQUIPENT_BTN_TEXT_ON" : "sys.RUNE_STORAGE_EQUIPENT_BTN_TEXT_OFF"));

    private void Narrow(byte slot)
    {
        SelectedSlot(slot);
        mRuneManager.OrNull()?.SelectedFilterSlot(slot);
        OnNarrowed?.Invoke();
    }
}
