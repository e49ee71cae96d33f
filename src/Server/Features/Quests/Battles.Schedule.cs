using System.Globalization;
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// When quests are open: on days of the week, so often a day, or while their archive is.
internal static partial class Battles
{
    private const int SecondsPerDay = 86_400;
    private static readonly DateTime FirstMonday = new(2026, 1, 5);

    [Answers("archive")]
    public static object OpenedArchives(Call call) =>
        new JSON_OpenedQuestArchivesListResponse { archives = [.. call.Player.Archives.All], free_end = (int)call.Player.Outings.Now.FreeArchiveAt };

    /// <summary>The first one of a day opens for nothing.</summary>
    [Answers("archive/open")]
    public static object OpenArchive(Call call)
    {
        var archive = Call.Need(Tables.World.Find<JSON_ArchiveParam>(call.Text("iname")), EErrCode.QuestArchive_ArchiveNotFound);
        Call.Check(call.IsWithin(archive.begin_at, archive.end_at), EErrCode.QuestArchive_ArchiveNotFound);
        Call.Check(!(call.Player.Archives.Find(archive.iname)?.end_at > call.Now), EErrCode.QuestArchive_ArchiveAlreadyOpened);
        if (call.Player.Outings.Now.FreeArchiveAt < call.Now) call.Player.Outings.Change().FreeArchiveAt = Midnight(call) + SecondsPerDay - 1;
        else call.SpendItem(archive.keyitem1, archive.keynum1, EErrCode.QuestArchive_ArchiveNotOpened);
        var opened = call.Player.Archives.Add(new JSON_OpenedQuestArchive { iname = archive.iname, begin_at = call.Now, end_at = call.Now + archive.keytime });
        return new JSON_QuestArchiveOpenResponse { archive = opened, free_end = (int)call.Player.Outings.Now.FreeArchiveAt };
    }

    [When(Moment.Midnight)]
    public static void ResetChapters(Call call)
    {
        foreach (var count in call.Player.ChapterCounts.All.Where(static count => count.num > 0).ToArray()) call.Player.ChapterCounts.Change(count.i)!.num = 0;
        TellSchedule(call);
    }

    /// <summary>Whether today lies between two dates of a table. One that is left out sets no bound.</summary>
    public static bool IsWithin(this Call call, string? begin, string? end) =>
        (string.IsNullOrEmpty(begin) || DateTime.Parse(begin, CultureInfo.InvariantCulture) <= call.Date) &&
        (string.IsNullOrEmpty(end) || call.Date < DateTime.Parse(end, CultureInfo.InvariantCulture));

    /// <summary>The season of the old days that runs now, or else the next one.</summary>
    public static JSON_GenesisCMS GenesisSeason(Call call) => new()
    {
        use_cms = 1, genesis_list = [.. Tables.World.Master.Genesis.Where(season => Store.IsNow(call, null, season.end_at)).Take(1)],
    };

    /// <summary>Clients learn when a quest is open from the player's progress in it.</summary>
    private static void TellSchedule(Call call)
    {
        foreach (var quest in Tables.World.Quests.quests.Where(static quest => !string.IsNullOrEmpty(quest.youbi) || WeeksOf(quest.area) is not null))
        {
            var (known, window) = (call.Player.Quests.Find(quest.iname), WindowOf(call, quest));
            if ((known?.s ?? 0, known?.e ?? 0) == window) continue;
            var progress = ProgressIn(call, quest);
            (progress.s, progress.e) = window;
        }
    }

    /// <summary>
    /// From today's beginning to the end of the days in a row on which the quest is open; zeros if today is none of them. Events that run
    /// every other week have this week's or the next one's.
    /// </summary>
    private static (long Start, long End) WindowOf(Call call, JSON_QuestParam quest)
    {
        if (WeeksOf(quest.area) is { } weeks)
        {
            int day = (call.Date.Date - FirstMonday).Days % 7;
            long begin = Midnight(call) + (-day + (IsRunning(call, weeks) ? 0 : 7)) * SecondsPerDay;
            return (begin, begin + 7 * SecondsPerDay);
        }
        int days = Enumerable.Range(0, 7).TakeWhile(ahead => quest.youbi.Contains((char)('0' + ((int)call.Date.DayOfWeek + ahead) % 7))).Count();
        return days == 0 ? (0, 0) : (Midnight(call), Midnight(call) + days * SecondsPerDay);
    }

    private static long Midnight(Call call) => call.Now - (long)call.Date.TimeOfDay.TotalSeconds;

    private static string? WeeksOf(string? area) => Array.Find(Tables.World.Own<Saga>("Sagas"), saga => saga.iname == area)?.weeks;

    private static int WeekOf(Call call) => (call.Date.Date - FirstMonday).Days / 7;

    private static bool IsRunning(Call call, string weeks) => WeekOf(call) % 2 == (weeks == "Odd" ? 0 : 1);

