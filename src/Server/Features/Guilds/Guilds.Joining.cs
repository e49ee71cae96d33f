/*
 * Serves the requests with which a player looks for a guild, applies, joins, leaves, dissolves it
 * or sends somebody away. A player's Membership and the guild's Members and Applicants say the
 * same thing twice and must change together: a gid with joined_at 0 is an application, one with
 * joined_at above 0 a membership. Knock and Withdraw write the first state, Admit and Release the
 * second. The request methods check rights, room and waiting time before they call these four.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// Finding a guild, getting in, and getting out again.
internal static partial class Guilds
{
    private const int LongestList = 30;

    [Answers("guild/recommend")]
    public static object Recommend(Call call) => List(call, guild => HasRoom(guild) && guild.LowerLevel <= call.Player.Data.Now.lv);

    /// <summary>
    /// Conditions that the request leaves out let every guild pass. Unlike Recommend, this looks at
    /// neither room nor the caller's level, so Apply may still refuse a guild found here.
    /// </summary>
    [Answers("guild/search")]
    public static object Search(Call call)
    {
        string name = call.Has("search_name") ? Words(call, "search_name", LongestName) : "";
        return List(call, guild =>
            IsCalled(guild, own => own.Contains(name, StringComparison.OrdinalIgnoreCase)) && Is("search_gid", guild.Id) && Is("is_auto", guild.IsOpen ? 1 : 0) &&
            Is("policy", guild.Policy) && (!call.Has("lower_level") || guild.LowerLevel >= call.Number("lower_level")) &&
            Within("guild_level", LevelOf(guild)) && Within("member_num", guild.Members.Count) &&
            Within("shop_lv", LevelOf(guild, GuildFacilityParam.eFacilityType.GUILD_SHOP)));

        bool Is(string key, long value) => !call.Has(key) || call.Number(key) == value;

        // Both ends are included and either may be missing: from 3 to 5 lets 3, 4 and 5 pass, and
        // from 3 alone has no upper end.
        bool Within(string key, int value) =>
            (!call.Has(key + "_from") || value >= call.Number(key + "_from")) && (!call.Has(key + "_to") || value <= call.Number(key + "_to"));
    }

    [Answers("guild/apply/send")]
    public static object Apply(Call call)
    {
        CheckMayEnter(call);
        var guild = Call.Need(call.Commons.Guilds.Change(call.Number("gid")), EErrCode.Guild_NotFound);
        Call.Check(call.Player.Data.Now.lv >= guild.LowerLevel, EErrCode.Guild_ApplySendLevelShort);
        Call.Check(HasRoom(guild), EErrCode.Guild_MemberMax);
        // An open guild takes the player in at once and the answer shows it. Otherwise only an
        // application is noted, and the answer is an empty Standing.
        if (guild.IsOpen) return Changed(call, Admit(call, guild, call.Player));
        Knock(call, guild, call.Player);
        return new Standing();
    }

    [Answers("guild/apply/auto/join")]
    public static object JoinAny(Call call)
    {
        CheckMayEnter(call);
        // MaxBy gives null when no guild fits, which Need below turns into the error for a missing
        // target.
        var found = call.Commons.Guilds.All.Where(guild => guild.IsOpen && HasRoom(guild) && guild.LowerLevel <= call.Player.Data.Now.lv).MaxBy(static guild => LevelOf(guild));
        return Changed(call, Admit(call, call.Commons.Guilds.Change(Call.Need(found, EErrCode.Guild_AutoJoinTargetMissing).Id)!, call.Player));
    }

    [Answers("guild/apply/accept")]
    public static object Accept(Call call)
    {
        var guild = Led(call);
        var applicant = Call.Need(call.FindPlayer(call.Text("target_uid")), EErrCode.Guild_NotFoundEntryRequest);
        // This comes before the look at Applicants because Admit strikes the name from that list.
        // If two leaders accept the same player, the second hears that he is a member already, not
        // that there was no request.
        Call.Check(!guild.Members.Contains(applicant.Id), EErrCode.Guild_AlredyMember);
        Call.Check(guild.Applicants.Contains(applicant.Id), EErrCode.Guild_NotFoundEntryRequest);
        // The guild may have filled up since the player applied, so room is checked again here.
        Call.Check(HasRoom(guild), EErrCode.Guild_MemberMax);
        return Changed(call, LetIn(call, guild, applicant));
    }

    /// <summary>Those who have gone elsewhere meanwhile are passed over.</summary>
    [Answers("guild/apply/reject")]
    public static object Reject(Call call)
    {
        var guild = Led(call);
        // A missing list counts as empty. The look at Applicants matters because Withdraw clears
        // whatever application the player has now, which may be one to another guild.
        foreach (string uid in call.Read<Rejection>().target_uids ?? [])
            if (call.FindPlayer(uid) is { } applicant && guild.Applicants.Contains(applicant.Id)) Withdraw(call, applicant);
        return Changed(call, guild);
    }

    [Answers("guild/leave")]
    public static object Leave(Call call)
    {
        var guild = Own(call);
        CheckHasNotFought(call, call.Player, EErrCode.Guild_RaidLeaveFaild, EErrCode.Guild_NotLeaveGVGInPeriod);
        if (RoleOf(call.Player) == Master)
        {
            // A master has to name a successor, and Mate accepts only another member. A master who
            // is alone therefore can't leave, only dissolve the guild.
            Call.Check(call.Has("target_uid"), EErrCode.Guild_LeaveFailed);
            Mate(call, guild, EErrCode.Guild_LeaveFailed).Membership.Change().role_id = Master;
        }
        // This time starts the wait that HasWaited measures. Banish doesn't set it.
        Release(call, guild).leaved_at = call.Now;
        return new Standing();
    }

    [Answers("guild/dissolute")]
    public static object Dissolve(Call call)
    {
        var guild = Own(call);
        Call.Check(guild.Members.Count == 1, EErrCode.Guild_LeaveFailed);
        CheckHasNotFought(call, call.Player, EErrCode.Guild_RaidDissolutionFaild, EErrCode.Guild_NotDissoluteGVGInPeriod);
        // Withdraw takes ids out of Applicants, so the loop runs over a copy. The applications
        // must be cleared before the guild goes, since HearOfGate counts on finding the guild that
        // an applicant's gid names.
        foreach (long id in guild.Applicants.ToArray()) Withdraw(call, call.As(id).Player);
        Release(call, guild).leaved_at = call.Now;
        call.Commons.Guilds.Remove(guild.Id);
        return new Standing();
    }

    /// <summary>A deputy sends only plain members away. Who is sent away may join elsewhere at once.</summary>
    [Answers("guild/banish")]
    public static object Banish(Call call)
    {
        var guild = Led(call);
        var member = Mate(call, guild, EErrCode.Guild_NotFoundEntryRequest);
        Call.Check(RoleOf(call.Player) == Master || RoleOf(member) == Member, EErrCode.Guild_NotMaster);
        CheckHasNotFought(call, member, EErrCode.Guild_RaidKickFaild, EErrCode.Guild_NotBanishGVGInPeriod);
        // Release works on the player of the call it is given, so it gets one in the member's
        // name. With the caller's own call the leader would be put out instead.
        Release(call.As(member.Id), guild);
        return Changed(call, guild);
    }

    private static object List(Call call, Func<Guild, bool> fits)
    {
        // Somebody who has only applied may still look around, since Of gives null until joined_at
        // is set.
        Call.Check(Of(call, call.Player) is null, EErrCode.Guild_JoinedAlready);
        var found = call.Commons.Guilds.All.Where(fits).OrderByDescending(static guild => guild.IsOpen).ThenByDescending(static guild => LevelOf(guild));
        return new { guild_recommend = found.Take(LongestList).Select(guild => Whole(call, guild)).ToArray() };
    }

    /// <summary>
    /// The limit comes from EffectOf: with a member_count of 20, a guild of 19 has room and one of
    /// 20 has none.
    /// </summary>
    private static bool HasRoom(Guild guild) => guild.Members.Count < EffectOf(guild).member_count;

    private static void CheckMayEnter(Call call)
    {
        // Only joined_at is asked, so a player with an open application passes and may try another
        // guild. Knock and Admit clear the old application.
        Call.Check(call.Player.Membership.Now.joined_at == 0, EErrCode.Guild_JoinedAlready);
        Call.Check(call.Player.Data.Now.lv >= FlowNode_ReqGuild.LOWEST_LEVEL, EErrCode.Guild_ShortPlayerLv);
        Call.Check(HasWaited(call), EErrCode.Guild_EntryCoolTime);
    }

    /// <summary>Whoever has left a guild can't join the next one at once.</summary>
    private static bool HasWaited(Call call) => call.HasPassed(Rules.guild_entry_cooltime, since: call.Player.Membership.Now.leaved_at);

    /// <summary>A player applies to one guild at a time.</summary>
    private static void Knock(Call call, Guild guild, PlayerState player)
    {
        // This has to come before the new gid is written, because Withdraw finds the old guild
        // through it. Otherwise the id would stay among the old guild's applicants.
        Withdraw(call, player);
        guild.Applicants.Add(player.Id);
        var place = player.Membership.Change();
        (place.gid, place.guild_name, place.applied_at) = ((int)guild.Id, guild.Name, call.Now);
    }

    /// <summary>
    /// For players who aren't members: it sets gid to 0 but leaves joined_at alone, so a member
    /// would be left with a membership that names no guild. Without an application it does no harm,
    /// and Admit relies on that.
    /// </summary>
    private static void Withdraw(Call call, PlayerState player)
    {
        var place = player.Membership.Change();
        call.Commons.Guilds.Change(place.gid)?.Applicants.Remove(player.Id);
        (place.gid, place.guild_name, place.applied_at) = (0, "", 0);
    }

    /// <summary>An applicant, who is welcomed when he next looks.</summary>
    private static Guild LetIn(Call call, Guild guild, PlayerState applicant)
    {
        applicant.InGuild.Change().WasLetIn = true;
        return Admit(call, guild, applicant);
    }

    /// <summary>
    /// Refuses nobody, so those who add to a standing guild check for room first. Found and Settle
    /// pass another role than Member.
    /// </summary>
    private static Guild Admit(Call call, Guild guild, PlayerState player, int role = Member)
    {
        // Withdraw empties gid and guild_name, so it must run before they are filled below.
        Withdraw(call, player);
        guild.Members.Add(player.Id);
        // Versions read in an earlier guild mean nothing here. With 0, the board shows as unread
        // as soon as its version is anything else.
        player.InGuild.Change().BoardRead = 0;
        var place = player.Membership.Change();
        place.gid = (int)guild.Id;
        place.guild_name = guild.Name;
        place.role_id = role;
        place.joined_at = call.Now;
        return guild;
    }

    /// <summary>Who has fought for the guild today stays until tomorrow, so that nobody fights for two.</summary>
    private static void CheckHasNotFought(Call call, PlayerState member, EErrCode inRaid, EErrCode atWar)
    {
        Call.Check(!GuildRaids.HasFought(call, member), inRaid);
        Call.Check(!GuildWars.HasFought(call, member), atWar);
    }

    /// <summary>
    /// Puts the call's own player out and returns the changed membership, so that Leave and
    /// Dissolve can add leaved_at. Finding a new master is up to the caller.
    /// </summary>
    private static JSON_PlayerGuild Release(Call call, Guild guild)
    {
        // These three calls come while the player is still among Members and the membership still
        // names the guild. The lines after them take both away.
        GuildRaids.SendLeft(call);
        GuildWars.SendLeft(call);
        SendFinished(call, guild);
        var player = call.Player;
        guild.Members.Remove(player.Id);
        // A notice of having become master that was not yet shown would otherwise turn up in the
        // next guild.
        player.InGuild.Change().WasMadeMaster = false;
        var place = player.Membership.Change();
        place.gid = 0;
        place.guild_name = "";
        place.role_id = 0;
        place.joined_at = 0;
        return place;
    }

    private sealed class Rejection
    {
        public string[]? target_uids { get; init; }
    }
}
