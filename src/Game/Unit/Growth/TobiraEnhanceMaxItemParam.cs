/*
 * Declares a static Deserialize signature with a list by reference and a nullable array of
 * records.
 */
namespace VIDA;

public partial class TobiraEnhanceMaxItemParam
{
    public static void Deserialize(ref List<TobiraEnhanceMaxItemParam>? ref_params, Json_TobiraEnhanceMaxItemParam[]? json) => throw new NotImplementedException();
}
