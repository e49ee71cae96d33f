/*
 * Builds the entries of the unit list and, for party editing, marks who is placed where and who
 * may be chosen. CreateUnitList wraps the units handed over, or else the player's own, and
 * MarkParty then changes that same list in place. MarkMembers has to run before the loop in
 * MarkParty, which reads the slot numbers it sets.
 */
namespace VIDA;

// Who is in the list, and who of them may be chosen for the party.
public partial class UnitListRootWindow
{
    private void CreateUnitList()
    {
        // The ListData is reused, so the current tab and the selected unit outlast a rebuild; only
        // the entries are replaced.
        if (!m_Dict.TryGetValue(UNITLIST_KEY, out var list)) m_Dict[UNITLIST_KEY] = list = new ListData();
        var units = GetData<UnitData[]>(UnitListWindow.DATA_UNITS) ?? GameManager.Instance.Player.Units?.ToArray() ?? [];
        list.data = [.. units.Select(static unit => new UnitListWindow.Data(UnitOverWriteUtility.Apply(unit, GlobalVars.OverWritePartyType)!))];
        if (m_EditType is UnitListWindow.EditType.PARTY or UnitListWindow.EditType.PARTY_TOWER or UnitListWindow.EditType.PARTY_VERSUS) MarkParty(list.data);
        // Comes last, so that an empty entry put in by MarkParty gets its mask as well; ShowList
        // drops entries whose mask shares no bit with the tab.
        foreach (var entry in list.data) entry.RefreshTabMask();
    }

    private void MarkParty(List<UnitListWindow.Data> entries)
    {
        int slot = GetData(UnitListWindow.DATA_SELECTSLOT, -1);
        var teams = GetData<PartyEditData[]>(UnitListWindow.DATA_PARTY);
        int index = GetData(UnitListWindow.DATA_PARTY_INDEX, -1);
        // Data not handed over reads as null or -1 and leaves the entries unmarked.
        if (teams?.ElementAtOrDefault(index) is not { } team || slot < 0 || slot >= team.PartyData.MAX_UNIT) return;
        var quest = GetData<QuestParam>(UnitListWindow.DATA_QUEST);
        MarkMembers(entries, team, slot);
        // The empty entry is offered only for an occupied slot, and for slot 0 only with
        // DATA_HEROONLY.
        if (team.Units[slot] != null && (slot != 0 || GetData<bool>(UnitListWindow.DATA_HEROONLY)))
        {
            var empty = new UnitListWindow.Data(UnitListWindow.Data.Empty);
            empty.RefreshPartySlotPriority();
            entries.Insert(0, empty);
        }
        var placed = PlacedPeople(team, slot, quest);
        foreach (var entry in entries)
        {
            if (entry.unit is not { } unit) continue;
            bool isMember = entry.partyMainSlot != -1 || entry.partySubSlot != -1;
            // A unit already in the team needn't pass IsUnitAllowed, but must still meet the
            // quest's entry condition.
            entry.interactable = quest == null || ((isMember || quest.IsUnitAllowed(unit)) && quest.IsEntryQuestCondition(unit));
            if (quest?.type == QuestTypes.Ordeal)
            {
                // Here a unit serves in one team only: while team 1 is edited, a unit found in
                // team 0 gets partyIndex 0 and can't be chosen.
                entry.partyIndex = Array.FindIndex(teams, other => other.IndexOf(unit) >= 0);
                entry.interactable &= entry.partyIndex == -1 || entry.partyIndex == index;
            }
            // Set for another form of somebody placed, not for the placed unit itself.
            entry.sameUnit = !placed.Exists(person => person.Iname == unit.UnitID) && placed.Exists(person => person.Group.IsInGroup(unit.UnitParam.iname));
        }
    }

    private static void MarkMembers(List<UnitListWindow.Data> entries, PartyEditData team, int slot)
    {
        bool isOnlyLeader = team.GetMainMemberCount() <= 1 && team.IsSubSlot(slot) && team.Units[slot] == null;
        for (int i = 0; i < team.PartyData.MAX_UNIT; i++)
        {
            if (team.Units[i] is not { } member || entries.Find(entry => entry.param?.iname == member.UnitID) is not { } found) continue;
            if (isOnlyLeader && i == 0)
            {
                entries.Remove(found); // a party needs somebody in front
                continue;
            }
            if (team.IsSubSlot(i)) found.partySubSlot = team.GetSubSlotNum(member.UniqueID);
            else found.partyMainSlot = team.GetMainSlotNum(member.UniqueID);
            found.partySelect = i == slot;
            found.RefreshPartySlotPriority();
        }
    }

    // Everybody who comes along and has other forms.
    private static List<(string Iname, UnitSameGroupParam Group)> PlacedPeople(PartyEditData team, int slot, QuestParam? quest)
    {
        var forced = quest?.questParty is { } party
            ? party.GetMainSubSlots().Where(static place => place.Type is PartySlotType.Forced or PartySlotType.ForcedHero).Select(static place => place.Unit)
            : quest?.units.GetList() ?? [];
        // The slot being filled is skipped: its member would be replaced, so his other forms need
        // no mark on his account.
        var inames = team.Units.Where((_, i) => i != slot).Select(static unit => unit?.UnitID).Concat(forced).OfType<string>();
        return [.. from iname in inames let found = GameManager.Instance.MasterParam.GetUnitSameGroup(iname) where found != null select (iname, found)];
    }
}
