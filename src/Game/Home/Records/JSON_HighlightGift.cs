namespace VIDA;

[Wire]
public partial class JSON_HighlightGift
{
    public string iname;
    [Words] public string message;
    public JSON_HighlightGiftData[] gifts;
}
