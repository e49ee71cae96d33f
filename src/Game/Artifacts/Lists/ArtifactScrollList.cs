/*
 * Gathers the player's artifacts, or the records of those that can be made, into rows and keeps
 * track of which are chosen. Refresh only raises a flag; the next Update filters and arranges the
 * elements, builds the rows and hands them to the content controller. Clicks, pins and callers
 * change mSelection, then UpdateSelection brings rows, totals and buttons in line with it.
 * TriggerSelectionChange does the same and also tells the listeners. MaxSelection decides whether
 * a click replaces the choice (0) or adds to it.
 */
using static VIDA.IArtifactList;

namespace VIDA;

/// <summary>Artifacts to scroll through. It is narrowed by the switches of the <see cref="ArtiFilterWindow"/>.</summary>
[Pin(PIN_ID_CLEAR_SELECTION, "Clear Selection", PinTypes.Input)]
[Pin(PIN_ID_SELECTED, "Selected", PinTypes.Output)]
[Pin(PIN_ID_REFRESH, "Refresh", PinTypes.Input)]
[Pin(PIN_ID_UPDATE_SELECTION, "Update Selection", PinTypes.Input)]
public class ArtifactScrollList : Screen, IArtifactList
{
    public ArtifactListRules mRules = new();
    public ContentController mContentController;
    public GameObject? EmptyMessage, FilterMark;
    public FilterNote? Filtered;
    public Label? NumSelection, TotalDecomposeCost, TotalSellCost;

    /// <summary>They need something chosen.</summary>
    public VIDA_Button[] ApplyButtons = [];

    /// <summary>With 0, choosing one gives up the other.</summary>
    public int MaxSelection;

    /// <summary>The first row stands for no artifact.</summary>
    public bool AddEmptyItem = true;

    public bool SelectableEquipedItem = true, SelectableFavoriteItem = true;

    /// <summary>
    /// Replaced as a whole by Update. After Refresh, Elements therefore still gives the old rows
    /// until the next Update has run.
    /// </summary>
    private List<ArtifactIconParam> mIconParams = [];
    /// <summary>
    /// A single null means that the row for no artifact was clicked. That differs from an empty
    /// list: the count is 1, so the ApplyButtons can be pressed.
    /// </summary>
    private List<object?> mSelection = [];
    private bool mShouldRefresh = true;

    public event Action<IArtifactList>? SelectionChanged;

