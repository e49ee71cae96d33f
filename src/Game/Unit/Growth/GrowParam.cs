/*
 * Declares the Deserialize signature of GrowParam: a JSON_GrowParam in, a bool out.
 */
namespace VIDA;

public partial class GrowParam
{
    public bool Deserialize(JSON_GrowParam json) => throw new NotImplementedException();
}
