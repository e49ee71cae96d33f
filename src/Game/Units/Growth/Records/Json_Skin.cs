/*
 * Pairs the name of a skin with its long iid.
 */
namespace VIDA;

[Wire]
public partial class Json_Skin
{
    public long iid;
    public string iname;
}
