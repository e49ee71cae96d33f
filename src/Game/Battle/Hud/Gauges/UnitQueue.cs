namespace VIDA;

/// <summary>Shows in which order the units act.</summary>
public partial class UnitQueue : Component
{
    /// <summary>The one on the screen, if any.</summary>
    public static UnitQueue? Instance;

    public void Refresh(int offset) => throw new NotImplementedException();
    public void Refresh(Unit unit) => throw new NotImplementedException();
}
