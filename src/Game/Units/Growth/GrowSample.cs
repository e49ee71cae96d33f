namespace VIDA;

/// <summary>A point of a growth curve: by this level, so many percent of the way from first to last status are gone.</summary>
public partial class GrowSample
{
    public int lv;
    public int scale;
    public BaseStatus status = new();
}
