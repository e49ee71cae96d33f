namespace VIDA;

[Wire]
public partial class JSON_GvGUsedItems
{
    public int uiid;
    public int[] cards;
    public int[] artifacts;
    public int[] runes;
}
