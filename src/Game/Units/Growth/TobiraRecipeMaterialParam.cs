/*
 * Holds one material of a recipe, its item id and number; a null row changes nothing.
 */
namespace VIDA;

public partial class TobiraRecipeMaterialParam
{
    private string mIname;
    private int mNum;

    public string Iname => mIname;
    public int Num => mNum;

    public void Deserialize(JSON_TobiraRecipeMaterialParam? json)
    {
        if (json != null) (mIname, mNum) = (json.iname, json.num);
    }
}
