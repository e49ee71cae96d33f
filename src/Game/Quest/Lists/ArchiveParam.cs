namespace VIDA;

/// <summary>An old event that can be opened again.</summary>
public partial class ArchiveParam
{
    public string iname;
    public string area_iname;
}
