/*
 * Registers what is shown of support units, friends, arena rivals and parties. Local helpers such
 * as Support and Friend fix where a row's data comes from, so that each row only says what to
 * write. A party's attack runs through two AttackOf overloads: one adds up the members, the other
 * reads a single unit and may switch its job for a moment. SpanText names only the largest unit,
 * so 1 day and 5 hours reads as 1 day, and less than a minute as 0 minutes.
 */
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
        Support(SUPPORTER_LEADERSKILLNAME, static (p, other) => p.SetTextIfAny(other.LeaderSkill?.name));
        Support(SUPPORTER_LEADERSKILLDESC, static (p, other) => p.SetTextIfAny(other.LeaderSkill?.expr));
        Lent(SUPPORTER_HP, static status => status.hp);
        Lent(SUPPORTER_ATK, static status => status.atk);
        Lent(SUPPORTER_MAGIC, static status => status.mag);
        // The lender's own level also caps the unit: a level cap of 85 under a player of level 60
        // shows 60.
        t.Add(SUPPORTER_UNITCAPPEDLEVELMAX, static p => p.GetSupportData()?.Unit, static (p, unit) =>
            p.SetTextValue(Math.Min(unit.GetLevelCap(), p.GetSupportData()!.PlayerLevel)));
        t.When(SUPPORTER_ISFRIEND, static p => p.GetSupportData()?.IsFriend == true);

        Friend(FRIEND_FRIENDCODE, static (p, friend) => p.SetTextValue(friend.FUID));
        Friend(FRIEND_NAME, static (p, friend) => p.SetTextValue(friend.PlayerName));
        Friend(FRIEND_LEVEL, static (p, friend) => p.SetTextValue(friend.PlayerLevel));
        // The stored Unix time is converted before Ago subtracts it from the server's time. 90
        // minutes reads as 1 hour; less than a minute, or a time still ahead, reads as "now".
        Friend(FRIEND_LASTLOGIN, static (p, friend) => p.SetTextValue(Ago(GameUtility.UnixtimeToLocalTime(friend.LastLogin))));
        t.Number(FIRST_FRIEND_COUNT, static _ => Player.FirstFriendCount);
        t.Number(FIRST_FRIEND_MAX, static _ => GameManager.Instance.MasterParam.FixParam.FirstFriendMax);
        // Index 1 asks for the opposite of the others. It also holds when no friend is bound,
        // since a missing friend counts as not a favourite.
        t.When(FRIEND_ISFAVORITE, static p => p.Index != 1 == (p.Bound<FriendData>()?.IsFavorite == true));

        Rival(ARENAPLAYER_NAME, static (p, rival) => p.SetTextValue(rival.PlayerName));
        Rival(ARENAPLAYER_LEVEL, static (p, rival) => p.SetTextValue(rival.PlayerLevel));
        Rival(ARENAPLAYER_TOTALATK, static (p, rival) => p.SetTextValue(rival.TotalAtk));
        t.Place(ARENAPLAYER_RANK, static p => p.GetArenaPlayer()?.ArenaRank ?? 0);
        t.Text(ARENAPLAYER_LEADERSKILLNAME, static p => p.GetArenaPlayer()?.Unit[0]?.CurrentLeaderSkill?.Name);
        t.Text(ARENAPLAYER_LEADERSKILLDESC, static p => p.GetArenaPlayer()?.Unit[0]?.CurrentLeaderSkill?.SkillParam.expr);

        t.Text(PARTY_LEADERSKILLNAME, static p => GetLeaderSkill(p.Bound<PartyData>())?.name);
        t.Text(PARTY_LEADERSKILLDESC, static p => GetLeaderSkill(p.Bound<PartyData>())?.expr);
        Party(PARTY_TOTALATK, static (p, party) => p.SetTextValue(p.AttackOf(party)));

        void Support(ParameterTypes type, Action<GameParameter, SupportData> show) => t.Add(type, static p => p.GetSupportData(), show);
        // These figures come from the unit definition's ini_status, not from the lent unit's
        // current Status, which AttackOf uses.
        void Lent(ParameterTypes type, Func<StatusParam, long> value) =>
            t.Add(type, static p => p.GetSupportData()?.UnitParam, (p, unit) => p.SetTextValue(value(unit.ini_status.param)));
        void Friend(ParameterTypes type, Action<GameParameter, FriendData> show) => t.Add(type, static p => p.Bound<FriendData>(), show);
        void Rival(ParameterTypes type, Action<GameParameter, ArenaPlayer> show) => t.Add(type, static p => p.GetArenaPlayer(), show);
        void Party(ParameterTypes type, Action<GameParameter, PartyData> show) => t.Add(type, static p => p.Bound<PartyData>(), show);
    }

    /// <summary>A span of time in its largest unit, worded by the texts of that stem.</summary>
    internal static string SpanText(string stem, TimeSpan span) =>
        span.Days >= 1 ? LocalizedText.Get(stem + "DAY", span.Days)
        : span.Hours >= 1 ? LocalizedText.Get(stem + "HOUR", span.Hours)
        : LocalizedText.Get(stem + "MINUTE", span.Minutes);

    /// <summary>When somebody was last here.</summary>
    internal static string Ago(DateTime then) => TimeManager.ServerTime - then is { TotalMinutes: >= 1 } span ? SpanText("sys.LASTLOGIN_", span) : LocalizedText.Get("sys.CHAT_POSTAT_NOW");

    /// <summary>
    /// The leader is looked up by unique ID among the player's units. If MayLeadWithCard is false,
    /// its own LeaderSkill is used; otherwise the skill comes from the unit that
    /// UnitOverWriteUtility.Apply returns for the current party type. No party, no such unit or no
    /// skill gives null.
    /// </summary>
    private static SkillParam? GetLeaderSkill(PartyData? party) =>
        party is null || Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(party.LeaderIndex)) is not { } leader ? null
            : !UnitOverWriteUtility.MayLeadWithCard(leader.UniqueID, GlobalVars.OverWritePartyType) ? leader.LeaderSkill?.SkillParam
            : UnitOverWriteUtility.Apply(leader, GlobalVars.OverWritePartyType, true)?.CurrentLeaderSkill?.SkillParam;

    /// <summary>Attack and magic of all members; for a quest, of those whom it brings and of the lent unit too.</summary>
    private int AttackOf(PartyData party)
    {
        // All places up to MAX_UNIT are visited; one for which no unit is found adds 0.
        int sum = Enumerable.Range(0, party.MAX_UNIT).Sum(i => AttackOf(Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(i)), party.PartyType));
        // InstanceType is read as PartyAttackTypes here, and any kind but Quest ends with the
        // members alone.
        if ((PartyAttackTypes)InstanceType != PartyAttackTypes.Quest) return sum;
        // The quest names units by unit ID, and they count only if the player has them. An unknown
        // quest gives an empty list.
        foreach (string unit in GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID)?.units.GetList() ?? [])
            sum += AttackOf(Player.FindUnitDataByUnitID(unit), party.PartyType);
        // The chosen support is matched by FUID against the player's current list, and the unit is
        // read from there. If the list no longer holds it, nothing is added. No job is switched
        // for the guest.
        if (GlobalVars.SelectedSupport.Get() is { } lent && Player.Supports.Find(support => support.FUID == lent.FUID)?.Unit is { } guest)
            sum += guest.Status.param.atk + guest.Status.param.mag;
        return sum;
    }

    // Units may have another job in some kinds of party.
    private static int AttackOf(UnitData? unit, PlayerPartyTypes type)
    {
        if (unit is null) return 0;
        // Status is read under the job this party type calls for, so the job is remembered first.
        // A unit on job 0 whose party job is 2 is switched to 2, read, and set back to 0.
        int before = unit.JobIndex;
        if (unit.GetJobFor(type) is { } job && job != unit.CurrentJob) unit.SetJob(job);
        int attack = unit.Status.param.atk + unit.Status.param.mag;
        // Without this step, merely showing a total would leave the player's unit in another job.
        if (unit.JobIndex != before) unit.SetJobIndex(before);
        return attack;
    }
}
