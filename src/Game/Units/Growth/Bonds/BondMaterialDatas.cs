/*
 * Reads one returned item and its number; a null row gives false and changes nothing.
 */
namespace VIDA;

public partial class BondMaterialDatas
{
    public string Iname { get; private set; }
    public int ItemNum { get; private set; }

    public bool Deserialize(JSON_BondMaterialDatas? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        ItemNum = json.num;
        return true;
    }
}
