using Jx;

namespace VIDA.Tests.Net;

public class RandXorshiftTests
{
    [Fact]
    public void A_new_generator_always_gives_the_same_numbers() =>
        Assert.Equal([3701687786, 458299110, 2500872618], Next(new RandXorshift("test")));

    [Theory]
    [InlineData(0, new uint[] { 1900725608, 1900725064, 559296695 })]
    [InlineData(1, new uint[] { 128212549, 1125693140, 2849326239 })]
    public void So_does_a_seeded_one(uint seed, uint[] expected)
    {
        var rand = new RandXorshift("test");
        rand.Seed(seed);
        Assert.Equal(expected, Next(rand));
    }

    private static uint[] Next(RandXorshift rand) => [rand.Get(), rand.Get(), rand.Get()];
}
