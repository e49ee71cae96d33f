using Engine;
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// The server has no clock that ticks: what the neighbours did in a guild is made up for whenever somebody looks at it.
internal static partial class Guilds
{
    private const int Hour = 60 * 60, Day = 24 * Hour;
    private const int ThinkingTime = 20, BetweenKnocks = Hour, MostKnocking = 2;
    private const int WinsADay = 4, PointsADay = 30, LongestAbsence = 28;

    private static Row[] Table => Tables.World.Own<Row>("Guilds");

    /// <summary>The neighbours' guilds are as old as the town. Each is founded by the first of its members, and the second is its deputy.</summary>
    [When(Moment.Neighbour)]
    public static void Settle(Call call)
    {
        if (Array.Find(Table, row => row.members.Split(' ')[0] == call.Player.Data.Now.name) is not { } row) return;
        long founded = call.Now - (long)row.days * Day;
        var guild = call.Commons.Guilds.Add(new Guild
        {
            Id = call.Commons.NextId(), Founder = call.Player.Id, CreatedAt = founded, Day = call.Today - 1, Name = row.name, Emblem = row.emblem,
            Board = row.board, Comment = row.comment, LowerLevel = row.lowest, Policy = row.policy, IsOpen = row.open != 0, Rate = row.rate,
        });
        foreach (var building in World.GuildFacility) Build(guild, building, CostsOf((GuildFacilityParam.eFacilityType)building.type).Take(row.level).Sum());
        foreach (var (i, name) in row.members.Split(' ').Index())
        {
            var member = call.Locals.First(player => player.Data.Now.name == name);
            Admit(call, guild, member, i switch { 0 => Master, 1 => Deputy, _ => Member });
            member.Membership.Change().joined_at = founded + (long)i * Day;
        }
    }

    /// <summary>The moment at which a neighbour comes by on a day. Each keeps an hour of their own, the first soon after midnight.</summary>
    public static long VisitOf(long neighbour, long day) => day * Day - TimeManager.UTC2LOCAL + neighbour * 7 % 20 * Hour + (neighbour * 13 + day * 17) % 60 * 60;

    public static long SeenAt(Call call, PlayerState player)
    {
        if (!Neighbours.Has(player)) return player.InGuild.Now.SeenAt;
        long today = VisitOf(player.Id, call.Today);
        return Math.Max(today <= call.Now ? today : VisitOf(player.Id, call.Today - 1), Chat.SpokeAt(call, player)); // whoever writes is there
    }

    /// <summary>Players read the names of the neighbours' guilds in their own language, so that is how they look for one, or send its name back.</summary>
    private static bool IsCalled(Guild guild, Predicate<string> asked) => Sayings.FormsOf(guild.Name).Any(own => asked(own));

    /// <summary>A guild's name for a <see cref="Telling"/>: what a player has called it stays as it is.</summary>
    public static object Told(Guild guild) => Sayings.Has(guild.Name) ? new Telling.Word(guild.Name) : guild.Name;

    private static void CatchUp(Call call, Guild guild)
    {
        if (guild.Day > call.Today + 1) guild.Day = call.Today; // the clock was far ahead; the next day begins as usual
        for (guild.Day = Math.Max(guild.Day, call.Today - LongestAbsence); ; guild.Day++)
        {
            var coming = MembersOf(call, guild).Where(neighbour => Neighbours.Has(neighbour) && !guild.Present.Contains(neighbour.Id) && VisitOf(neighbour.Id, guild.Day) <= call.Now).ToList();
            coming.ForEach(neighbour => ComesBy(guild, neighbour));
            if (guild.Day >= call.Today)
            {
                if (coming.Count > 0) Chat.Announce(call, guild, Telling.Of("sys.TOLD_CAME_TO_BUILD", string.Join(", ", coming.Select(static neighbour => neighbour.Data.Now.name))));
                break;
            }
            guild.PresentYesterday = guild.Present.Count;
            guild.Present = [];
            guild.DeedsYesterday = guild.Deeds;
            guild.Deeds = [];
        }
        ReplaceAbsentMaster(call, guild);
        if (Neighbours.Has(MasterOf(call, guild))) AnswerApplicants(call, guild);
        else AttractNeighbour(call, guild);
    }

    private static void ComesBy(Guild guild, PlayerState neighbour)
    {
        guild.Present.Add(neighbour.Id);
        Count(guild, GuildTrophyConditionTypes.guild_attend, null, 1);
        Count(guild, GuildTrophyConditionTypes.winquest, null, WinsADay);
        Count(guild, GuildTrophyConditionTypes.playcolo, null, 1);
        Count(guild, GuildTrophyConditionTypes.guildraid_attack, null, 1);
        foreach (var building in World.GuildFacility) Build(guild, building, PointsADay / (building.increment > 1 ? 10 : 1));
    }

    /// <summary>A neighbour who is master says yes to everybody, after a moment's thought.</summary>
    private static void AnswerApplicants(Call call, Guild guild)
    {
        foreach (var applicant in guild.Applicants.ConvertAll(id => call.As(id).Player))
            if (HasRoom(guild) && call.Now >= applicant.Membership.Now.applied_at + ThinkingTime) LetIn(call, guild, applicant);
    }

    /// <summary>Neighbours without a guild try those of real players: a pair at first, then one now and then.</summary>
    private static void AttractNeighbour(Call call, Guild guild)
    {
        if (guild.NextKnockAt - call.Now is > 0 and <= BetweenKnocks) return;
        int coming = Math.Min(guild.NextKnockAt == 0 ? MostKnocking : 1, MostKnocking - guild.Applicants.Count);
        guild.NextKnockAt = call.Now + BetweenKnocks;
        var free = call.Locals.Where(player => player.Membership.Now.gid == 0 && player.Data.Now.lv >= guild.LowerLevel);
        foreach (var neighbour in free.OrderByDescending(static player => player.Data.Now.lv).Take(coming).TakeWhile(_ => HasRoom(guild)))
        {
            if (guild.IsOpen) Admit(call, guild, neighbour);
            else Knock(call, guild, neighbour);
        }
    }

    /// <summary>Only a real player who has been here lately takes over: a deputy first, else whoever came first.</summary>
    private static void ReplaceAbsentMaster(Call call, Guild guild)
    {
        var master = MasterOf(call, guild);
        if (IsAround(master, Rules.delegation_conditions_master)) return;
        var heir = MembersOf(call, guild).Where(member => !Neighbours.Has(member) && IsAround(member, Rules.delegation_conditions_member))
            .OrderByDescending(Leads).FirstOrDefault();
        if (heir is null || heir == master) return;
        (master.Membership.Change().role_id, heir.Membership.Change().role_id, heir.InGuild.Change().WasMadeMaster) = (Member, Master, true);

        bool IsAround(PlayerState player, int days) => call.Now - SeenAt(call, player) < (long)days * Day;
    }

    private sealed record Row(string name, string emblem, int level, int open, int lowest, int policy, int days, int rate, string members, string comment, string board);
}
