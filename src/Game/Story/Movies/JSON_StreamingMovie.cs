namespace VIDA;

[Wire]
public partial class JSON_StreamingMovie
{
    public string alias;
    public string path;
}
