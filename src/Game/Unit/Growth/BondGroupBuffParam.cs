/*
 * Declares two Deserialize overloads, one with a language, which both throw
 * NotImplementedException and leave ref_params as it was.
 */
namespace VIDA;

public partial class BondGroupBuffParam
{
    public static void Deserialize(ref List<BondGroupBuffParam>? ref_params, Json_BondGroupBuffParam[]? json) => throw new NotImplementedException();

    public static void Deserialize(string language, ref List<BondGroupBuffParam>? ref_params, Json_BondGroupBuffParam[]? json) => throw new NotImplementedException();
}
