/*
 * Edits a working copy of the room's unit filter and hands it back when the window closes.
 * Initialized takes the members, the copy and the closing step from the room; the tabs, the owned
 * check and the clear button then all end in Refresh, which rebuilds the tiles. A press on a tile
 * changes the copy and redraws that tile alone.
 */
namespace VIDA;

/// <summary>Chooses the units whose groups the room of bonds lists. Nobody chosen means all.</summary>
public class BondUnitFilterWindow : Popup
{
    public const string PATH = "UI/Bond/BondUnitFilter";

    public BondFilterContentNode mUnitTemplete;

    /// <summary>A tab for each, the first for all.</summary>
    public Toggle[] mToggleElements = [];
    public Toggle mFilterHaveUnitCheck;
    public VIDA_Button ClearButton;

    private EElement mSelectElement;
    private List<string> mFilterUnitInames = [];
    private List<UnitParam> mMembers = [];

    /// <param name="members">All who are in some group.</param>
    public void Initialized(BondTop room, ICollection<string> members)
    {
        mMembers = Hub.MasterParam.GetAllPlayableUnitParams().FindAll(unit => members.Contains(unit.iname));
        // Chosen units that are in no group are dropped here, so closing can change the room's
        // filter without a single press.
        mFilterUnitInames = [.. room.FilterUnitInames.Where(members.Contains)];
        OnClosed = () =>
        {
            // The order counts too: A, B against B, A is a change and lists the groups again.
            if (room && !mFilterUnitInames.SequenceEqual(room.FilterUnitInames)) room.SetNewUnitSelectFilter(mFilterUnitInames);
        };
        Refresh();
    }

    protected override void Awake()
    {
        base.Awake();
        Bind(ClearButton, () =>
        {
            mFilterUnitInames.Clear();
            Refresh();
        });
        mFilterHaveUnitCheck.Changed.Add(_ => Refresh());
        foreach (var (element, tab) in mToggleElements.Index())
        {
            tab.Changed.Add(isOn =>
            {
                if (!isOn) return;
                // The tab's index becomes the element, so the array must follow the order of the
                // enum's values.
                mSelectElement = (EElement)element;
                Refresh();
            });
        }
    }

    private void Refresh()
    {
        // Units the player lacks leave the choice itself, not just the view; switching the check
        // off does not bring them back.
        if (mFilterHaveUnitCheck.IsOn) mFilterUnitInames.RemoveAll(static iname => Player.FindUnitDataByUnitID(iname) == null);
        var shown = mMembers.FindAll(unit => (mSelectElement == EElement.None || unit.element == mSelectElement) && (!mFilterHaveUnitCheck.IsOn || Player.FindUnitDataByUnitID(unit.iname) != null));
        mUnitTemplete.Repeat(
            shown.Select(unit => new BondFilterContentParam { UnitParam = unit, IsSelect = mFilterUnitInames.Contains(unit.iname), OnClickUnitSelect = OnClickUnitSelect }),
            static (row, param) => row.SetParam(param));
        ClearButton.Interactable = mFilterUnitInames.Count > 0;
    }

    private void OnClickUnitSelect(BondFilterContentParam param)
    {
        // Remove returns false for a unit that was not chosen, and only then is it added.
        if (!mFilterUnitInames.Remove(param.UnitParam.iname)) mFilterUnitInames.Add(param.UnitParam.iname);
        param.IsSelect = !param.IsSelect;
        param.Refresh();
        ClearButton.Interactable = mFilterUnitInames.Count > 0;
    }
}
