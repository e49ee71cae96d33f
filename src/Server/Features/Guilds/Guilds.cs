/*
 * Holds what the other guild code builds on: who belongs where, who leads, and how guilds and
 * members are turned into answers. Of only reads and gives null to outsiders, while Own refuses
 * them, catches the guild up on what its neighbours did and returns it for changing. View gives
 * the short form of a guild and Whole the full one, which Changed wraps together with the caller's
 * membership and money. Notices such as WasLetIn and WasMadeMaster are flags on the player that
 * are cleared once told.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Guilds: who is in which, and how they look to members and to others.</summary>
internal static partial class Guilds
{
    private const int Master = (int)GuildMemberData.eRole.MASTAER, Deputy = (int)GuildMemberData.eRole.SUB_MASTAER, Member = (int)GuildMemberData.eRole.MEMBER;

    private static JSON_MasterParam World => Tables.World.Master;
    private static JSON_FixParam Rules => World.Fix[0];

    /// <summary>The guild that a player is in, for reading; null for somebody who is in none or has only applied.</summary>
    public static Guild? Of(Call call, PlayerState player) =>
        player.Membership.Now is { joined_at: > 0 } place ? call.Commons.Guilds.Find(place.gid) : null;

    /// <summary>
    /// Follows the order of Members, to which Admit adds at the end, so whoever came first is
    /// first. It is worked out while being read, so Members must not change during a loop over it.
    /// </summary>
    public static IEnumerable<PlayerState> MembersOf(Call call, Guild guild) => guild.Members.Select(id => call.As(id).Player);

    /// <summary>The caller's guild, brought up to now and ready to be changed.</summary>
    public static Guild Own(Call call)
    {
        // Of finds the guild for reading or gives null, which becomes the error for having no
        // guild. The same id then fetches it for changing.
        var guild = call.Commons.Guilds.Change(Call.Need(Of(call, call.Player), EErrCode.Guild_NotJoined).Id)!;
        // This may admit applicants, let a neighbour in and replace the master, so roles and
        // counts read before Own can be out of date.
        CatchUp(call, guild);
        Chat.HearGuild(call);
        return guild;
    }

    public static bool Leads(PlayerState player) => RoleOf(player) is Master or Deputy;

    /// <summary>A player's guild as it is shown beside them, or null.</summary>
    public static JSON_ViewGuild? ViewOf(Call call, PlayerState player) => Of(call, player) is { } guild ? View<JSON_ViewGuild>(call, guild) : null;

    /// <summary>
    /// T may be a richer type, whose further fields are left to the caller. The guild must have a
    /// master, since MasterOf throws without one.
    /// </summary>
    public static T View<T>(Call call, Guild guild) where T : JSON_ViewGuild, new() => new()
    {
        id = (int)guild.Id, name = guild.Name, award_id = guild.Emblem, level = LevelOf(guild), count = guild.Members.Count,
        max_count = EffectOf(guild).member_count, guild_master = MasterOf(call, guild).Data.Now.name, created_at = guild.CreatedAt,
    };

    /// <summary>
    /// Serves members and applicants alike. Admit and Withdraw keep the two times apart: a member
    /// has applied_at 0, an applicant joined_at 0.
    /// </summary>
    public static T Describe<T>(Call call, PlayerState player) where T : JSON_GuildMember, new()
    {
        var (data, place) = (player.Data.Now, player.Membership.Now);
        return new T
        {
            gid = place.gid, uid = data.fuid, role_id = place.role_id, name = data.name, lv = data.lv, award_id = data.selected_award ?? "",
            units = LeaderOf(player), applied_at = place.applied_at, joined_at = place.joined_at, leave_at = place.leaved_at,
            lastlogin = SeenAt(call, player),
        };
    }

    /// <summary>
    /// Takes the first unit of the "norm" party whose rental is 0, passing over ids that match no
    /// unit. Without such a party or unit it is the first of all units, and a player without any
    /// makes First throw.
    /// </summary>
    public static Json_Unit LeaderOf(PlayerState player) =>
        (player.Parties.Find("norm")?.units ?? []).Select(id => player.Units.Find(id)).FirstOrDefault(static unit => unit is { rental: 0 }) ?? player.Units.All.First();

    [Answers("guild")]
    public static object Look(Call call)
    {
        var player = call.Player;
        // This may turn an application into a membership, so it has to run before Of is asked
        // below.
        HearOfGate(call);
        if (Of(call, player) is null) return new FlowNode_ReqGuild.Json_ResGuild { player_guild = player.Membership.Now };
        var guild = Own(call);
        // Own may just have set this flag, so it is read after that call and before it is cleared.
        // The player is told once.
        bool wasMadeMaster = player.InGuild.Now.WasMadeMaster;
        player.InGuild.Change().WasMadeMaster = false;
        return new FlowNode_ReqGuild.Json_ResGuild
        {
            guild = Whole(call, guild), player_guild = player.Membership.Now, applied_member = ApplicantsOf(call, guild),
            attend_status = (int)AttendanceOf(call), joined_guild = Welcome(call, guild), is_guild_master_delegated = wasMadeMaster ? 1 : 0,
            training_status = GuildTraining.NeedsCare(call) ? 1 : 0, appears_guildraid_period_id = GuildRaids.PeriodAt(call.Now)?.id ?? 0,
            gvg_group_id = GuildWars.EntryOf(call, guild),
        };
    }

    /// <summary>
    /// Only reads, without catching up, so the guild appears as it stood when somebody last brought
    /// it up to now.
    /// </summary>
    [Answers("guild/info/get")]
    public static object LookAt(Call call) =>
        new { guild_recommend = Whole(call, Call.Need(call.Commons.Guilds.Find(call.Number("gid")), EErrCode.Guild_NotFound)) };

    /// <summary>Adds the guild's marks to what the town shows.</summary>
    public static void TellAtHome(Call call, JSON_HomeApiResponse home)
    {
        // Both marks are cleared before the early return below, so a player without a guild shows
        // neither.
        var status = home.player!;
        (status.applied_member_num, status.guild_role_reward_status) = (0, 0);
        HearOfGate(call);
        if (Of(call, call.Player) is null) return;
        var guild = Own(call);
        status.guild_waits = AttendanceOf(call) == GuildManager.GuildAttendStatus.UNATTENDED ? 1 : 0;
        status.applied_member_num = Leads(call.Player) ? guild.Applicants.Count : 0;
        // The mark stays for master and deputies until ThankedDay is today, and comes back the
        // next day.
        status.guild_role_reward_status = Leads(call.Player) && call.Player.InGuild.Now.ThankedDay != call.Today ? 1 : 0;
        GuildWars.CatchUpWithDays(call);
        status.gvg_reward = call.Player.AtWar.Now.Rewards.Count > 0 ? 1 : 0;
        (home.gvg_rate, home.gvg_league_disp) = (guild.Rate, guild.GoesToWar ? 1 : 0);
        // Welcome clears its flag, so the name appears either here or in Look, whichever is asked
        // first.
        home.joined_guild = Welcome(call, guild);
        // Only read here. Look clears it, so the home screen goes on showing it until the guild
        // itself is opened.
        home.is_guild_master_delegated = call.Player.InGuild.Now.WasMadeMaster ? 1 : 0;
    }

    /// <summary>The guild at whose gate the player waits may have answered.</summary>
    private static void HearOfGate(Call call)
    {
        // A gid without joined_at is an open application. If the guild's master is a neighbour,
        // catching up admits the player once ThinkingTime has passed: whoever applied at 1000 gets
        // in from 1020 on, if there is room.
        if (call.Player.Membership.Now is { gid: > 0, joined_at: 0 } asking) CatchUp(call, call.Commons.Guilds.Change(asking.gid)!);
    }

    /// <summary>The guild's name, once after its master has let the player in.</summary>
    private static string? Welcome(Call call, Guild guild)
    {
        // The flag is cleared before the name is returned, so a second call gives null. Players
        // who joined an open guild directly never had it set by that, as only LetIn does so.
        if (!call.Player.InGuild.Now.WasLetIn) return null;
        call.Player.InGuild.Change().WasLetIn = false;
        return guild.Name;
    }

    /// <summary>Others read when a player was last here. To a minute is enough, since each change is written to the disk.</summary>
    public static void NoteVisit(Call call, PlayerState player)
    {
        // A negative difference means that the stored time lies ahead of the clock. It is written
        // anew then, or it would stand until the clock had caught up.
        if (call.Now - player.InGuild.Now.SeenAt is < 0 or >= 60) player.InGuild.Change().SeenAt = call.Now;
    }

    /// <summary>
    /// Gives 0 to anyone who hasn't joined, whatever role_id says.
    /// </summary>
    private static int RoleOf(PlayerState player) => player.Membership.Now is { joined_at: > 0 } place ? place.role_id : 0;

    /// <summary>
    /// Relies on there being a master at all times: Leave and Appoint name the new one in the same
    /// request in which the old one goes.
    /// </summary>
    private static PlayerState MasterOf(Call call, Guild guild) => MembersOf(call, guild).First(static member => RoleOf(member) == Master);

    /// <summary>The board and what the caller gave are for members only.</summary>
    private static JSON_Guild Whole(Call call, Guild guild)
    {
        // Applicants aren't in Members, so they get an empty board and no unread mark, like any
        // outsider.
        bool isOwn = guild.Members.Contains(call.Player.Id);
        var effect = EffectOf(guild);
        return new JSON_Guild
        {
            id = guild.Id, created_uid = call.As(guild.Founder).Player.Data.Now.fuid, name = guild.Name, award_id = guild.Emblem,
            board = isOwn ? guild.Board : "", board_unread = isOwn && call.Player.InGuild.Now.BoardRead != guild.BoardVersion ? 1 : 0,
            count = guild.Members.Count, max_count = effect.member_count, submaster_count = effect.sub_master,
            guild_subscription_condition = new()
            {
                lower_level = guild.LowerLevel, is_auto_approval = guild.IsOpen ? 1 : 0, recruit_comment = guild.Comment, policy = guild.Policy,
            },
            guild_member = [.. MembersOf(call, guild).Select(member => Describe<JSON_GuildMember>(call, member))],
            have_awards = [.. guild.Awards], facilities = Buildings(call, guild), created_at = guild.CreatedAt,
            gvg_join_status = (int)(guild.GoesToWar ? GuildManager.GvGEntry.JOIN : GuildManager.GvGEntry.CANCEL), gvg_rate = guild.Rate,
        };
    }

    /// <summary>
    /// Plain members get an empty list, not null.
    /// </summary>
    private static JSON_GuildMember[] ApplicantsOf(Call call, Guild guild) =>
        Leads(call.Player) ? [.. guild.Applicants.Select(id => Describe<JSON_GuildMember>(call, call.As(id).Player))] : [];

    /// <summary>How things stand after a change. Each request's reader takes the members that it knows.</summary>
    private static Standing Changed(Call call, Guild guild)
    {
        // Money and membership are read here, so this has to be called after all changes and
        // payments, or the answer would show the old state.
        var data = call.Player.Data.Now;
        return new Standing
        {
            guild = Whole(call, guild), player_guild = call.Player.Membership.Now, applied_member = ApplicantsOf(call, guild),
            currencies = new() { gold = data.gold, coin = data.coin, arenacoin = data.arenacoin, multicoin = data.multicoin, kakeracoin = data.kakeracoin },
        };
    }

    /// <summary>
    /// Fields left unset stay null. Apply to a closed guild, Leave and Dissolve answer with an
    /// empty one, since the caller then has no guild to show.
    /// </summary>
    private sealed class Standing
    {
        public JSON_Guild? guild;
        public JSON_PlayerGuild? player_guild;
        public JSON_GuildMember[]? applied_member;
        public Json_Currencies? currencies;
    }
}
