namespace VIDA.Tests.Units;

public class PartyStrengthTests : UnitTest
{
    /// <summary>Levels and job ranks of those in front.</summary>
    [Theory]
    [InlineData("4/2 1/2 1/2 1/2", 1)] // their mean would be 2, and they lose against it
    [InlineData("9/2 9/2 9/2 -", 1)]
    [InlineData("9/2 9/1 9/3", 7)]
    [InlineData("45/2 45/2 45/2 1/2", 29)] // these carry anybody
    [InlineData("", 0)]
    public void A_party_is_as_strong_as_its_weakest(string front, int strength)
    {
        var units = front.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(text => text.Split('/') is [var level, var rank] ? Member(int.Parse(level), int.Parse(rank)) : null);
        Assert.Equal(strength, PartyUtility.FindStrength(units, 2));
    }

    private UnitData Member(int level, int rank)
    {
        var record = Record(exp: (level - 1) * 100);
        record.jobs[0].rank = rank;
        return Read(record);
    }
}
