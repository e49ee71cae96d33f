/*
 * Declares the entry point that takes a Json_Item and returns a bool.
 */
namespace VIDA;

public partial class ItemData
{
    public bool Deserialize(Json_Item json) => throw new NotImplementedException();
}
