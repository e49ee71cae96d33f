/*
 * Declares a Deserialize that throws NotImplementedException and leaves ref_params untouched.
 */
namespace VIDA;

public partial class BondSubPieceParam
{
    public static void Deserialize(ref List<BondSubPieceParam>? ref_params, Json_BondSubPieceParam[]? json) => throw new NotImplementedException();
}
