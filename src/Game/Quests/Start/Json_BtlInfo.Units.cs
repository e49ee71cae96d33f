/*
 * Lists the units on the player's side from the battle info, the player's own box and the lent
 * units. GetPlayerSideUnits chooses among shared entry units, ordeal teams and a normal party, in
 * that order. Owned looks up the player's units by unique ID, and Lent builds a new unit from the
 * support's data.
 */
namespace VIDA;

/// <summary>Who will stand on the player's side, so that their files can be fetched before the battle.</summary>
public partial class Json_BtlInfo
{
    public List<UnitData> GetPlayerSideUnits()
    {
        if (GetQuestParam() is { } quest && GameManager.Instance.GetBattleEntryUnits(quest) is { } shared) return shared;
        if (IsOrdeal) return [.. GetOdealOwnUnits(), .. GetOrdealSupportUnits()];
        return GetSupportUnit() is { } support ? [.. GetOwnUnits(), support] : GetOwnUnits();
    }

    public UnitData? GetSupportUnit() => Lent(help);

    public List<UnitData> GetOwnUnits()
    {
        List<UnitData> own = [];
        if (units is null) return own;
        var quest = GetQuestParam();
        // With a questParty only its ForcedHero places count; otherwise the quest's own unit list
        // does.
        IEnumerable<string?> heroes = quest?.questParty is { } party
            ? party.GetMainSubSlots().Where(static slot => slot.Type == PartySlotType.ForcedHero).Select(static slot => slot.Unit)
            : quest?.units.GetList() ?? [];
        foreach (string? iname in heroes.Where(static iname => !string.IsNullOrEmpty(iname)))
        {
            if (GameManager.Instance.Player.FindUnitDataByUnitID(iname!) is not { } hero)
            {
                DebugUtility.LogError("player uniqueid not equal");
                // One missing hero ends the search: the heroes found so far are returned, without
                // the units of the party.
                return own;
            }
            own.Add(hero);
        }
        return [.. own, .. Owned(units)];
    }

    public List<UnitData> GetOdealOwnUnits() => [.. (ordeals ?? []).SelectMany(static team => Owned(team?.units ?? []))];

    /// <summary>
    /// OfType drops the teams without a lent unit.
    /// </summary>
    public List<UnitData> GetOrdealSupportUnits() =>
        [.. (ordeals ?? []).Where(static team => team?.units != null).Select(static team => Lent(team.help)).OfType<UnitData>()];

    /// <summary>
    /// Skips empty places but stops at the first unknown unit: with IDs 5, 0, 7, 9 and 7 unknown,
    /// only unit 5 comes back.
    /// </summary>
    private static IEnumerable<UnitData> Owned(Json_BtlUnit[] entries) => entries.Where(static entry => entry.iid > 0)
        .Select(static entry => GameManager.Instance.Player.FindUnitDataByUniqueID(entry.iid)).TakeWhile(static unit => unit != null)!;

    private static UnitData? Lent(Json_Support? support)
    {
        if (support?.unit is null) return null;
        var unit = new UnitData();
        unit.Deserialize(support.unit);
        return unit;
    }
}
