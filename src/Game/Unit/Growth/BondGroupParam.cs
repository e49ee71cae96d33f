/*
 * Declares Deserialize with and without a language; both throw NotImplementedException and leave
 * ref_params as it was.
 */
namespace VIDA;

public partial class BondGroupParam
{
    public static void Deserialize(ref List<BondGroupParam>? ref_params, Json_BondGroupParam[]? json) => throw new NotImplementedException();

    public static void Deserialize(string language, ref List<BondGroupParam>? ref_params, Json_BondGroupParam[]? json) => throw new NotImplementedException();
}
