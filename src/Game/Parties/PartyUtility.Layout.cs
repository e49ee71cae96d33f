namespace VIDA;

// The places that a quest gives a party.
public static partial class PartyUtility
{
    public static void CreatePartySlotData(QuestParam? quest, out List<PartySlotData> mains, out List<PartySlotData> subs, out PartySlotData? support)
    {
        if (quest?.questParty is { } party)
        {
            mains = [.. party.GetMainSlots().Select(static (slot, i) => new PartySlotData(slot.Type, slot.Unit, (PartySlotIndex)i))];
            subs = [.. party.GetSubSlots().Select(static (slot, i) => new PartySlotData(slot.Type, slot.Unit, PartySlotIndex.Sub1 + i))];
            support = new PartySlotData(party.support_type, null, PartySlotIndex.Support);
            return;
        }
        string? hero = quest?.units.GetList()?.FirstOrDefault();
        if (quest?.GetPartyCondType() == PartyCondType.Forced && quest.GetQuestCondParam()?.unit is { Length: > 0 } bound)
        {
            CreateFixedSlots(bound, hero, out mains, out subs);
            support = Free(PartySlotIndex.Support);
            return;
        }
        var type = quest?.type;
        mains = type switch
        {
            QuestTypes.Tower or QuestTypes.VersusFree => FreeMains(5),
            QuestTypes.Arena => [.. FreeMains(3), Locked(PartySlotIndex.Main4)],
            QuestTypes.Ordeal => FreeMains(4),
            _ => [.. FreeMains(3), HeroOrFree(hero)],
        };
        subs = type switch
        {
            QuestTypes.Ordeal or QuestTypes.VersusFree => [],
            QuestTypes.Arena => [Locked(PartySlotIndex.Sub1), Locked(PartySlotIndex.Sub2)],
            _ => [Free(PartySlotIndex.Sub1), Free(PartySlotIndex.Sub2)],
        };
        support = type switch
        {
            QuestTypes.VersusFree => null,
            QuestTypes.Arena => Locked(PartySlotIndex.Support),
            _ => Free(PartySlotIndex.Support),
        };
    }

    /// <summary>A party that the quest names whole. The fourth of its units is the hero's double and drops out.</summary>
    internal static void CreateFixedSlots(string[] bound, string? hero, out List<PartySlotData> mains, out List<PartySlotData> subs)
    {
        if (bound.Length == 1)
        {
            mains =
            [
                new(bound[0] == hero ? PartySlotType.ForcedHero : PartySlotType.Forced, bound[0], PartySlotIndex.Main1),
                Locked(PartySlotIndex.Main2), Locked(PartySlotIndex.Main3), Locked(PartySlotIndex.Main4),
            ];
            subs = [Locked(PartySlotIndex.Sub1), Locked(PartySlotIndex.Sub2)];
            return;
        }
        mains = [Bound(0, PartySlotIndex.Main1), Bound(1, PartySlotIndex.Main2), Bound(2, PartySlotIndex.Main3), new(PartySlotType.ForcedHero, hero, PartySlotIndex.Main4)];
        subs = [Bound(4, PartySlotIndex.Sub1), Bound(5, PartySlotIndex.Sub2)];

        PartySlotData Bound(int i, PartySlotIndex index) => i < bound.Length ? new(PartySlotType.Forced, bound[i], index) : Locked(index);
    }

    internal static PartySlotData Free(PartySlotIndex index) => new(PartySlotType.Free, null, index);

    internal static PartySlotData Locked(PartySlotIndex index, bool isSettable = false) => new(PartySlotType.Locked, null, index, isSettable);

    internal static PartySlotData HeroOrFree(string? hero) =>
        string.IsNullOrEmpty(hero) ? Free(PartySlotIndex.Main4) : new(PartySlotType.ForcedHero, hero, PartySlotIndex.Main4);

    internal static List<PartySlotData> FreeMains(int count) => [.. Enumerable.Range(0, count).Select(static i => Free((PartySlotIndex)i))];

    /// <summary>Puts a party that was formed elsewhere into a quest's places. The heroes of the quest join its guests.</summary>
    public static void MergePartySlotWithPartyUnits(QuestParam quest, List<PartySlotData> slots, UnitData?[] units, List<UnitData> guests, bool isOwnUnits)
    {
        var from = units.ToArray();
        var bound = slots.Where(static slot => slot.IsForced).Select(static slot => slot.UnitName).ToHashSet();
        var party = new PartyData(QuestParam.QuestToPartyIndex(quest.type));
        int next = 0;
        for (int i = 0; i < Math.Min(slots.Count, units.Length); i++)
        {
            var slot = slots[i];
            units[i] = slot.Type switch
            {
                PartySlotType.Forced => Find(slot.UnitName),
                PartySlotType.ForcedHero or PartySlotType.Locked or PartySlotType.Npc or PartySlotType.NpcHero => null,
                _ => TakeNext(i < party.MAX_MAINMEMBER ? party.MAX_MAINMEMBER : party.MAX_UNIT),
            };
            if (slot.Type == PartySlotType.ForcedHero && Find(slot.UnitName) is { } hero) guests.Add(hero);
        }

        UnitData? Find(string? iname) => isOwnUnits ? Player.FindUnitDataByUnitID(iname) : Array.Find(from, unit => unit?.UnitID == iname);

        UnitData? TakeNext(int end)
        {
            while (next < Math.Min(end, from.Length))
                if (from[next++] is { } unit && !bound.Contains(unit.UnitID)) return unit;
            return null;
        }
    }
}
