namespace Server.Tests;

/// <summary>The chances that the kiln names, from which it draws.</summary>
public class SummonTests : SeasonedTest
{
    [Fact]
    public void Whoever_is_featured_comes_more_often_there_than_on_any_day() => Assert.True(ChanceOf("UN_V2_ELSPETH", "rose") > 2 * ChanceOf("UN_V2_ELSPETH", "coin"));

    private double ChanceOf(string unit, string tab)
    {
        string id = Read<Json_GachaList>(Ask("gacha")).gachas!.First(gacha => gacha.group == tab).iname;
        var drops = Read<Json_GachaRateParam>(Ask("gacha/slot_info", $"\"gachaid\":\"{id}\"")).drops!;
        return drops.Where(drop => drop.iname == unit).Sum(static drop => drop.rate) / (double)drops.Sum(static drop => drop.rate);
    }
}
