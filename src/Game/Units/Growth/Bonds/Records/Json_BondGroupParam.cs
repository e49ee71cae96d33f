/*
 * Raw row of a group; its begin, end and change times are still text.
 */
namespace VIDA;

[Wire]
public partial class Json_BondGroupParam
{
    public string iname;
    public string name;
    public string group_name;
    public string banner_image;
    public string bg_image;
    public string begin_at;
    public string end_at;
    public string modified_at;
}
