using System.Diagnostics;
using System.Text.Json;
using VIDA;

namespace Tessaril;

/// <summary>The commands that fight battles without window or sound: for balancing the world, and for playing a recording again.</summary>
internal sealed class Trials(Dictionary<string, string> options)
{
    private const int AbilityRank = 12;

    // Whom the story brings along, or a summon has brought before.
    private const string Fifth = "UN_V2_HARKEN";

    private static readonly string[] Options = ["--runs", "--seed", "--level", "--party", "--record", "--quests"];

    private static GameManager Hub => GameManager.Instance;
    private static IEnumerable<QuestParam> Story => Hub.Quests.Where(static quest => quest is { type: QuestTypes.Story, map.Count: > 0 });

    private static IEnumerable<QuestParam> Beside => Hub.Quests.Where(static quest => quest is
    {
        type: QuestTypes.Free or QuestTypes.StoryExtra or QuestTypes.Event or QuestTypes.CombatPower or QuestTypes.Character or QuestTypes.UnitRental or QuestTypes.Gps or
            QuestTypes.AdvanceStory or QuestTypes.GenesisStory or QuestTypes.PointEvent or QuestTypes.DragonGod or QuestTypes.Ordeal,
        map.Count: > 0,
    });

    private int Runs => Number("--runs") ?? 100;
    private int Seed => Number("--seed") ?? 1;

    /// <summary>None when the words are not meant for this.</summary>
    public static Func<int>? Command(string[] args)
    {
        if (args is ["replay", var file]) return () => Replay(file);
        if (args is not ["battle", var what, .. var rest] || rest.Length % 2 != 0 || rest.Length == 0) return null;
        Dictionary<string, string> options = [];
        foreach (string[] pair in rest.Chunk(2))
        {
            bool counts = pair[0] is not ("--party" or "--record" or "--quests");
            if (!Options.Contains(pair[0]) || counts && !(int.TryParse(pair[1], out int number) && number > 0)) return null;
            options[pair[0]] = pair[1];
        }
        if (what is "lazy" or "proud" or "sensible" or "trusting") return () => Newcomer.Play(what, options.TryGetValue("--runs", out string? days) ? int.Parse(days) : 1, options.GetValueOrDefault("--record"));
        return () => new Trials(options).Run(what);
    }

    private static void LoadTables() =>
        Hub.ReloadMasterDataWithLanguage(GameUtility.Lang_en, new GameManager.MasterDataInBinary().Load(serialized: true, encrypted: false));

    private static JSON_MasterParam Written() => RecordJson.Read<JSON_MasterParam>(AssetManager.LoadTextData(GameManager.MasterParamPath)!);

    private static int Replay(string file)
    {
        LoadTables();
        try
        {
            var recording = BattleRecording.Read(File.ReadAllText(file));
            var difference = recording.Replay();
            Console.WriteLine(difference?.ToString() ?? $"{recording.Start.Quest} went as it was written down: {recording.Turns.Count - 1} turns.");
            return difference is null ? 0 : 1;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException)
        {
            return Refuse($"{file} can't be played: {e.Message}");
        }
    }

    private static int Refuse(string why)
    {
        Console.Error.WriteLine(why);
        return 1;
    }

    private int? Number(string option) => options.TryGetValue(option, out string? text) ? int.Parse(text) : null;

    private int Run(string what)
    {
        LoadTables();
        if (what == "jobs") return CompareJobs();
        if (what == "fit") return Fit();
        QuestParam[] quests = what == "story" ? [.. Story] : what == "side" ? [.. Beside] : Hub.FindQuest(what) is { map.Count: > 0 } one ? [one] : [];
        if (quests.Length == 0) return Refuse($"There is no quest {what}. Say story, side, jobs or one of {string.Join(", ", Story.Select(static quest => quest.iname))}.");
        string[] units = options.GetValueOrDefault("--party")?.Split(',') ?? [.. Written().InitUnit.Select(static unit => unit.iname), Fifth];
        if (Array.Find(units, static unit => !Hub.MasterParam.ContainsUnitID(unit)) is { } unknown) return Refuse($"There is no unit {unknown}.");

        if (Array.Find(quests, quest => IsWithoutFoes(Sparring.Starts(quest, _ => Sparring.PartyFor(quest, units), Seed, 1)[0])) is { } empty)
            return Refuse($"{empty.iname} is fought against another player's crew, and there is none here.");

        Console.WriteLine("| Quest | Level | Won | Lost | Turns | Most | Party's turns | Fallen | ms a battle |\n|---|---|---|---|---|---|---|---|---|");
        foreach (var quest in quests)
        {
            var party = Sparring.PartyFor(quest, units, Number("--level"));
            var starts = Sparring.Starts(quest, _ => party, Seed, Runs);
            var watch = Stopwatch.StartNew();
            var outcomes = Sparring.Fight(starts);
            Console.WriteLine($"| {quest.iname} | {party[0].lv} | {Count(outcomes, BattleCore.QuestResult.Win)} | {Count(outcomes, BattleCore.QuestResult.Lose)} " +
                              $"| {outcomes.Average(static o => o.Turns):0} | {outcomes.Max(static o => o.Turns)} | {outcomes.Average(static o => o.Actions):0} " +
                              $"| {outcomes.Average(static o => o.Fallen):0.0} | {watch.Elapsed.TotalMilliseconds / Runs:0.0} |");
            if (options.TryGetValue("--record", out string? file)) File.WriteAllText(file, Sparring.Fight(starts[0], recorded: true).Recording!.Write());
        }
        return 0;
    }

