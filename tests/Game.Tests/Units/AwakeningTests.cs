namespace VIDA.Tests.Units;

public class AwakeningTests : UnitTest
{
    [Theory]
    [InlineData(0, 10, 0, 0, 0, 1)] // the first costs nothing here
    [InlineData(1, 10, 5, 0, 0, 2)]
    [InlineData(1, 10, 2, 2, 1, 2)] // all kinds count together
    [InlineData(1, 10, 14, 0, 0, 2)] // too few for another
    [InlineData(1, 2, 100, 0, 0, 2)]
    public void Shards_bring_whole_levels_up_to_the_limit(int level, int cap, int unit, int element, int common, int reached)
    {
        LoadMaster();
        Assert.Equal(reached, UnitKakeraWindow.CalcCanAwakeMaxLv(level, cap, unit, element, common));
    }
}
