/*
 * Declares the entry point that takes a JSON_UnitUnlockTimeParam and returns a bool.
 */
namespace VIDA;

public partial class UnitUnlockTimeParam
{
    public bool Deserialize(JSON_UnitUnlockTimeParam json) => throw new NotImplementedException();
}
