namespace VIDA;

/// <summary>Whether something new deserves its mark.</summary>
public partial class NewBadgeParam(bool use_newflag, bool is_new, NewBadgeType type)
{
    public bool use_newflag { get; } = use_newflag;
    public bool is_new { get; } = is_new;
    public NewBadgeType type { get; } = type;
}
