namespace VIDA.Tests;

public class DraftTests
{
    /// <summary>Both games have to lay the pool out alike, since their messages name units by place.</summary>
    [Theory]
    [InlineData("", "0 1 2 3 4 5 6 7 8 9 10 11 12 13 14 15")]
    [InlineData("0", "1 2 3 4 5 6 7 8 9 10 11 12 13 14 0 15")]
    [InlineData("3 9 10 11 12 15", "0 1 2 4 5 6 15 7 8 13 14 12 11 9 3 10")]
    [InlineData("0 1 2 3 4 5 6", "6 7 8 9 10 11 5 12 13 14 15 4 3 1 0 2")]
    public void Hidden_units_lie_apart(string hidden, string places)
    {
        bool[] pool = new bool[16];
        foreach (string unit in hidden.Split(' ', StringSplitOptions.RemoveEmptyEntries)) pool[int.Parse(unit)] = true;
        Assert.Equal(places, string.Join(' ', VersusDraftList.Layout(pool)));
    }
}
