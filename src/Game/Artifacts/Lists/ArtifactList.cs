/*
 * Shows artifacts, either owned ones or the records of those that can be made from pieces, and
 * keeps the player's selection valid. RefreshItems gets the elements from the rules, filters and
 * arranges them, drops chosen ones that no longer fit and lets the base class lay out the page.
 * OnUpdateItem fills a cell, and UpdateSelection then marks the cells and totals. MaxSelection
 * decides the mode: from 1 on it is a limit for choosing several, below 1 there is no limit and
 * other rules of choice apply.
 */
using static VIDA.IArtifactList;

namespace VIDA;

/// <summary>Artifacts page by page. It is narrowed by tags.</summary>
[Pin(PIN_ID_CLEAR_SELECTION, "Clear Selection", PinTypes.Input)]
[Pin(PIN_ID_SELECTED, "Selected", PinTypes.Output)]
[Pin(PIN_ID_REFRESH, "Refresh", PinTypes.Input)]
[Pin(PIN_ID_UPDATE_SELECTION, "Update Selection", PinTypes.Input)]
public class ArtifactList : VIDA_FixedList, IArtifactList, IFlowInterface
{
    public ArtifactListRules mRules = new();
    public ArtifactIconNode ListItem;

    /// <summary>Only what the unit that the list is for can wear.</summary>
    public bool OnlyEquippable;

    public GameObject? EmptyMessage;
    public Label? TotalDecomposeCost, TotalSellCost;
    public VIDA_Button? ApplyButton;

    /// <summary>
    /// Used only if the rules bring no FiltersPriority.
    /// </summary>
    private string[]? mFilters;
    private List<ArtifactParam> mRecommended = [];

    public event Action<IArtifactList>? SelectionChanged;

    public ArtifactListRules Rules => mRules;
    public IReadOnlyList<object?> Elements => Data ?? [];
    public IReadOnlyList<object?> Chosen => Selection;
    public bool AutoSelected { get; set; }

    public void Activated(int pinID)
    {
        if (pinID == PIN_ID_CLEAR_SELECTION) ClearSelection();
        else if (pinID == PIN_ID_REFRESH) Refresh();
        else if (pinID == PIN_ID_UPDATE_SELECTION) UpdateSelection();
    }

    public void SetSortMethod(string? method, bool ascending, string[]? filters)
    {
        mRules.SetSortMethod(method, ascending);
        mFilters = filters;
        Refresh();
    }

    /// <summary>
    /// Listeners in code hear of the change before the flow graph does.
    /// </summary>
    public override void TriggerSelectionChange()
    {
        base.TriggerSelectionChange();
        SelectionChanged?.Invoke(this);
        FlowNode_GameObject.ActivateOutputLinks(this, PIN_ID_SELECTED);
    }

    public override void UpdateSelection()
    {
        base.UpdateSelection();
        var selection = Selection;
        foreach (var item in mItems.Where(static item => item.Active))
        {
            var (node, element) = (item.Get<ArtifactIconNode>()!, item.Get<ArtifactIconNode>()!.Element);
            bool isChosen = selection.Contains(element);
            node.Select(isChosen);
            // When the limit is reached, the cells not chosen are masked: with a limit of 10 and
            // 10 chosen, all others go dark until one is freed.
            node.Icon.ForceMask = !isChosen && MaxSelection > 0 && selection.Length >= MaxSelection;
            GameParameter.UpdateAll(item);
        }
        // Bare records are left out of the totals, as only owned artifacts count there.
        ArtifactListRules.ShowTotals([.. selection.OfType<ArtifactData>()], TotalDecomposeCost, TotalSellCost);
        ApplyButton.OrNull()?.Interactable = selection.Length > 0;
    }

    protected override GameObject CreateItem() => Objects.Copy(ListItem).GameObject;

    /// <summary>
    /// Records can always be chosen. Below a limit of 1 the rules' exclusions decide; with a limit,
    /// favourites and worn artifacts are barred.
    /// </summary>
    protected override bool CanSelect(object thing) => thing is not ArtifactData artifact
        || (MaxSelection < 1 ? !mRules.IsExcluded(artifact.ArtifactParam!) : !artifact.IsFavorite && !artifact.CheckEquiped());

    protected override void RefreshItems()
    {
        string[]? tags = mRules.FiltersPriority is { Length: > 0 } ? mRules.FiltersPriority : mFilters;
        // The type passed along must match the elements, which are records here and owned
        // artifacts in the other branch.
        if (mRules.Source == ArtifactListRules.ListSource.Kakera)
            SetData(mRules.Arrange(ArtifactListRules.FilterKakeraArtifacts(mRules.Creatable(), tags)), typeof(ArtifactParam));
        else
            SetData(mRules.Arrange(ArtifactListRules.FilterArtifacts(mRules.Owned(OnlyEquippable), tags)), typeof(ArtifactData));
        mRecommended = mRules.RecommendedArtifacts;
        // Chosen elements go if the filter hid them or, when several can be chosen, if they have
        // become favourites.
        object[] kept = Array.FindAll(Selection, element => Data!.Contains(element) && !(MaxSelection > 0 && element is ArtifactData { IsFavorite: true }));
        // Listeners are told only if something was dropped.
        if (kept.Length < Selection.Length) SetSelection(kept, invoke: true, focus: false);
        GameUtility.SetGameObjectActive(EmptyMessage, DataCount == 0);
        CancelRefresh();
        base.RefreshItems();
    }

    protected override void OnUpdateItem(GameObject item, int index)
    {
        var (node, element) = (item.Get<ArtifactIconNode>()!, Data![index]);
        var param = ArtifactListRules.ParamOf(element);
        // A reason is shown only in the mode without a limit; with one, a barred artifact looks
        // enabled here though CanSelect refuses it.
        node.Enable(MaxSelection < 1 && !CanSelect(element) ? ArtifactListRules.Excluded : null);
        // Compared by record, so every owned copy of a recommended artifact is marked.
        node.Recommend(element is ArtifactData && mRecommended.Contains(param));
        // Comes last because Setup updates the cell's parameters, which must find the
        // recommendation already bound.
        node.Setup(element);
    }
}
