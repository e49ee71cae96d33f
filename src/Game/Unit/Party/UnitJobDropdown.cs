namespace VIDA;

/// <summary>Lets a unit take up another of its jobs.</summary>
public partial class UnitJobDropdown : Component
{
    /// <summary>Open party screens show the unit anew.</summary>
    public static JobChangeEvent OnJobChange = static _ => { };

    public delegate void JobChangeEvent(long unitUniqueID);
}
