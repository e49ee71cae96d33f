/*
 * Declares a static entry point for notification records and a by-reference dictionary.
 */
namespace VIDA;

public partial class UnitRentalNotificationParam
{
    public static void Deserialize(ref Dictionary<string, UnitRentalNotificationParam>? dict, JSON_UnitRentalNotificationParam[]? json) => throw new NotImplementedException();
}
