/*
 * Declares a Deserialize for JSON_RuneParam that throws NotImplementedException when called.
 */
namespace VIDA;

public partial class RuneParam
{
    public bool Deserialize(JSON_RuneParam json) => throw new NotImplementedException();
}
