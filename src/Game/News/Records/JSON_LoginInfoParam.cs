/*
 * Holds the wire fields of a login info; its times stay text, scene and conditions bare integers.
 */
namespace VIDA;

[Wire]
public partial class JSON_LoginInfoParam
{
    public string iname;
    public string path;
    public int scene;
    public string begin_at;
    public string end_at;
    public int conditions;
    public int conditions_value;
    public int priority;
    public int draw_count;
    public int movie_compel;
    public string movie;
    public string url;
    public string sval;
}
