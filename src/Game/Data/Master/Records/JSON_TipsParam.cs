namespace VIDA;

[Wire]
public partial class JSON_TipsParam
{
    public string iname;
    public int type;
    public int order;
    public string title;
    [Words] public string text;
    public string[] images;
    public int hide;
    public string cond_text;
}
