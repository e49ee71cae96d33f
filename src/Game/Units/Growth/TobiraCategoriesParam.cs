/*
 * Pairs a door category with its name from a master row; a null row leaves both as they were.
 */
namespace VIDA;

public partial class TobiraCategoriesParam
{
    private TobiraParam.Category mCategory;
    private string mName;

    public TobiraParam.Category TobiraCategory => mCategory;
    public string Name => mName;

    public void Deserialize(JSON_TobiraCategoriesParam? json)
    {
        if (json != null) (mCategory, mName) = ((TobiraParam.Category)json.category, json.name);
    }
}
