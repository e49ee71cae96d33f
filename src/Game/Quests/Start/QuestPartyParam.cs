/*
 * Describes the party places of a quest: four main, two sub and one for support, each with a type.
 * Deserialize fills the fields from JSON, and the Get methods pair types with units on each call,
 * so changing a returned array doesn't alter the quest.
 */
namespace VIDA;

/// <summary>
/// The values arrive as plain numbers and are cast, so they must keep matching the data.
/// </summary>
public enum PartySlotType
{
    Free = 0,
    Locked = 1,
    Forced = 2,
    /// <summary>
    /// GetOwnUnits looks these units up among the player's own.
    /// </summary>
    ForcedHero = 3,
    Npc = 4,
    NpcHero = 5,
}

public struct PartySlotTypeUnitPair(PartySlotType type, string? unit)
{
    public PartySlotType Type = type;
    public string? Unit = unit;
}

/// <summary>Which places of a party a quest leaves free, locks or fills itself.</summary>
public sealed class QuestPartyParam
{
    public string iname;
    public PartySlotType type_1;
    public PartySlotType type_2;
    public PartySlotType type_3;
    public PartySlotType type_4;
    public PartySlotType support_type;
    public PartySlotType subtype_1;
    public PartySlotType subtype_2;
    public string unit_1;
    public string unit_2;
    public string unit_3;
    public string unit_4;
    public string subunit_1;
    public string subunit_2;
    public int l_npc_rare;

    /// <summary>The player has no place to fill.</summary>
    public bool IsFixed => Array.TrueForAll(GetMainSubSlots(), static slot => slot.Type != PartySlotType.Free);

    public bool Deserialize(JSON_QuestPartyParam json)
    {
        iname = json.iname;
        (type_1, type_2) = ((PartySlotType)json.type_1, (PartySlotType)json.type_2);
        (type_3, type_4) = ((PartySlotType)json.type_3, (PartySlotType)json.type_4);
        // The casts don't check the range; an unknown number stays as it is and counts as not
        // Free.
        support_type = (PartySlotType)json.support_type;
        (subtype_1, subtype_2) = ((PartySlotType)json.subtype_1, (PartySlotType)json.subtype_2);
        unit_1 = json.unit_1;
        unit_2 = json.unit_2;
        unit_3 = json.unit_3;
        unit_4 = json.unit_4;
        (subunit_1, subunit_2) = (json.subunit_1, json.subunit_2);
        l_npc_rare = json.l_npc_rare;
        return true;
    }

    public PartySlotTypeUnitPair[] GetMainSlots() =>
        [new(type_1, unit_1), new(type_2, unit_2), new(type_3, unit_3), new(type_4, unit_4)];

    public PartySlotTypeUnitPair[] GetSubSlots() => [new(subtype_1, subunit_1), new(subtype_2, subunit_2)];

    /// <summary>
    /// The four main places come first, then the two sub places.
    /// </summary>
    public PartySlotTypeUnitPair[] GetMainSubSlots() => [.. GetMainSlots(), .. GetSubSlots()];

    /// <summary>
    /// The support place has a type but no unit name.
    /// </summary>
    public PartySlotTypeUnitPair[] GetSupportSlots() => [new(support_type, null)];

    /// <summary>
    /// Only the first main place can hold the leader; for other types the result is null, even if
    /// unit_1 is set.
    /// </summary>
    public string? GetNpcLeaderUnitIname() => type_1 is PartySlotType.Npc or PartySlotType.NpcHero ? unit_1 : null;
}
