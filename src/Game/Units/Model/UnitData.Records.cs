/*
 * Gives the two flags separate bits, 1 and 2, so they combine.
 */
namespace VIDA;

public partial class UnitData
{
    [Flags]
    public enum TemporaryFlags
    {
        TemporaryUnitData = 1 << 0,
        AllowJobChange = 1 << 1,
    }
}