    private static bool IsWithoutFoes(BattleStart start)
    {
        using var run = new BattleRun(start);
        return run.Battle.Enemys?.Exists(static foe => !foe.IsGimmick) != true;
    }

    // What the foes' level would have to be for a grown crew of the quest's level to win six times in seven: the crew's own level is changed
    // until it does, and the foes' then follows.
    private int Fit()
    {
        string[] units = [.. Written().InitUnit.Select(static unit => unit.iname), Fifth];
        string[] asked = options.GetValueOrDefault("--quests")?.Split(',') ?? [""];
        foreach (var quest in Beside.Concat(Story).Where(quest => !quest.iname.EndsWith("_BOSS", StringComparison.Ordinal) && Array.Exists(asked, quest.iname.StartsWith)))
        {
            int low = Math.Max(quest.lv / 3, 1), high = Math.Min(quest.lv * 2, Hub.MasterParam.GetUnitMaxLevel()), met;
            while (low < high)
            {
                int level = (low + high) / 2;
                var outcomes = Sparring.Fight(Sparring.Starts(quest, _ => Sparring.PartyFor(quest, units, level), Seed, Runs));
                if (Count(outcomes, BattleCore.QuestResult.Win) * 7 >= Runs * 6) high = level;
                else low = level + 1;
            }
            using (var run = new BattleRun(Sparring.Starts(quest, _ => Sparring.PartyFor(quest, units), Seed, 1)[0]))
                met = run.Battle.Enemys!.Where(static foe => !foe.IsGimmick).Min(static foe => foe.Lv);
            Console.WriteLine($"{quest.iname}  {(int)Math.Round((double)met * quest.lv / low)}  {met}  {low}/{quest.lv}");
        }
        return 0;
    }

    private static int Count(IEnumerable<Sparring.Outcome> outcomes, BattleCore.QuestResult result) => outcomes.Count(outcome => outcome.Result == result);

    // Parties drawn from all units in all their jobs, at the quests' levels and with everything learnt.
    private int CompareJobs()
    {
        var people = Hub.MasterParam.GetAllUnits().Where(static unit => unit.IsSummon && unit.jobsets is { Length: > 0 }).ToArray();
        BattleStart[] starts = [.. Story.SelectMany(quest => Sparring.Starts(quest, seed => Draw(people, Number("--level") ?? quest.lv, seed * 100 + quest.lv), Seed, Runs))];
        var fought = starts.Zip(Sparring.Fight(starts), static (start, outcome) => (Jobs: start.Units.Select(static unit => unit.jobs[0].iname), Outcome: outcome)).ToArray();
        var deeds = fought.SelectMany(static battle => battle.Outcome.Deeds).ToArray();

        Console.WriteLine("| Job | Battles | Won | Damage | Healing | Uses of its skills in 100 battles |\n|---|---|---|---|---|---|");
        foreach (var job in fought.SelectMany(static battle => battle.Jobs, static (battle, job) => (job, battle.Outcome)).GroupBy(static one => one.job, static one => one.Outcome).OrderBy(static job => job.Key))
        {
            var (own, battles) = (Array.FindAll(deeds, deed => deed.Job == job.Key), job.Count());
            var uses = own.CountBy(static deed => deed.Skill).OrderByDescending(static use => use.Value)
                .Select(use => $"{Hub.MasterParam.GetSkillParam(use.Key).name} {Math.Ceiling(use.Value * 100.0 / battles)}");
            Console.WriteLine($"| {Hub.MasterParam.GetJobParam(job.Key)!.name} | {battles} | {Count(job, BattleCore.QuestResult.Win) * 100 / battles} % " +
                              $"| {own.Sum(static deed => deed.Damage) / battles} | {own.Sum(static deed => deed.Healing) / battles} | {string.Join(", ", uses)} |");
        }
        var unused = Written().Skill.Where(static skill => (ESkillType)skill.type is ESkillType.Attack or ESkillType.Skill or ESkillType.Reaction)
            .Select(static skill => skill.iname).Except(deeds.Select(static deed => deed.Skill)).ToArray();
        Console.WriteLine($"\nNever used in {starts.Length} battles: {(unused.Length == 0 ? "no skill" : string.Join(", ", unused))}.");
        return 0;
    }

    private static Json_Unit[] Draw(UnitParam[] people, int level, int seed)
    {
        var dice = new Random(seed);
        return [.. people.OrderBy(_ => dice.Next()).Take(4).Select((unit, i) =>
            Sparring.Recruit(i + 1, unit.iname, Hub.MasterParam.GetJobSetParam(dice.GetItems(unit.jobsets!, 1)[0])!.job, level, AbilityRank, learned: true))];
    }
}