    /// <summary>Ends the call unless the quest's event runs and its key has been turned.</summary>
    public static void CheckRuns(Call call, JSON_QuestParam quest)
    {
        var closed = (QuestTypes)quest.type switch
        {
            QuestTypes.AdvanceStory or QuestTypes.AdvanceBoss => EErrCode.Advance_NotOpen,
            QuestTypes.GenesisStory or QuestTypes.GenesisBoss => EErrCode.Genesis_OutOfPeriod,
            QuestTypes.PointEvent or QuestTypes.DragonGod => EErrCode.NOT_OPEN_DRAGONGOD,
            _ => EErrCode.OutOfDateQuest,
        };
        Call.Check(string.IsNullOrEmpty(quest.youbi) && WeeksOf(quest.area) is null || WindowOf(call, quest) is var (start, end) && start <= call.Now && call.Now < end,
            closed);
        Call.Check(closed != EErrCode.NOT_OPEN_DRAGONGOD || Array.Exists(Tables.World.Quests.DragonGod, year => Store.IsNow(call, year.begin_at, year.end_at)), closed);
        Call.Check(closed != EErrCode.Genesis_OutOfPeriod || Array.Exists(Tables.World.Master.Genesis, season => Store.IsNow(call, season.begin_at, season.end_at)), closed);
        Call.Check(IsKeyTurned(call, quest), closed == EErrCode.Advance_NotOpen ? EErrCode.Advance_KeyClose : EErrCode.UnSelectable);
    }

    private static void CheckIsOpen(Call call, JSON_QuestParam quest)
    {
        CheckRuns(call, quest);
        Call.Check(TriesLeft(call, quest) > 0, EErrCode.ChallengeLimit);
        Call.Check(CombatPower.IsOpen(call, quest) && Guests.Allows(call, quest), EErrCode.UnSelectable);
        Call.Check(string.IsNullOrEmpty(quest.open_unit) || call.Player.Units.All.Any(unit => unit.iname == quest.open_unit), EErrCode.UnSelectable);
        if (Array.FindLast(Tables.World.Quests.archives ?? [], archive => archive.area_iname == quest.area) is { } archive)
            Call.Check(call.Player.Archives.Find(archive.iname)?.end_at > call.Now, EErrCode.QuestArchive_ArchiveNotOpened);
        if (quest.type != (int)QuestTypes.Character || quest.units is not [var hero, ..]) return;
        int least = Tables.World.Find<JSON_QuestCondParam>(quest.rdy_cnd_ch)?.ulvmin ?? 0;
        Call.Check(call.Player.Units.All.Any(unit => unit.iname == hero && unit.lv >= least && unit.rare >= UnitParam.MASTER_QUEST_RARITY - 1), EErrCode.UnSelectable);
    }

    /// <summary>What the quest, its chapter and its key still allow today.</summary>
    public static int TriesLeft(Call call, JSON_QuestParam quest)
    {
        var progress = call.Player.Quests.Find(quest.iname);
        int left = quest.limit > 0 ? quest.limit + Store.MoreTries(call, quest.iname) - (progress?.d?.num ?? 0) : int.MaxValue;
        if (quest.type == (int)QuestTypes.StoryExtra) left = Math.Min(left, ExtraTriesLeft(call));
        if (KeyChapterOf(quest) is { keytime: 0 } && IsKeyTurned(call, quest)) left = Math.Min(left, quest.key_limit - progress!.c);
        return Tables.World.Find<JSON_ChapterParam>(quest.area) is { limit: > 0 } chapter
            ? Math.Min(left, chapter.limit + Store.MoreTries(call, chapter.iname) - (call.Player.ChapterCounts.Find(chapter.iname)?.num ?? 0))
            : left;
    }

    /// <param name="wins">Below 0, tries are given back.</param>
    /// <param name="begun">When, if not now: tries of a day that is over change nothing in the new one's.</param>
    private static void CountTries(Call call, JSON_QuestParam quest, int wins, long? begun = null)
    {
        var progress = ProgressIn(call, quest);
        if (KeyChapterOf(quest) is { keytime: 0 }) progress.c = Math.Max(0, progress.c + wins);
        if (begun < Midnight(call)) wins = 0; // also that is sent, since the client has counted it
        progress.d.num = Math.Max(0, progress.d.num + wins);
        if (quest.type == (int)QuestTypes.StoryExtra) call.Player.ExtraTries.Change().num = Math.Max(0, call.Player.ExtraTries.Now.num + wins);
        if (Tables.World.Find<JSON_ChapterParam>(quest.area) is not { limit: > 0 }) return;
        var count = call.Player.ChapterCounts.Change(quest.area) ?? call.Player.ChapterCounts.Add(new JSON_ChapterCount { i = quest.area });
        count.num = Math.Max(0, count.num + wins);
    }

    private sealed record Saga(string iname, string? weeks);
}
