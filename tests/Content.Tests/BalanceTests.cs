using VIDA;

namespace Content.Tests;

/// <summary>Holds the tables to what docs/balance.md promises.</summary>
public sealed class BalanceTests : WorldTest
{
    private static readonly string[] FirstCrew = ["UN_V2_RENN", "UN_V2_ELSPETH", "UN_V2_LINYA", "UN_V2_PELL"];

    public BalanceTests() => LoadTables();

    [Theory]
    [InlineData("QE_ST_01_01", 95, 100)] // the lesson
    [InlineData("QE_ST_01_02", 70, 95)]
    [InlineData("QE_ST_01_03", 70, 95)]
    public void The_first_crew_mostly_wins_the_first_chapter(string iname, int least, int most)
    {
        var quest = GameManager.Instance.FindQuest(iname)!;
        var party = Sparring.PartyFor(quest, FirstCrew);
        var outcomes = Sparring.Fight(Sparring.Starts(quest, _ => party, 1, 100));
        Assert.InRange(outcomes.Count(static outcome => outcome.Result == BattleCore.QuestResult.Win), least, most);
    }
}
