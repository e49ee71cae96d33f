using static VIDA.PartyWindow2;

namespace VIDA;

/// <summary>
/// In some kinds of battle units carry another loadout than usual. The player's units never change for it: whoever needs one as
/// it stands there works on a copy with the loadout put in. Such copies are costly, so keep them.
/// </summary>
public static partial class UnitOverWriteUtility
{
    private static PlayerData Player => GameManager.Instance.Player;

    private static readonly eOverWritePartyType[] AllTypes = Enum.GetValues<eOverWritePartyType>();

    public static bool IsInitalized(eOverWritePartyType type) => PartiesOf(type).Count > 0;

    /// <summary>The unit with its loadout, or the unit itself when it has none there.</summary>
    public static UnitData? Apply(UnitData? unit, eOverWritePartyType type, bool refresh_derive = true)
    {
        if (unit == null) return null;
        if (LoadoutOf(type, unit.UniqueID) is not { } loadout) return unit;
        var copy = CopyOf(unit);
        copy.OverWrite(loadout, type);
        if (!refresh_derive) return copy;
        copy.DtuSetupSkillAbilityDerive();
        copy.SetJobIndex(copy.JobIndex);
        return copy;
    }

    /// <summary>False for a unit that surely leads with its own skill there, so that nobody needs a copy to find out.</summary>
    public static bool MayLeadWithCard(long unit, eOverWritePartyType type) =>
        LoadoutOf(type, unit)?.LeaderSkillIsConceptCard != false;

    public static UnitData? Apply(UnitData? unit, PlayerPartyTypes type, bool refresh_derive = true) =>
        Apply(unit, PlayerPartyType2OverWritePartyType(type), refresh_derive);

    public static UnitData? Apply(UnitData? unit, EditPartyTypes type, bool refresh_derive = true) =>
        Apply(unit, EditPartyType2OverWritePartyType(type), refresh_derive);

    public static List<PartyEditData>? ApplyTeams(List<PartyEditData>? teams, eOverWritePartyType type)
    {
        if (teams == null || !IsInitalized(type)) return teams;
        return [.. teams.Select(team =>
        {
            var copy = new PartyEditData(team.Name, team.PartyData);
            copy.SetUnitsForce([.. team.Units.Select(unit => Apply(unit, type))]);
            return copy;
        })];
    }

    public static List<PartyEditData>? ApplyTeams(List<PartyEditData>? teams, EditPartyTypes type) =>
        ApplyTeams(teams, EditPartyType2OverWritePartyType(type));

    /// <summary>The units of a party, without empty slots, as they stand there.</summary>
    public static List<UnitData> GetPartyUnits(eOverWritePartyType type, bool refresh_derive = true)
    {
        if (IsMultiPartyType(type)) return GetMultiPartyUnits(type, refresh_derive);
        if (IsSupportPartyType(type)) return GetSupportUnits(type, refresh_derive);
        if (IsTempOverWrite(type)) return GetTempPartyUnits(type, refresh_derive: true);
        var party = Player.FindPartyOfType(OverWritePartyType2PlayerPartyType(type));
        return [.. party.ToUnits().OfType<UnitData>().Select(unit => IsNeedOverWrite(type) ? Apply(unit, type, refresh_derive)! : unit)];
    }

    public static List<UnitData> GetSupportUnits(eOverWritePartyType type, bool refresh_derive = true) =>
        IsSupportPartyType(type) ? UnitsOfLoadouts(type, refresh_derive) : [];

    public static List<UnitData> GetSupportAllUnits(bool refresh_derive = true) =>
        [.. SupportPartyTypes.SelectMany(type => GetSupportUnits(type, refresh_derive))];

    public static List<UnitData> GetMultiPartyUnits(eOverWritePartyType type, bool refresh_derive = true) =>
        IsMultiPartyType(type) ? UnitsOfLoadouts(type, refresh_derive) : [];

    public static List<UnitData> GetTempPartyUnits(eOverWritePartyType type, bool refresh_derive = true) =>
        UnitsOfLoadouts(type, refresh_derive);

    public static List<UnitData> GetAllPartyUnits() => [.. AllTypes.Where(IsNeedOverWrite).SelectMany(type => GetPartyUnits(type))];

    internal static List<PartyOverWrite> PartiesOf(eOverWritePartyType type) =>
        Player.PartyOverWriteDatas?.GetValueOrDefault(type) ?? [];

    internal static IEnumerable<UnitOverWriteData> LoadoutsOf(eOverWritePartyType type) =>
        PartiesOf(type).SelectMany(party => party.Units ?? []).OfType<UnitOverWriteData>();

    /// <summary>Of several parties, the first one that has the unit decides how it stands there.</summary>
    private static UnitOverWriteData? LoadoutOf(eOverWritePartyType type, long unit) =>
        PartiesOf(type).Select(party => party.Find(unit)).FirstOrDefault(static found => found != null);

    private static List<UnitData> UnitsOfLoadouts(eOverWritePartyType type, bool refresh_derive) =>
    [
        .. LoadoutsOf(type).Select(loadout => Player.FindUnitDataByUniqueID(loadout.UniqueID)).OfType<UnitData>()
            .Select(unit => Apply(unit, type, refresh_derive)!),
    ];

    private static UnitData CopyOf(UnitData unit)
    {
        var copy = new UnitData
        {
            TempFlags = unit.TempFlags | UnitData.TemporaryFlags.TemporaryUnitData | UnitData.TemporaryFlags.AllowJobChange,
        };
        copy.Setup(unit);
        return copy;
    }
}
