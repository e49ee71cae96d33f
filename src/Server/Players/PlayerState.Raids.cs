namespace Server.Players;

internal sealed partial class PlayerState
{
    public Single<HuntNotes> Hunt { get; } = new("_raid") { Marks = static notes => notes.Marks(), Moments = [nameof(HuntNotes.TriesAt), nameof(HuntNotes.RescueAt)] };

    /// <summary>How far the player has come in a season of raids of their own.</summary>
    public sealed class HuntNotes
    {
        public int Season, Round = 1, Area = 1;

        /// <summary>Attempts, and since when the next one comes back.</summary>
        public int Tries;
        public long TriesAt;

        /// <summary>The player's own boss, and the one that they help somebody with: ids in <see cref="Commons.RaidBosses"/>, or 0.</summary>
        public long Own, Rescue;

        /// <summary>When the player last set out to help.</summary>
        public long RescueAt;

        /// <summary>The boss of the battle that is open.</summary>
        public long Fighting;

        /// <summary>What has been beaten in the area, by stage; 0 is the area's own boss.</summary>
        public SortedDictionary<int, int> Fallen = [];
        public bool IsAreaUnpaid;

        public int Beaten, Rescued, StampRound = 1;
        public SortedSet<int> Stamps = [];

        /// <summary>The season before. It goes on counting after its places are paid, for those who ask later.</summary>
        public int LastSeason, LastBeaten, LastRescued;
        public bool IsLastPaid;

        /// <summary>Paid already, and still to be told.</summary>
        public ReqRaidRankingReward.Response? Result;

        public IEnumerable<Mark> Marks()
        {
            if (Beaten > 0) yield return new(BeatenBoard(Season), Beaten);
            if (Rescued > 0) yield return new(RescuedBoard(Season), Rescued);
            if (LastSeason == Season) yield break;
            if (LastBeaten > 0) yield return new(BeatenBoard(LastSeason), LastBeaten);
            if (LastRescued > 0) yield return new(RescuedBoard(LastSeason), LastRescued);
        }

        public static string BeatenBoard(int season) => $"raid/{season}/beaten";

        public static string RescuedBoard(int season) => $"raid/{season}/rescued";
    }
}

internal sealed partial class Commons
{
    public Section<RaidBoss> RaidBosses { get; } = new("_raid_bosses", static boss => boss.Id) { Moments = [nameof(RaidBoss.At), nameof(RaidBoss.CalledAt)] };
}

/// <summary>A boss that one player has found, and that others may help with.</summary>
internal sealed class RaidBoss
{
    public long Id, Owner, At;

    /// <summary>The record, and the stage, area and round at which it was met.</summary>
    public int Boss, Stage, Area, Round;

    /// <summary>What it had lost before anybody here struck.</summary>
    public int Worn;

    /// <summary>When its owner called for help, and whom: members of the guild, friends, or everybody if neither.</summary>
    public long CalledAt;
    public bool CallsGuild, CallsFriends;

    /// <summary>Neighbours who are on their way.</summary>
    public List<long> Coming = [];

    public Dictionary<long, Share> Shares = [];

    /// <summary>Those who gave up helping.</summary>
    public SortedSet<long> Left = [];

    public int Lost() => Worn + Shares.Values.Sum(static share => share.Damage);

    public sealed class Share
    {
        public int Damage;
        public long At;
        public bool IsPaid;
    }
}
