/*
 * Picks the units by which BondTop narrows its list of groups. The init pin gathers the members of
 * the groups now in term and takes a copy of the room's filter, so clicks change only that copy.
 * Tabs and the owned-only check rebuild the rows through Refresh, while a click on a unit redraws
 * its row alone. The close buttons hand the copy back to BondTop, so BondTop.Instance must exist
 * from init to closing.
 */
namespace VIDA;

/// <summary>Chooses the units whose groups the room of bonds lists. Nobody chosen means all.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input)]
[Pin(PIN_OUTPUT_CLOSE, "閉じる", PinTypes.Output)]
public class BondUnitFilterWindow : Popup
{
    public const string PATH = "UI/Bond/BondUnitFilter";
    public const int PIN_INPUT_INIT = 1, PIN_OUTPUT_CLOSE = 101;

    public BondFilterContentNode mUnitTemplete;

    /// <summary>A tab for each, the first for all.</summary>
    public Toggle[] mToggleElements = [];
    public Toggle mFilterHaveUnitCheck;
    public VIDA_Button ClearButton;

    private EElement mSelectElement;
    private bool mIsHaveUnitOnly;
    private List<string> mFilterUnitInames = [];

    /// <summary>All who are in some group.</summary>
    private HashSet<string> mAllGroupUnitInames = [];

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT) Initialized();
    }

    protected override void Awake()
    {
        base.Awake();
        foreach (var button in CloseButtons) Bind(button, OnFinishSave);
        Bind(ClearButton, OnClickFilterClear);
        mFilterHaveUnitCheck.Changed.Add(OnChageValueHaveUnitOnly);
        // A tab's place in the array is cast to its element, so the tabs must stand in the order
        // of EElement: tab 2 passes (EElement)2.
        foreach (var (element, tab) in mToggleElements.Index()) tab.Changed.Add(isOn => OnChageValueElementTab(isOn, (EElement)element));
    }

    private void Initialized()
    {
        mAllGroupUnitInames = [.. (Master.BondGroupParams ?? []).Where(static group => group.IsOpenPropperTerm).SelectMany(BondTop.MembersOf)];
        mFilterUnitInames = [.. BondTop.Instance!.FilterUnitInames];
        // Starts afresh only if no chosen unit is in a group any more. Of A and B with only B
        // still in one, both stay chosen.
        if (!mFilterUnitInames.Exists(mAllGroupUnitInames.Contains)) mFilterUnitInames.Clear();
        Refresh();
    }

    private void Refresh()
    {
        // Drops unowned units from the choice, but only those of the tab in view; one of another
        // element stays chosen until its tab or the one for all is shown.
        if (mIsHaveUnitOnly) mFilterUnitInames.RemoveAll(iname => Player.FindUnitDataByUnitID(iname) == null && (mSelectElement == EElement.None || Master.GetUnitParam(iname).element == mSelectElement));
        var shown = Master.GetAllPlayableUnitParams().FindAll(unit => mAllGroupUnitInames.Contains(unit.iname) &&
            (mSelectElement == EElement.None || unit.element == mSelectElement) && (!mIsHaveUnitOnly || Player.FindUnitDataByUnitID(unit.iname) != null));
        mUnitTemplete.Repeat(
            shown.Select(unit => new BondFilterContentParam { UnitParam = unit, IsSelect = IsSelectUnit(unit.iname), OnClickUnitSelect = OnClickUnitSelect }),
            static (row, param) => row.SetParam(param));
        ClearButton.Interactable = mFilterUnitInames.Count > 0;
    }

    private bool IsSelectUnit(string unit_iname) => mFilterUnitInames.Contains(unit_iname);

    private void OnClickUnitSelect(BondFilterContentParam param)
    {
        if (!mFilterUnitInames.Remove(param.UnitParam.iname)) mFilterUnitInames.Add(param.UnitParam.iname);
        param.IsSelect = !param.IsSelect;
        param.Refresh();
        ClearButton.Interactable = mFilterUnitInames.Count > 0;
    }

    private void OnClickFilterClear()
    {
        mFilterUnitInames.Clear();
        Refresh();
    }

    private void OnChageValueHaveUnitOnly(bool isOn)
    {
        mIsHaveUnitOnly = isOn;
        Refresh();
    }

    private void OnChageValueElementTab(bool isOn, EElement element)
    {
        // The tab being left also reports, with isOn false; skipping it rebuilds the list once per
        // switch.
        if (!isOn || element == mSelectElement) return;
        mSelectElement = element;
        Refresh();
    }

    private void OnFinishSave()
    {
        // Set before the pin fires, so that what follows the pin finds the new filter.
        BondTop.Instance!.SetNewUnitSelectFilter(mFilterUnitInames);
        Fire(PIN_OUTPUT_CLOSE);
    }
}
