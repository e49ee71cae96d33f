/*
 * Measures battles that run without drawing and prints times and memory beside a limit. Run loads
 * the master data first, because the quest is looked up in it, then times whole battles, single
 * turns, one running battle's memory and what many battles leave behind. Crowd builds the large
 * field that the turn and memory tests share. Whole battles use starts drawn up beforehand, so
 * making them stays outside the timed span.
 */
using System.Diagnostics;
using VIDA;

namespace Bench;

/// <summary>Battles without a picture: the machine's turns on the largest field, whole battles, and what they leave behind.</summary>
internal static class BattleBench
{
    private const int Size = 20, ManyBattles = 10_000;

    private static readonly string[] Crew = ["UN_V2_RENN", "UN_V2_ELSPETH", "UN_V2_LINYA", "UN_V2_PELL", "UN_V2_ZAHRI", "UN_V2_SUZU", "UN_V2_ORIN"];

    public static void Run()
    {
        GameManager.Instance.mMasterParam = new MasterParam();
        GameManager.Instance.ReloadMasterData(new GameManager.MasterDataInBinary().Load(serialized: true, encrypted: false));
        var quest = GameManager.Instance.FindQuest("QE_ST_01_03")!;
        var party = Sparring.PartyFor(quest, Crew[..4]);
        var starts = Sparring.Starts(quest, _ => party, 1, ManyBattles);
        // Measure.Time calls the work 50 times to warm up and 5 × 50 times on the clock, so next
        // ends at 300 and no index is used twice.
        int next = 0;
        Measure.Time("the longest battle of chapter 1", 100, 50, () => Sparring.Fight(starts[next++]));

        // Seeds 0 to 2 are fought in full and their times dropped. After sorting, the middle entry
        // is the median and the last one the worst.
        var turns = Enumerable.Range(0, 8).SelectMany(seed => TimeTurns(Crowd(quest, seed)).Where(_ => seed >= 3)).Order().ToArray(); // the compiler settles first
        Print("a turn of 23 units on 20 x 20, median", turns[turns.Length / 2], "ms", 10);
        Print($"the same, the worst of {turns.Length}", turns[^1], "ms", 50);

        long before = GC.GetTotalMemory(true);
        using (var run = new BattleRun(Crowd(quest, 1)))
        {
            run.FightOut(mostTurns: 40);
            Print("memory of that battle while it runs", (GC.GetTotalMemory(true) - before) / 1e6, "MB", 20);
        }

        // These 100 battles come before the baseline, so that whatever is made once and then kept
        // is not counted as left over.
        FightAll(starts[..100]);
        before = GC.GetTotalMemory(true);
        FightAll(starts);
        Print("memory left by 10,000 battles", (GC.GetTotalMemory(true) - before) / 1e6, "MB", 0.5);
        // Without this the collector could free the starts before the last reading, and the
        // difference would come out too small.
        GC.KeepAlive(starts);
    }

    // On threads that end with it: each keeps 35 kB of scratch for its next battle, and the pool would add threads as long as this lasts.
    private static void FightAll(BattleStart[] starts)
    {
        // Increment returns the raised value, so the first index handed out is 0 and no two
        // threads get the same one.
        int next = -1;
        Thread[] threads = [.. Enumerable.Range(0, Environment.ProcessorCount).Select(_ => new Thread(() =>
        {
            for (int i; (i = Interlocked.Increment(ref next)) < starts.Length;) Sparring.Fight(starts[i]);
        }))];
        foreach (var thread in threads) thread.Start();
        foreach (var thread in threads) thread.Join();
    }

    private static void Print(string what, double value, string unit, double limit) => Console.WriteLine($"{what,-44} {value,8:0.000} {unit}   (limit {limit:0.0})");

    private static List<double> TimeTurns(BattleStart start)
    {
        using var run = new BattleRun(start);
        List<double> turns = [];
        long since = Stopwatch.GetTimestamp();
        // A span runs from one LogUnitStart to the next. The first begins once the battle is
        // built, and the turn still open at the end is not recorded.
        run.Logged += log =>
        {
            if (log is not LogUnitStart) return;
            turns.Add(Stopwatch.GetElapsedTime(since).TotalMilliseconds);
            since = Stopwatch.GetTimestamp();
        };
        run.FightOut(mostTurns: 120);
        return turns;
    }

    // Seven people with all their skills against sixteen foes, on rolling ground.
    private static BattleStart Crowd(QuestParam quest, int seed)
    {
        // Blocks of 4 columns by 5 rows alternate in height: column 7, row 4 gives 1 + 0 = 1, and
        // column 7, row 5 gives (1 + 1) % 2 = 0.
        var cells = new JSON_Map { w = Size, h = Size, grid = [.. Enumerable.Range(0, Size * Size).Select(static i => new JSON_MapGrid { tile = "NORMAL", h = (i % Size / 4 + i / Size / 5) % 2 })] };
        var known = RecordJson.Read<JSON_MapUnit>(AssetManager.LoadTextData(AssetPath.LocalMap(quest.map[0].mapSetName))!).enemy!;
        var places = new JSON_MapUnit
        {
            party = [.. Crew.Select(static (_, i) => new JSON_MapPartyUnit { x = 6 + i, y = 4 })],
            enemy = [.. Enumerable.Range(0, BattleCore.MAX_ENEMY).Select(i => known[i % known.Length].InPlaceOf(new JSON_MapEnemyUnit { x = 2 + i, y = 13 + i % 3 }))],
        };
        foreach (var foe in places.enemy) foe.lv = 20;
        Dictionary<string, string> maps = new()
        {
            [AssetPath.LocalMap(quest.map[0].mapSceneName)] = RecordJson.Write(cells),
            [AssetPath.LocalMap(quest.map[0].mapSetName)] = RecordJson.Write(places),
        };
        return BattleStart.For(quest, [.. Crew.Select(static (iname, i) => Sparring.Recruit(i + 1, iname, null, 20, 8, learned: true))], seed, maps) with { Party = new(Crew.Length, 0) };
    }
}
