namespace VIDA;

[Wire]
public partial class JSON_HighlightResource
{
    public int type;
    public string path;
    public string message;
}
