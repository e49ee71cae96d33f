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
    public void A_party_is_ready_when_everybody_in_front_is(string front, bool isReady)
    {
        var units = front.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(text => text.Split('/') is [var level, var rank] ? Member(int.Parse(level), int.Parse(rank)) : null);
        Assert.Equal(isReady, PartyUtility.IsReadyFor(new QuestParam { lv = 10 }, units));
    }

    private UnitData Member(int level, int rank)
    {
        var record = Record(exp: (level - 1) * 100);
        record.jobs[0].rank = rank;
        return Read(record);
    }
}
