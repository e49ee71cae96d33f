namespace VIDA;

[Wire]
public partial class JSON_ExternalVideoLinkParam
{
    public string iname;
    public int place_type;
    public string video_path;
    public string text_path;
    public int hide_level;
    public string unit_iname;
    public string[] quest_inames;
}
