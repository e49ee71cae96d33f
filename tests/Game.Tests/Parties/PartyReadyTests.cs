namespace VIDA.Tests.Units;

public class PartyReadyTests : UnitTest
{
    /// <summary>Levels and job ranks of those in front, before a quest of level 10, where the second rank is usual.</summary>
    [Theory]
    [InlineData("10/2 10/2 10/2 10/2", true)]
    [InlineData("14/2 9/2 10/2 10/2", false)] // one hero doesn't carry the others
    [InlineData("10/2 10/1 10/2 10/2", false)]
    [InlineData("10/2 12/1 10/2 10/3", true)]
    [InlineData("12/2 12/2 12/2 -", false)]
    [InlineData("20/2 20/2 19/2 1/2", true)] // these carry anybody
    [InlineData("", false)]
    public void A_party_is_ready_when_everybody_in_front_is(string front, bool isReady) =>
        Assert.Equal(isReady, PartyUtility.IsReadyFor(new QuestParam { lv = 10 }, Party(front)));

    [Theory]
    [InlineData("10/2 10/2 10/2 1/1", "10/2", true)] // makes up for the weakest
    [InlineData("12/2 12/2 12/2 -", "10/2", true)]
    [InlineData("7/2 7/2 7/2 7/2", "12/2", true)] // five have the levels of four
    [InlineData("7/2 7/2 7/2 7/2", "11/2", false)]
    [InlineData("9/1 9/1 9/1 9/1", "15/3", false)]
    [InlineData("2/2 2/2 2/2 2/2", "40/9", false)] // nor does a hero carry them
    public void Whoever_was_borrowed_counts(string front, string friend, bool isReady)
    {
        Assert.Equal(isReady, PartyUtility.IsReadyFor(new QuestParam { lv = 10 }, Party(front), Party(friend).Single()));
        Assert.False(PartyUtility.IsReadyFor(new QuestParam { lv = 10 }, Party(front)));
    }

    private UnitData?[] Party(string written) => Array.ConvertAll(written.Split(' ', StringSplitOptions.RemoveEmptyEntries),
        text => text.Split('/') is [var level, var rank] ? Member(int.Parse(level), int.Parse(rank)) : null);

    private UnitData Member(int level, int rank)
    {
        var record = Record(exp: (level - 1) * 100);
        record.jobs[0].rank = rank;
        return Read(record);
    }
}
