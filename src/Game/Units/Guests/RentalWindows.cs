namespace VIDA;

/// <summary>Base of the small windows that tell something of a guest.</summary>
public abstract class GuestWindow : Widget
{
    protected abstract UnitData? Guest { get; }

    protected override void Start()
    {
        if (Guest is not { } guest) return;
        DataSource.Bind(GameObject, guest);
        GameParameter.UpdateAll(GameObject);
    }
}

/// <summary>The guest stays for good.</summary>
public class UnitRentalAcquisitionWindow : GuestWindow
{
    protected override UnitData? Guest => UnitRentalParam.GetUnitData;
}

/// <summary>The visit is over.</summary>
public class UnitRentalEndPeriodWindow : GuestWindow
{
    protected override UnitData? Guest => Player.GetRentalUnit();
}

/// <summary>A guest has come, and would like to be taken along.</summary>
public class UnitRentalSelectPartyWindow : GuestWindow
{
    protected override UnitData? Guest => Player.GetRentalUnit();
}

/// <summary>What a guest has left behind.</summary>
public class ReturnItemWindow : Widget
{
    public GrowthRow Template;

    protected override void Start()
    {
        Template.Repeat(GlobalVars.ReturnItems ?? [], static (row, item) => row.Show(item.Param!, item.Num));
        UnitRentalParam.ClearLeaveReturnItems();
    }
}
