namespace VIDA;

/// <summary>Chooses the units whose groups the room of bonds lists. Nobody chosen means all.</summary>
public class BondUnitFilterWindow : Popup
{
    public const string PATH = "UI/Bond/BondUnitFilter";

    public GrowthRow mUnitTemplete;
    public Toggle mFilterHaveUnitCheck;
    public VIDA_Button ClearButton;

    private List<string> mFilterUnitInames = [];
    private List<UnitParam> mMembers = [];

    /// <param name="members">All who are in some group.</param>
    public void Initialized(BondTop room, ICollection<string> members)
    {
        mMembers = Hub.MasterParam.GetAllPlayableUnitParams().FindAll(unit => members.Contains(unit.iname));
        mFilterUnitInames = [.. room.FilterUnitInames.Where(members.Contains)];
        OnClosed = () =>
        {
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
    }

    private void Refresh()
    {
        var shown = mMembers.FindAll(unit => !mFilterHaveUnitCheck.IsOn || Player.FindUnitDataByUnitID(unit.iname) != null);
        mFilterUnitInames.RemoveAll(iname => !shown.Exists(unit => unit.iname == iname));
        ClearButton.Interactable = mFilterUnitInames.Count > 0;
        mUnitTemplete.Repeat(shown, (row, unit) =>
        {
            row.GameObject.Name = unit.name;
            GameUtility.SetText(row.Title, unit.name);
            row.Mark!.SetActive(mFilterUnitInames.Contains(unit.iname));
            row.OnClick(() => OnClickUnitSelect(unit.iname));
        });
    }

    private void OnClickUnitSelect(string unit_iname)
    {
        if (!mFilterUnitInames.Remove(unit_iname)) mFilterUnitInames.Add(unit_iname);
        Refresh();
    }
}
