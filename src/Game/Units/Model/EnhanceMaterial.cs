namespace VIDA;

/// <summary>A stack of materials, and how many of it the player chose.</summary>
public partial class EnhanceMaterial
{
    public ItemData item;
    public int num;
    public bool selected;
}
