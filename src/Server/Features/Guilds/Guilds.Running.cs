/*
 * Founds guilds and carries out what their leaders decide: name, emblem, settings, war entry and
 * roles. Requests from leaders start with Led or Own, which bring the guild up to now before any
 * right is checked, and they end with Changed, which builds the answer. Found and Edit share
 * TakeSettings, NewName and EmblemIn, so both keep the same rules. Texts that players write pass
 * through Words, which checks length and forbidden words.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// Founding a guild, and what its master and the deputies decide.
internal static partial class Guilds
{
    private const int LongestName = 20, LongestComment = 80, LongestBoard = 300;

    /// <summary>
    /// Read on first use and then kept. Rows with an empty word are left out, because every text
    /// contains the empty string and nothing could be written any more.
    /// </summary>
    private static readonly Lazy<string[]> Forbidden = new(static () =>
    [
        .. from row in Tables.ReadText<ChatUtility.JSON_ChatInspectionMaster[]>(ChatUtility.CHAT_INSPECTION_MASTER_PATH) ?? []
           where row.fields is { reflection: 1, ngword.Length: > 0 }
           select row.fields!.ngword!,
    ]);

    [Answers("guild/create")]
    public static object Found(Call call)
    {
        CheckMayEnter(call);
        call.SpendGold(Rules.guild_create_cost, EErrCode.Guild_PayerCoinShort);
        var guild = call.Commons.Guilds.Add(new Guild
        {
            Id = call.Commons.NextId(), Founder = call.Player.Id, CreatedAt = call.Now, Day = call.Today, Name = NewName(call),
        });
        // EmblemIn needs the guild for its Awards, so the emblem is set only once the guild
        // exists. A guild without awards can have only emblems that ask for no condition.
        guild.Emblem = EmblemIn(call, guild);
        // Admit sets BoardRead to 0, so it must run before TakeSettings and the line after it,
        // which mark the founder's own board as read.
        Admit(call, guild, call.Player, Master);
        TakeSettings(call, guild);
        call.Player.InGuild.Change().BoardRead = guild.BoardVersion;
        return Changed(call, guild);
    }

    /// <summary>Clients send all that they know of the guild. Only what differs is paid for, and name and emblem are the master's alone.</summary>
    [Answers("guild/info/update")]
    public static object Edit(Call call)
    {
        var guild = Led(call);
        // The name is compared with all forms of the present one, so a client that sends back a
        // translated name unchanged isn't charged.
        if (call.Has("name") && NameIn(call) is var name && !IsCalled(guild, own => own == name))
        {
            PayAsMaster(Rules.guild_rename_cost);
            // The guild is passed along so that it doesn't clash with itself: a change from "Owls"
            // to "owls" is paid for and goes through.
            guild.Name = NewName(call, guild);
            // Each membership holds its own copy of the guild's name, and so does each
            // application.
            foreach (long id in guild.Members.Concat(guild.Applicants)) call.As(id).Player.Membership.Change().guild_name = guild.Name;
        }
        if (call.Has("award_id") && call.Text("award_id") != guild.Emblem)
        {
            PayAsMaster(Rules.guild_emblem_cost);
            guild.Emblem = EmblemIn(call, guild);
        }
        TakeSettings(call, guild);
        bool goes = call.Has("gvg_join_status") ? call.Number("gvg_join_status") == (int)GuildManager.GvGEntry.JOIN : guild.GoesToWar;
        // Sending the present choice again is fine at any time. Only a change needs GuildWars to
        // allow it.
        Call.Check(goes == guild.GoesToWar || GuildWars.MayChoose(call), EErrCode.GVG_InPreparePeriod);
        guild.GoesToWar = goes;
        return Changed(call, guild);

        // The role is checked before the coins, so a deputy is refused without paying. It is
        // called only for real changes, so deputies may send the whole form with name and emblem
        // as they were.
        void PayAsMaster(int price)
        {
            Call.Check(RoleOf(call.Player) == Master, EErrCode.Guild_NotMaster);
            call.SpendCoin(price, EErrCode.Guild_PayerCoinShort);
        }
    }

    [Answers("guild/board/read")]
    public static void ReadBoard(Call call) => call.Player.InGuild.Change().BoardRead = Own(call).BoardVersion;

    [Answers("guild/appoint/submaster")]
    public static object MakeDeputy(Call call) => Appoint(call, Deputy);

    [Answers("guild/appoint/general")]
    public static object MakeMember(Call call) => Appoint(call, Member);

    [Answers("guild/transfer/master")]
    public static object MakeMaster(Call call) => Appoint(call, Master);

    private static Standing Appoint(Call call, int role)
    {
        var guild = Own(call);
        Call.Check(RoleOf(call.Player) == Master, EErrCode.Guild_NotMaster);
        Mate(call, guild, EErrCode.Guild_NotFoundEntryRequest).Membership.Change().role_id = role;
        // The old master steps down in the same request, so the guild keeps exactly one.
        if (role == Master) call.Player.Membership.Change().role_id = Member;
        // Counted with the new role already in place, so the limit itself is allowed: with a
        // sub_master of 2, the second deputy passes and the third fails.
        Call.Check(MembersOf(call, guild).Count(static member => RoleOf(member) == Deputy) <= EffectOf(guild).sub_master, EErrCode.Guild_SubMasterMax);
        return Changed(call, guild);
    }

    /// <summary>The caller's guild, if the caller is its master or a deputy.</summary>
    private static Guild Led(Call call)
    {
        // Own may hand the guild to a new master while catching up, so the caller's role is read
        // only afterwards.
        var guild = Own(call);
        Call.Check(Leads(call.Player), EErrCode.Guild_NotMaster);
        return guild;
    }

    /// <summary>The other member whom the request names.</summary>
    private static PlayerState Mate(Call call, Guild guild, EErrCode otherwise)
    {
        var mate = Call.Need(call.FindPlayer(call.Text("target_uid")), otherwise);
        // The caller is ruled out because a master who named himself in Appoint would be made
        // Master and then Member, leaving the guild without one.
        Call.Check(mate.Id != call.Player.Id && guild.Members.Contains(mate.Id), otherwise);
        return mate;
    }

    /// <summary>
    /// Whatever the request leaves out stays as it is.
    /// </summary>
    private static void TakeSettings(Call call, Guild guild)
    {
        if (call.Has("board") && Words(call, "board", LongestBoard, hasLines: true) is var board && !Sayings.FormsOf(guild.Board).Contains(board))
        {
            guild.Board = Sayings.ByPlayer(board);
            // The writer has read the new board, and everybody else now lags behind: from version
            // 3 to 4, the writer holds 4 while the others' 3 shows as unread.
            call.Player.InGuild.Change().BoardRead = ++guild.BoardVersion;
        }
        if (call.Has("recruit_comment") && Words(call, "recruit_comment", LongestComment) is var comment && !Sayings.FormsOf(guild.Comment).Contains(comment))
            guild.Comment = Sayings.ByPlayer(comment);
        if (call.Has("is_auto_approval")) guild.IsOpen = call.Number("is_auto_approval") != 0;
        // The limit itself is excluded, so with 100 rows in the table 0 to 100 are accepted.
        if (call.Has("lower_level")) guild.LowerLevel = Below("lower_level", World.PlayerLvTbl.Length + 1);
        if (call.Has("policy")) guild.Policy = Below("policy", World.GuildSearchFilter.First(static f => f.filter_type == (int)eGuildSearchFilterTypes.Policy).cnds.Length);

        // The range is checked before the cast to int, so a number that is too large is refused
        // instead of being cut down to one that fits.
        int Below(string key, int limit) => call.Number(key) is >= 0 and var number && number < limit ? (int)number : throw new GameError(EErrCode.IllegalParam);
    }

    /// <summary>Players tell their guilds apart by name. They may take one that neighbours have.</summary>
    private static string NewName(Call call, Guild? renamed = null)
    {
        string name = Sayings.ByPlayer(NameIn(call));
        // What counts is who founded the guild, not who leads it now. Case makes no difference.
        Call.Check(!call.Commons.Guilds.All.Any(guild => guild != renamed && !Neighbours.Ids.Contains(guild.Founder) && guild.Name.Equals(name, StringComparison.OrdinalIgnoreCase)),
            EErrCode.Guild_InputNgWord);
        return name;
    }

    /// <summary>
    /// Words lets an empty text pass, as a board or comment may be empty, so a name is checked for
    /// that here.
    /// </summary>
    private static string NameIn(Call call) => Words(call, "name", LongestName) is { Length: > 0 } name ? name : throw new GameError(EErrCode.Guild_InputNgWord);

    private static string EmblemIn(Call call, Guild guild)
    {
        string image = call.Text("award_id");
        // The request names the image, but Awards holds inames, so the emblem's row links the two.
        // A cnds_type below 1 needs no award.
        Call.Check(World.GuildEmblem.Any(emblem => emblem.image == image && (emblem.cnds_type < 1 || guild.Awards.Contains(emblem.iname))), EErrCode.IllegalParam);
        return image;
    }

    /// <summary>A text that others will read.</summary>
    private static string Words(Call call, string key, int longest, bool hasLines = false)
    {
        string text = Sayings.In(call, key);
        // A text of exactly the longest length passes. Forbidden words are found inside longer
        // words too, whatever their case.
        Call.Check(text.Length <= longest && Sayings.IsPlain(text, hasLines) && !Forbidden.Value.Any(word => text.Contains(word, StringComparison.OrdinalIgnoreCase)), EErrCode.Guild_InputNgWord);
        return text;
    }
}