    public ArtifactListRules Rules => mRules;
    public IReadOnlyList<object?> Elements => mIconParams.ConvertAll(static row => row.Element);
    public IReadOnlyList<object?> Chosen => [.. mSelection];
    public bool AutoSelected { get; set; }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_ID_CLEAR_SELECTION) ClearSelection();
        else if (pinID == PIN_ID_REFRESH) Refresh();
        else if (pinID == PIN_ID_UPDATE_SELECTION) UpdateSelection();
    }

    /// <summary>
    /// However often this is called before the next Update, the rows are rebuilt once.
    /// </summary>
    public void Refresh() => mShouldRefresh = true;

    public void ClearSelection() => SetSelection([], invoke: true, focus: false);

    public void SetSelection(object?[] objects, bool invoke, bool focus)
    {
        // Drops nulls and repeats, so passing a null empties the selection, whereas a click on the
        // empty row stores the null.
        mSelection = [.. objects.OfType<object>().Distinct()];
        if (invoke) TriggerSelectionChange();
        else UpdateSelection();
    }

    /// <summary>
    /// Chooses as many as may go at once, the plainest first. What somebody wears is only chosen by itself, and what can't be both sold and taken
    /// apart, such as something lent, not at all: one such piece would hold up all others.
    /// </summary>
    public void SelectMost()
    {
        // Elements holds only the rows that passed the filter, so nothing hidden gets chosen.
        var more = Elements.OfType<ArtifactData>()
            .Where(artifact => !artifact.IsEquipped(true) && artifact.Kakera is not null && artifact.GetSellPrice() > 0 && IsEnableArtifact(artifact) && !mSelection.Contains(artifact))
            .OrderBy(static artifact => artifact.Rarity).ThenBy(static artifact => artifact.Lv);
        // The spread runs the query to its end before the list grows, since the query itself reads
        // mSelection. With MaxSelection 10 and 7 chosen, at most 3 are added; with MaxSelection 0,
        // none.
        mSelection.AddRange([.. more.Take(MaxSelection - mSelection.Count)]);
        TriggerSelectionChange();
    }

    public void SetSortMethod(string? method, bool ascending, string[]? filters)
    {
        mRules.SetSortMethod(method, ascending);
        Refresh();
    }

    public void OpenFilter()
    {
        if (Popup.Open<ArtiFilterWindow>(ArtiFilterWindow.PATH, this) is not { } window) return;
        window.Init();
        // Update loads the filter's settings afresh, so a refresh on closing is enough to apply
        // them.
        window.OnClosed = Refresh;
    }

    public bool IsEnableArtifact(ArtifactData artifact) => ObstacleTo(artifact) is null;

    protected override void OnEnable() => Refresh();

    protected override void Update()
    {
        if (!mShouldRefresh) return;
        // Lowered before the work, so that a listener that calls Refresh during the selection
        // change below gets another pass on the next Update.
        mShouldRefresh = false;
        var filter = ArtiFilterWindow.ArtiFilterLoadPrefs();
        GameUtility.SetGameObjectActive(FilterMark, !filter.IsDisableFilterAll());
        object?[] elements = Gather(filter);
        // The row for no artifact doesn't count: a list with that row alone still shows the
        // message.
        GameUtility.SetGameObjectActive(EmptyMessage, !elements.OfType<object>().Any());

        // Read once here because the property looks the list up anew at each access.
        var recommended = mRules.RecommendedArtifacts;
        mIconParams = [.. elements.Select(element => new ArtifactIconParam(element, OnClickNode)
        {
            IsRecommend = element is ArtifactData artifact && recommended.Contains(artifact.ArtifactParam!),
        })];
        // Nothing that the player can't see is sold with the rest.
        if (MaxSelection > 0 && mSelection.RemoveAll(element => !elements.Contains(element)) > 0) TriggerSelectionChange();
        else UpdateSelection();

        // Read before Initialize and handed back to it, so that a rebuild keeps the scroll
        // position.
        var position = mContentController.GetAnchorePos();
        var source = new ContentSource();
        source.SetTable([.. mIconParams]);
        mContentController.Initialize(source, position);
    }

    /// <summary>
    /// The first obstacle that applies is the one given. With MaxSelection 10 and 10 chosen, the
    /// other artifacts are blocked, but the chosen ones are not, so they can still be taken away.
    /// </summary>
    private string? ObstacleTo(ArtifactData artifact) =>
        !SelectableEquipedItem && artifact.IsEquipped(true) ? "sys.ARTI_IS_WORN"
        : !SelectableFavoriteItem && artifact.IsFavorite ? "sys.ARTI_IS_FAVOURITE"
        : MaxSelection > 0 && mSelection.Count >= MaxSelection && !mSelection.Contains(artifact) ? LocalizedText.Get("sys.ARTI_ENOUGH", MaxSelection)
        : mRules.IsExcluded(artifact.ArtifactParam!) ? ArtifactListRules.Excluded : null;

    private object?[] Gather(FilterUtility.FilterPrefs filter)
    {
        // Records to make are shown only if at least one piece is held. They get no empty row,
        // whatever AddEmptyItem says.
        if (mRules.Source == ArtifactListRules.ListSource.Kakera)
        {
            return mRules.Arrange(mRules.Creatable().Where(param =>
                GameManager.Instance.Player.GetItemAmount(param.kakera) > 0 && ArtiFilterWindow.ArtiFilterMatchCondition(filter, param, null)));
        }
        var owned = mRules.Owned(onlyEquippable: true);
        // Counted before the filter removes from this same list. If 25 of 40 pass, the note is
        // told 25 and 40.
        int all = owned.Count;
        ArtiFilterWindow.ArtiFilterUnitRemove(filter, owned);
        Filtered.OrNull()?.Tell(owned.Count, all);
        return AddEmptyItem ? [null, .. mRules.Arrange(owned)] : [.. mRules.Arrange(owned)];
    }

    private void OnClickNode(ArtifactIconParam row)
    {
        // Between Refresh and the next Update the rows may be out of date, so clicks are dropped.
        if (mShouldRefresh) return;
        if (MaxSelection == 0) ButtonEventOnClickNode(row);
        else ButtonEventOnSelectNode(row);
    }

    /// <summary>Chooses one in place of another.</summary>
    private void ButtonEventOnClickNode(ArtifactIconParam row)
    {
        mSelection = [row.Element];
        TriggerSelectionChange();
    }

    /// <summary>Adds one to the others, or takes it away.</summary>
    private void ButtonEventOnSelectNode(ArtifactIconParam row)
    {
        if (row.Element is null) return;
        // Remove succeeds if the element was chosen, and the click then ends there. Otherwise it
        // is added if there is room; on a full selection the click changes nothing.
        if (!mSelection.Remove(row.Element) && mSelection.Count < MaxSelection) mSelection.Add(row.Element);
        TriggerSelectionChange();
    }

    private void TriggerSelectionChange()
    {
        // Comes first, so that listeners find rows, totals and buttons already matching the
        // selection.
        UpdateSelection();
        SelectionChanged?.Invoke(this);
        Fire(PIN_ID_SELECTED);
    }

    private void UpdateSelection()
    {
        GameUtility.SetText(NumSelection, mSelection.Count);
        // All rows are gone through, not just the clicked one, because reaching or leaving
        // MaxSelection changes the obstacle of the others.
        foreach (var row in mIconParams)
        {
            row.Obstacle = row.Element is ArtifactData artifact ? ObstacleTo(artifact) : null;
            row.Select = row.Element is not null && mSelection.Contains(row.Element);
            row.Refresh();
        }
        ArtifactListRules.ShowTotals([.. mSelection.OfType<ArtifactData>()], TotalDecomposeCost, TotalSellCost);
        foreach (var button in ApplyButtons) button.Interactable = mSelection.Count > 0;
    }
}
