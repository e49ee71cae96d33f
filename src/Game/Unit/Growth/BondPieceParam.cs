/*
 * Declares a Deserialize that throws NotImplementedException and leaves ref_params untouched.
 */
namespace VIDA;

public partial class BondPieceParam
{
    public static void Deserialize(ref List<BondPieceParam>? ref_params, Json_BondPieceParam[]? json) => throw new NotImplementedException();
}
