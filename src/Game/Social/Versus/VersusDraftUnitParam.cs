/*
 * Describes a draft unit; only its two flags can be changed later.
 */
namespace VIDA;

public partial class VersusDraftUnitParam
{
    public bool IsSecret { get; set; }
    public bool IsHidden { get; set; }
    public long Id { get; }
    public long DraftUnitId { get; }
    public int Weight { get; }
}
