namespace VIDA;

[Wire]
public partial class JSON_PremiumParam
{
    public string iname;
    public string image;
    public string begin_at;
    public string end_at;
    public int span;
}
