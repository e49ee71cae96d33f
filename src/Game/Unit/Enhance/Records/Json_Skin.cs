/*
 * Pairs a skin's numeric iid with its iname, as JSON data.
 */
namespace VIDA;

public partial class Json_Skin
{
    public long iid;
    public string iname;
}
