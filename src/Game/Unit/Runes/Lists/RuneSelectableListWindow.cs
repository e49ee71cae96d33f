/*
 * Keeps the full list of runes it was given and derives the visible part from it in Rebuild, by
 * slot, stored filter, worn-rune setting and sort order. Tabs, the hide toggle and a closed sort
 * or filter popup go through Narrow, which rebuilds and then raises OnNarrowed. An owner that
 * calls SelectedSlot or Rebuild itself gets the new list without that event. A tapped row reports
 * back through OnSelected.
 */
namespace VIDA;

/// <summary>Runes to choose from, narrowed to a slot and by the player's filter, in the player's order.</summary>
public class RuneSelectableListWindow : Component
{
    public ContentController mContentController;
    public GameObject mEmptyMessageText, mRuneFilterMode;
    public Label mRuneSortMode;
    public VIDA_Button SortButton, FilterButton;

    /// <summary>One for each slot, then one for all.</summary>
    public Toggle[] SlotTabs = [];

    /// <summary>Without it, worn runes are never listed.</summary>
    public Toggle? mRuneEquipHideToggle;

    /// <summary>
    /// The first is the caller's own list; the second is a new one from each Rebuild, so sorting it
    /// leaves the caller's order alone.
    /// </summary>
    private List<BindRuneData> mRuneDatasDefault = [], mRuneDatas = [];
    private List<RuneIconParam> mIconParams = [];

    public Action<BindRuneData>? OnSelected { get; set; }

    /// <summary>The player has changed what the list shows.</summary>
    public Action? OnNarrowed { get; set; }

    public byte SelectedRuneSlotIndex { get; private set; } = RuneSlotIndex.All;

    /// <summary>
    /// Where there is a toggle the stored number decides: 0 shows worn runes, and anything else
    /// hides them.
    /// </summary>
    private bool IsEquipHide => !mRuneEquipHideToggle || PlayerPrefsUtility.GetInt(PlayerPrefsUtility.RUNE_EXCLUDE_EQUIPED) != 0;

    /// <summary>Takes the runes, which show from the next <see cref="Rebuild"/> on.</summary>
    public void Initialize(List<BindRuneData> runes)
    {
        mRuneDatasDefault = runes;
        MarkTab();
    }

    /// <summary>Those on show.</summary>
    public List<BindRuneData> GetRunes() => mRuneDatas;

    public void SelectedSlot(byte slot)
    {
        SelectedRuneSlotIndex = slot;
        MarkTab();
        Rebuild(keepPlace: false);
    }

    public void Rebuild(bool keepPlace = true)
    {
        var filter = FilterRunePrefs.Load();
        // An entry whose Rune is null drops out here, so the later steps see only runes with data.
        mRuneDatas = mRuneDatasDefault.FindAll(entry => entry.Rune is { } rune
            && (SelectedRuneSlotIndex == RuneSlotIndex.All || rune.Slot == SelectedRuneSlotIndex) && rune.Filter(filter) && !(IsEquipHide && entry.GetOwner != null));
        // Without a sort condition the runes keep the order they were handed in, and the label
        // keeps its text.
        if (SortUtility.RuneSortCondition is { } order)
        {
            SortUtility.SortRune(order.sort_type, SortUtility.Load_RuneSortFromCache().IsAscending, mRuneDatas);
            mRuneSortMode.Text = order.name;
        }
        mRuneFilterMode.SetActive(!filter.IsDisableFilterAll());
        mEmptyMessageText.SetActive(mRuneDatas.Count == 0);
        mIconParams = mRuneDatas.ConvertAll(rune => new RuneIconParam(rune, chosen => OnSelected?.Invoke(chosen)));
        // Read before Initialize replaces the content; a change of slot starts from the default
        // position instead.
        var position = keepPlace ? mContentController.GetAnchorePos() : default;
        var source = new ContentSource();
        source.SetTable([.. mIconParams]);
        mContentController.Initialize(source, position);
    }

    /// <summary>
    /// Redraws the existing rows without filtering or sorting, which is enough when only the
    /// selection mark has changed.
    /// </summary>
    public void Refresh() => mIconParams.ForEach(static row => row.Refresh());

    protected override void Start()
    {
        foreach (var (i, tab) in SlotTabs.Index())
        {
            tab.Changed.Add(isOn =>
            {
                // The tab being switched off is ignored. If MaxCount is 6, tabs 0 to 5 give their
                // own slot and tab 6 gives All.
                if (isOn) Narrow(i < RuneSlotIndex.MaxCount ? (byte)i : RuneSlotIndex.All);
            });
        }
        Popup.Bind(SortButton, () => Edit<RuneSortWindow>(RuneSortWindow.PATH));
        Popup.Bind(FilterButton, () => Edit<RuneFilterWindow>(RuneFilterWindow.PATH));
        if (mRuneEquipHideToggle == null) return;
        GameUtility.SetToggle(mRuneEquipHideToggle, IsEquipHide);
        mRuneEquipHideToggle.Changed.Add(isOn =>
        {
            PlayerPrefsUtility.SetInt(PlayerPrefsUtility.RUNE_EXCLUDE_EQUIPED, isOn ? 1 : 0);
            Narrow(SelectedRuneSlotIndex);
        });
    }

    private void MarkTab()
    {
        // Min brings the value of All down to MaxCount, the index of the last tab.
        foreach (var (i, tab) in SlotTabs.Index()) GameUtility.SetToggle(tab, i == Math.Min((int)SelectedRuneSlotIndex, RuneSlotIndex.MaxCount));
    }

    /// <summary>
    /// The rebuild follows any closing, whether or not something was saved.
    /// </summary>
    private void Edit<T>(string path) where T : Popup => Popup.Open<T>(path, this)?.OnClosed = () => Narrow(SelectedRuneSlotIndex);

    private void Narrow(byte slot)
    {
        SelectedSlot(slot);
        OnNarrowed?.Invoke();
    }
}
