/*
 * Gives wished-for places to StartPlaces.Fit: a wish in range and not yet taken stands, others get
 * the lowest place nobody holds, and -1 means that none is left.
 */
namespace VIDA.Tests;

public class StartPlacesTests
{
    [Theory]
    [InlineData("0 1 2", 6, "0 1 2")]
    [InlineData("4 1 5", 6, "4 1 5")]
    [InlineData("4 1 5", 3, "0 1 2")] // chosen on a larger ground
    [InlineData("2 2 0", 6, "2 1 0")]
    [InlineData("-1 99 1", 3, "0 2 1")]
    [InlineData("0 1 2", 2, "0 1 -1")]
    public void Everybody_has_a_place_of_their_own(string wishes, int count, string places) =>
        Assert.Equal(places, string.Join(' ', StartPlaces.Fit(Array.ConvertAll(wishes.Split(' '), int.Parse), count)));
}
