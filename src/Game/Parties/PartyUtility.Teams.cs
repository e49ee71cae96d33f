using static VIDA.PartyWindow2;

namespace VIDA;

// Which teams may set out, and leaders for those that have none.
public static partial class PartyUtility
{
    /// <summary>Gives a leader to each team that could be filled and is empty.</summary>
    public static bool SetUnitIfEmptyParty(QuestParam? quest, List<PartyEditData> teams, List<string>? forced, List<PartySlotData> slots)
    {
        bool changed = false;
        foreach (var team in teams)
        {
            var places = slots.Zip(team.Units);
            if (places.All(static place => place.First.Type == PartySlotType.Free && place.Second == null))
                changed |= AutoSetLeaderUnit(quest, team, forced, Player.Units, slots);
        }
        return changed;
    }

    public static bool AutoSetLeaderUnit(QuestParam? quest, PartyEditData team, List<string>? kyouseiUnitIds, List<UnitData>? units, List<PartySlotData> slots)
    {
        int place = slots.Take(team.Units.Length).ToList().FindIndex(static slot => slot.Type == PartySlotType.Free);
        bool isHeroBusy = IsHeloQuest(quest);
        var leader = units?.Find(unit => !(unit.IsRental && quest is { EnableRentalUnit: false }) && kyouseiUnitIds?.Contains(unit.UnitParam.iname) != true && !(isHeroBusy && unit.UnitParam.IsHero) &&
            !team.Units.Any(member => member?.UnitID == unit.UnitID));
        if (place < 0 || leader == null) return false;
        team.Units[place] = leader;
        return true;
    }

    public static bool PartyUnitsRemoveHelo(PartyEditData team, List<string> kyouseiUnitIds) =>
        Remove(team, unit => kyouseiUnitIds.Contains(unit.UnitParam.iname));

    public static bool PartyUnitsRemoveGuests(PartyEditData team) => Remove(team, static unit => unit.IsRental);

    /// <summary>Leaves only those whom the quest asks for and doesn't bring itself.</summary>
    public static bool KyouseiUnitPartyEdit(QuestParam quest, PartyEditData team)
    {
        var own = quest.units.GetList() ?? [];
        var allowed = quest.EntryCondition?.unit ?? [];
        return Remove(team, unit => own.Contains(unit.UnitID) || !allowed.Contains(unit.UnitID));
    }

    public static bool IsTeamLegal(PlayerPartyTypes type, QuestParam? quest, PartyEditData team) => IsTeamLegal(type.ToEditPartyType(), quest, team);

    public static bool IsTeamLegal(EditPartyTypes type, QuestParam? quest, PartyEditData team)
    {
        var units = team.Units;
        if (quest?.questParty is { } party)
        {
            if (party.type_1 == PartySlotType.Free && units.FirstOrDefault() == null) return false;
            if (party.GetMainSubSlots().Zip(units).All(static place => place.First.Type == PartySlotType.Free && place.Second == null)) return false;
        }
        else if (units.FirstOrDefault() == null)
        {
            return false;
        }
        var members = units.OfType<UnitData>().ToList();
        return members.Distinct().Count() == members.Count && !(type == EditPartyTypes.Normal && members.Exists(static unit => unit.UnitParam.IsHero));
    }

    /// <summary>Puts the stored party in the place of teams that can't set out. False when there were any.</summary>
    public static bool ResetToDefaultTeamIfNeeded(PlayerPartyTypes type, QuestParam? quest, List<PartyEditData> teams)
    {
        var wrong = teams.FindAll(team => !IsTeamLegal(type, quest, team));
        if (wrong.Count == 0) return true;
        var stored = Player.FindPartyOfType(type).ToUnits();
        foreach (var team in wrong) team.SetUnits(stored);
        return false;
    }

    private static bool Remove(PartyEditData team, Predicate<UnitData> isWrong)
    {
        bool changed = false;
        for (int i = 0; i < team.Units.Length; i++)
        {
            if (team.Units[i] is not { } unit || !isWrong(unit)) continue;
            team.Units[i] = null;
            changed = true;
        }
        return changed;
    }
}
