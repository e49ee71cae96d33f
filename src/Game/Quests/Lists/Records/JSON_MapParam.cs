namespace VIDA;

[Wire]
public partial class JSON_MapParam
{
    public string scn;
    public string set;
    public string btl;
    public string bgm;
    public string ev;
}
