namespace Server.Players;

internal sealed partial class PlayerState
{
    /// <summary>Today's victories in chapters that allow only so many.</summary>
    public Section<JSON_ChapterCount> ChapterCounts { get; } = new("areas", static count => count.i);

    public Section<JSON_OpenedQuestArchive> Archives { get; } = new("archives", static archive => archive.iname) { Moments = [nameof(JSON_OpenedQuestArchive.begin_at), nameof(JSON_OpenedQuestArchive.end_at)] };

    public Single<OutingNotes> Outings { get; } = new("_outings") { Moments = [nameof(RepeatRun.StartedAt)] };

    public sealed class OutingNotes
    {
        /// <summary>From then on, an archive opens for nothing again.</summary>
        public long FreeArchiveAt;
        public string[] Bookmarks = [];

        // How quests repeat.
        public int BoxSteps;
        public string[] Food = [];
        public bool FillsBox, Eats, Reminds;
        public RepeatRun? Run;
    }

    /// <summary>A quest that repeats. All laps are paid for and drawn at the start; the clock says how many are done.</summary>
    public sealed class RepeatRun
    {
        public string Quest = "";
        public long[] Crew = [];
        public long StartedAt;
        public int SecondsPerLap;

        /// <summary>What each lap cost, which may have been a day's price. Older runs don't say.</summary>
        public int? Energy;

        /// <summary>How many laps the player asked for. Older runs don't say.</summary>
        public int? Wanted;
        public AutoRepeatQuestData.EndType Reason;
        public BattleCore.Json_BtlDrop[][] Laps = [];
    }
}
