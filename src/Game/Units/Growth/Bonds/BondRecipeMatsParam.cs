/*
 * Reads one item and its number for a bond level's recipe; a null row gives false and changes
 * nothing.
 */
namespace VIDA;

/// <summary>An item of a bond level.</summary>
public partial class BondRecipeMatsParam
{
    public string ItemIname { get; private set; }
    public int Num { get; private set; }

    public bool Deserialize(Json_BondRecipeMatsParam? json)
    {
        if (json == null) return false;
        ItemIname = json.item_iname;
        Num = json.num;
        return true;
    }
}
