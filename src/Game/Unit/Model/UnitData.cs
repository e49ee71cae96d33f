/*
 * Declares the entry point that takes a Json_Unit and returns nothing.
 */
namespace VIDA;

public partial class UnitData
{
    public void Deserialize(Json_Unit json) => throw new NotImplementedException();
}
