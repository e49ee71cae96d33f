/*
 * Keeps the draft's chosen party and, by the same index, its places.
 */
namespace VIDA;

public partial class VersusDraftList
{
    public static List<UnitData> VersusDraftPartyUnits { get; set; } = [];
    public static List<int> VersusDraftPartyPlaces { get; set; } = [];
}
