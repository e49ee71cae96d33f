namespace VIDA;

[Wire]
public partial class JSON_HighlightParam
{
    public string iname;
    public string begin_at;
    public string end_at;
    public string data_end_at;
    public JSON_HighlightResource[] resources;
    public string gift;
}
