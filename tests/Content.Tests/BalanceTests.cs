using VIDA;

namespace Content.Tests;

/// <summary>Holds the tables to what docs/balance.md promises.</summary>
public sealed class BalanceTests : WorldTest
{
    private const int Battles = 60, Few = 4, Many = 28;

    private static readonly string[] FirstCrew = ["UN_V2_RENN", "UN_V2_ELSPETH", "UN_V2_LINYA", "UN_V2_PELL"], GrownCrew = [.. FirstCrew, "UN_V2_HARKEN"];
    private static readonly string[] Towers = ["QE_TW_STAIRS", "QE_TW_CELLAR"];

    public BalanceTests() => LoadTables();

    /// <summary>All that recommend a level, and that aren't fought against other players.</summary>
    private static IEnumerable<QuestParam> Levelled => GameManager.Instance.Quests.Concat(Towers.SelectMany(GameManager.Instance.FindTowerFloors).Select(static floor => GameManager.Instance.FindQuest(floor.iname)!))
        .Where(static quest => quest is { map.Count: > 0, lv: > 1, IsMultiPvP: false } && quest.type is not (QuestTypes.Tutorial or QuestTypes.Arena or QuestTypes.GvG or QuestTypes.GuildRaid));

    /// <summary>
    /// Whoever is much weaker than the level says should lose, but not everywhere: lessons are for all, floors of a tower come one after the
    /// other without a rest, and so do tries against the chief of a saga. In the first hours, a level is worth little.
    /// </summary>
    private static bool IsForGrown(QuestParam quest) =>
        quest.lv >= 10 && quest.type is not (QuestTypes.Beginner or QuestTypes.Tower or QuestTypes.AdvanceBoss or QuestTypes.GenesisBoss);

    /// <summary>In percent: the least for a party that spent what it found, and the most for the first four at the same level, who did not.</summary>
    [Theory]
    [InlineData("QE_ST_01_01", 95, 100)] // the lesson
    [InlineData("QE_ST_01_02", 95, 100)] // follows at once, before anybody has grown
    [InlineData("QE_ST_01_03", 90, 85)]
    [InlineData("QE_ST_02_01", 75, 70)]
    [InlineData("QE_ST_02_02", 75, 60)]
    [InlineData("QE_ST_02_03", 75, 60)]
    [InlineData("QE_ST_03_01", 75, 60)]
    [InlineData("QE_ST_03_02", 75, 60)]
    [InlineData("QE_ST_03_03", 75, 60)]
    public void The_story_is_won_by_who_grows(string iname, int least, int most)
    {
        var quest = GameManager.Instance.FindQuest(iname)!;
        int grown = Won(quest, Sparring.PartyFor(quest, GrownCrew));
        int idle = Won(quest, [.. FirstCrew.Select((unit, i) => Sparring.Recruit(i + 1, unit, null, quest.lv, abilityRank: 1))]);
        Assert.True(grown >= least && idle <= most, $"{iname}: {grown} % of a grown party's battles are won, {idle} % of an idle one's.");
    }

    /// <summary>Whoever has the level that a quest shows wins it, half of that is too little, and nobody is too strong for it. In percent.</summary>
    [Theory]
    [InlineData(50, 0, 0, 50)]
    [InlineData(100, 0, 50, 100)]
    [InlineData(100, 20, 90, 100)]
    public void A_quest_is_as_hard_as_its_level_says(int share, int above, int least, int most)
    {
        QuestParam[] doubtful = [.. Levelled.Where(quest => most == 100 || IsForGrown(quest))];
        int[] won = [];
        foreach (int battles in new[] { Few, Many }) // a few tell enough of most
        {
            var starts = doubtful.SelectMany(quest => Sparring.Starts(quest, _ => Sparring.PartyFor(quest, GrownCrew, quest.lv * share / 100 + above), 1, battles)).ToArray();
            int[] all = [.. Sparring.Fight(starts).Chunk(battles).Select(static outcomes => outcomes.Count(IsVictory) * 100 / outcomes.Length)];
            (doubtful, won) = ([.. doubtful.Where((_, i) => IsWrong(all[i]))], Array.FindAll(all, IsWrong));
        }
        Assert.True(doubtful.Length == 0, string.Join("\n", doubtful.Zip(won, static (quest, won) => $"{quest.iname}, level {quest.lv}: {won} % of the battles are won.")));

        bool IsWrong(int won) => won < least || won > most;
    }

    /// <summary>Those who come later do so before even a strong party has nobody left to fight.</summary>
    [Fact]
    public void No_field_is_empty_while_foes_are_still_to_come()
    {
        var starts = Levelled.SelectMany(static quest => Sparring.Starts(quest, _ => Sparring.PartyFor(quest, GrownCrew, quest.lv + 25), 1, Few)).Where(static start =>
        {
            using var run = new BattleRun(start);
            return run.Battle.Enemys!.Exists(static foe => foe is { NeedDead: true, IsEntry: false });
        }).ToArray();

        Assert.NotEmpty(starts);
        Assert.Empty(starts.AsParallel().Where(static start =>
        {
            using var run = new BattleRun(start);
            bool wasEmpty = false;
            run.Logged += log => wasEmpty |= log is LogUnitStart && run.Battle.IsAllDead(EUnitSide.Enemy);
            run.FightOut();
            return wasEmpty;
        }).Select(static start => start.Quest).Distinct());
    }

    private static bool IsVictory(Sparring.Outcome outcome) => outcome.Result == BattleCore.QuestResult.Win;

    private static int Won(QuestParam quest, Json_Unit[] party) =>
        Sparring.Fight(Sparring.Starts(quest, _ => party, 1, Battles)).Count(IsVictory) * 100 / Battles;
}
