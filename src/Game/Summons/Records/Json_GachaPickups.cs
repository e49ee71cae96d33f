/*
 * Names one choice, which GachaPickupSelectParam.Setup turns into a GachaDropData.
 */
namespace VIDA;

[Wire]
public partial class Json_GachaPickups
{
    public string iname = "";
    public string itype = "";
    public int num;
}
