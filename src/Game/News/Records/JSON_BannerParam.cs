/*
 * Holds the wire fields of a banner; begin_at and end_at stay unparsed text here.
 */
namespace VIDA;

[Wire]
public partial class JSON_BannerParam
{
    public string iname;
    public string type;
    public string sval;
    public string banr;
    public string banr_sprite;
    public string begin_at;
    public string end_at;
    public int priority;
    public string message;
    public int is_not_home;
    public int tab_type;
}
