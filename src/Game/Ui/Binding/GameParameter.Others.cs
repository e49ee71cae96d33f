using static VIDA.ParameterTypes;

namespace VIDA;

// Other players, and the player's parties.
public partial class GameParameter
{
    private static void AddOthers(ValueTable t)
    {
        Support(SUPPORTER_NAME, static (p, other) => p.SetTextValue(other.PlayerName));
        Support(SUPPORTER_LEVEL, static (p, other) => p.SetTextValue(other.PlayerLevel));
        Support(SUPPORTER_UNITLEVEL, static (p, other) => p.SetTextValue(other.UnitLevel));
        Support(SUPPORTER_COST, static (p, other) => p.SetTextValue(other.Cost));
        Support(SUPPORTER_RARITY, static (p, other) => p.SetState("rare", other.UnitRarity));
        Support(SUPPORTER_ELEMENT, static (p, other) => p.SetAnimatorInt("element", (int)other.UnitElement));
        Support(SUPPORTER_ICON, static (p, other) => p.LoadIconOrReset(
            other.Unit is { } unit ? AssetPath.UnitSkinIconSmall(unit.UnitParam, unit.GetSelectedSkin(), other.JobID) : null));
        t.When(SUPPORTER_ISFRIEND, static p => p.GetSupportData()?.IsFriend == true);

        t.Add(FRIEND_FRIENDCODE, static p => p.Bound<FriendData>(), static (p, friend) => p.SetTextValue(friend.FUID));

        Party(PARTY_LEADERSKILLNAME, static (p, party) => p.SetTextValue(LeaderSkillOf(party)?.name));
        Party(PARTY_LEADERSKILLDESC, static (p, party) => p.SetTextValue(LeaderSkillOf(party)?.expr));
        Party(PARTY_TOTALATK, static (p, party) => p.SetTextValue(p.AttackOf(party)));

        void Support(ParameterTypes type, Action<GameParameter, SupportData> show) => t.Add(type, static p => p.GetSupportData(), show);
        void Party(ParameterTypes type, Action<GameParameter, PartyData> show) => t.Add(type, static p => p.Bound<PartyData>(), show);
    }

    private static SkillParam? LeaderSkillOf(PartyData party) =>
        Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(party.LeaderIndex)) is { } leader
            ? UnitOverWriteUtility.Apply(leader, GlobalVars.OverWritePartyType, true)?.CurrentLeaderSkill?.SkillParam
            : null;

    /// <summary>Attack and magic of all members; for a quest, of those whom it brings and of the lent unit too.</summary>
    private int AttackOf(PartyData party)
    {
        int sum = Enumerable.Range(0, party.MAX_UNIT).Sum(i => AttackOf(Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(i)), party.PartyType));
        if ((PartyAttackTypes)InstanceType != PartyAttackTypes.Quest) return sum;
        foreach (string unit in GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID)?.units.GetList() ?? [])
            sum += AttackOf(Player.FindUnitDataByUnitID(unit), party.PartyType);
        if (GlobalVars.SelectedSupport.Get() is { } lent && Player.Supports.Find(support => support.FUID == lent.FUID)?.Unit is { } guest)
            sum += guest.Status.param.atk + guest.Status.param.mag;
        return sum;
    }

    // Units may have another job in some kinds of party.
    private static int AttackOf(UnitData? unit, PlayerPartyTypes type)
    {
        if (unit is null) return 0;
        int before = unit.JobIndex;
        if (unit.GetJobFor(type) is { } job && job != unit.CurrentJob) unit.SetJob(job);
        int attack = unit.Status.param.atk + unit.Status.param.mag;
        if (unit.JobIndex != before) unit.SetJobIndex(before);
        return attack;
    }
}
