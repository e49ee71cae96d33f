namespace Server.Players;

internal sealed partial class Commons
{
    public Section<GuildRaid> GuildRaids { get; } = new("_guild_raids", static raid => GuildRaid.KeyOf(raid.Guild, raid.Period));
}

/// <summary>How far a guild has come in one season of raids.</summary>
internal sealed class GuildRaid
{
    public long Guild;
    public int Period, Round = 1, Area = 1;

    /// <summary>What the boss has taken so far.</summary>
    public int Damage;

    /// <summary>The moment up to which the neighbours have fought.</summary>
    public long At;

    /// <summary>Oldest first.</summary>
    public List<Blow> Blows = [];

    public static string KeyOf(long guild, int period) => $"{guild}/{period}";

    public sealed class Blow
    {
        public long Player, At, Score;
        public int Report, Boss, Round, Damage, Strength;
        public bool IsLast;

        /// <summary>When its report was shown to the guild, if it was.</summary>
        public long SharedAt;

        /// <summary>Practice is only in the log, and only once it was shared.</summary>
        public bool IsMock;
    }
}

internal sealed partial class PlayerState
{
    public Single<RaidNotes> InRaid { get; } = new("_guild_raid");
    public Section<JSON_GuildRaidMailListItem> RaidGifts { get; } = new("_guild_raid_gifts", static gift => gift.mid);
    public Section<RaidReport> RaidReports { get; } = new("_guild_raid_reports", static kept => kept.Report.report_id);

    public sealed record RaidReport(JSON_GuildRaidReport Report, int Period, GuildRaidBattleType Type);

    public sealed class RaidNotes
    {
        /// <summary>The day that attempts, energy and tired units are counted for.</summary>
        public long Day;
        public int Attempts, Energy;

        /// <summary>Attempts that energy has earned and the player hasn't heard of.</summary>
        public int Earned;
        public List<string> Tired = [];

        /// <summary>The party that beat a boss with turns to spare, and those turns.</summary>
        public long[] Carried = [];
        public int Turns;

        public int Strength, SeenRound, SeenBoss, PaidPeriod;

        /// <summary>Paid already, and still to be told.</summary>
        public ReqGuildRaidRankingReward.Response? Result;
    }
}
