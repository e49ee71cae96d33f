/*
 * Declares two Deserialize overloads, with and without a language; both throw
 * NotImplementedException.
 */
namespace VIDA;

public partial class RuneSetEff
{
    public void Deserialize(string language, JSON_RuneSetEff json) => throw new NotImplementedException();

    public bool Deserialize(JSON_RuneSetEff json) => throw new NotImplementedException();
}
