namespace VIDA;

// Who wears what in which loadouts.
public static partial class UnitOverWriteUtility
{
    public static UnitData? GetOwner(ConceptCardData? card) => FirstOwner(type => GetOwner(card, type));

    public static UnitData? GetOwner(ArtifactData? artifact) => FirstOwner(type => GetOwner(artifact, type));

    public static UnitData? GetOwner(RuneData? rune) => FirstOwner(type => GetOwner(rune, type));

    /// <summary>A copy with the loadout.</summary>
    public static UnitData? GetOwner(ConceptCardData? card, eOverWritePartyType type) =>
        card == null ? null : LastWearer(type, loadout => loadout.IsEquipConceptCard(card.UniqueID));

    /// <summary>A copy with the loadout.</summary>
    public static UnitData? GetOwner(ArtifactData? artifact, eOverWritePartyType type) =>
        artifact == null ? null : LastWearer(type, loadout => Holds(loadout.Artifacts, artifact.UniqueID));

    /// <summary>The player's unit itself.</summary>
    public static UnitData? GetOwner(RuneData? rune, eOverWritePartyType type) =>
        GetEquipedUnitId(rune, type) is var id and not -1 ? Player.FindUnitDataByUniqueID(id) : null;

    /// <summary>-1 when nobody wears it.</summary>
    public static long GetEquipedUnitId(ArtifactData? artifact, eOverWritePartyType type) =>
        artifact == null ? -1 : FirstWearerId(type, loadout => Holds(loadout.Artifacts, artifact.UniqueID));

    public static long GetEquipedUnitId(ConceptCardData? card, eOverWritePartyType type) =>
        card == null ? -1 : FirstWearerId(type, loadout => loadout.IsEquipConceptCard(card.UniqueID));

    public static long GetEquipedUnitId(RuneData? rune, eOverWritePartyType type) =>
        rune == null ? -1 : FirstWearerId(type, loadout => Holds(loadout.Runes, rune.UniqueID));

    /// <summary>The same unit as <see cref="GetOwner(ConceptCardData?, eOverWritePartyType)"/> answers, without the copy.</summary>
    public static long? GetOwnerId(ConceptCardData card, eOverWritePartyType type) => LastWearerId(type, loadout => loadout.IsEquipConceptCard(card.UniqueID));

    public static bool IsInLoadout(ConceptCardData card) => Array.Exists(AllTypes, type => GetEquipedUnitId(card, type) != -1);

    /// <summary>What the player doesn’t have yet bears the number of an empty place, 0.</summary>
    private static bool Holds(long[]? ids, long id) => id != 0 && ids != null && ids.Contains(id);

    private static UnitData? FirstOwner(Func<eOverWritePartyType, UnitData?> ownerIn) =>
        AllTypes.Select(ownerIn).FirstOrDefault(owner => owner != null);

    private static long FirstWearerId(eOverWritePartyType type, Func<UnitOverWriteData, bool> wears) =>
        LoadoutsOf(type).FirstOrDefault(wears)?.UniqueID ?? -1;

    /// <summary>Of several parties, the last one that has a wearer decides.</summary>
    private static UnitData? LastWearer(eOverWritePartyType type, Func<UnitOverWriteData, bool> wears) =>
        LastWearerId(type, wears) is { } id ? Apply(Player.FindUnitDataByUniqueID(id), type, refresh_derive: false) : null;

    private static long? LastWearerId(eOverWritePartyType type, Func<UnitOverWriteData, bool> wears) =>
        PartiesOf(type).Select(party => (party.Units ?? []).OfType<UnitOverWriteData>().FirstOrDefault(wears)).LastOrDefault(static loadout => loadout != null)?.UniqueID;
}
