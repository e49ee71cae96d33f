/*
 * Declares the entry point that takes a JSON_UnitGroupParam and returns a bool.
 */
namespace VIDA;

public partial class UnitGroupParam
{
    public bool Deserialize(JSON_UnitGroupParam json) => throw new NotImplementedException();
}
