/*
 * Declares the Deserialize signature of RarityParam: a JSON_RarityParam in, a bool out.
 */
namespace VIDA;

public partial class RarityParam
{
    public bool Deserialize(JSON_RarityParam json) => throw new NotImplementedException();
}
