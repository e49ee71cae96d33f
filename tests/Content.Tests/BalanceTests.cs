using VIDA;

namespace Content.Tests;

/// <summary>Holds the tables to what docs/balance.md promises.</summary>
public sealed class BalanceTests : WorldTest
{
    private const int Battles = 60;

    private static readonly string[] FirstCrew = ["UN_V2_RENN", "UN_V2_ELSPETH", "UN_V2_LINYA", "UN_V2_PELL"];

    public BalanceTests() => LoadTables();

    /// <summary>In percent: the least for a party that spent what it found, and the most for the first four at the same level, who did not.</summary>
    [Theory]
    [InlineData("QE_ST_01_01", 95, 100)] // the lesson
    [InlineData("QE_ST_01_02", 90, 85)]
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
        int grown = Won(quest, Sparring.PartyFor(quest, [.. FirstCrew, "UN_V2_HARKEN"]));
        int idle = Won(quest, [.. FirstCrew.Select((unit, i) => Sparring.Recruit(i + 1, unit, null, quest.lv, abilityRank: 1))]);
        Assert.True(grown >= least && idle <= most, $"{iname}: {grown} % of a grown party's battles are won, {idle} % of an idle one's.");
    }

    private static int Won(QuestParam quest, Json_Unit[] party) =>
        Sparring.Fight(Sparring.Starts(quest, _ => party, 1, Battles)).Count(static outcome => outcome.Result == BattleCore.QuestResult.Win) * 100 / Battles;
}
