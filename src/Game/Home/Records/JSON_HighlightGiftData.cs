namespace VIDA;

[Wire]
public partial class JSON_HighlightGiftData
{
    public int type;
    public string item;
    public int num;
}
