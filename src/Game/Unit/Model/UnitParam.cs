/*
 * Declares two entry points for JSON_UnitParam, one of them taking a language.
 */
namespace VIDA;

public partial class UnitParam
{
    public void Deserialize(string language, JSON_UnitParam json) => throw new NotImplementedException();

    public bool Deserialize(JSON_UnitParam json) => throw new NotImplementedException();
}
