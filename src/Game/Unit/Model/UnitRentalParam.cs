/*
 * Declares a static entry point for rental records and a by-reference dictionary.
 */
namespace VIDA;

public partial class UnitRentalParam
{
    public static void Deserialize(JSON_UnitRentalParam[]? json, ref Dictionary<string, UnitRentalParam>? dict) => throw new NotImplementedException();
}
