/*
 * Declares the Deserialize signature of TobiraCategoriesParam, which accepts a
 * JSON_TobiraCategoriesParam.
 */
namespace VIDA;

public partial class TobiraCategoriesParam
{
    public void Deserialize(JSON_TobiraCategoriesParam json) => throw new NotImplementedException();
}
