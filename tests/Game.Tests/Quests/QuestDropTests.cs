using VIDA.Tests.Data;

namespace VIDA.Tests;

public class QuestDropTests : DataTest
{
    [Theory]
    [InlineData("2026/04/01", "IT_BASE")] // the market has not begun
    [InlineData("2026/07/01", "IT_EARLY")] // of two variants the one that began first
    [InlineData("2026/07/20", "IT_LATE")]
    [InlineData("2026/10/01", "IT_BASE")]
    public void A_variant_replaces_the_table_for_its_time(string date, string expected)
    {
        SimpleDropTableList tables = new();
        foreach (var json in new[]
                 {
                     new JSON_SimpleDropTableParam { iname = "Q:late", begin_at = "2026/06/20", end_at = "2026/08/01", droplist = ["IT_LATE"] },
                     new JSON_SimpleDropTableParam { iname = "Q:early", begin_at = "2026/06/01", end_at = "2026/07/10", droplist = ["IT_EARLY"] },
                     new JSON_SimpleDropTableParam { iname = "Q:never", end_at = "soon", droplist = ["IT_NEVER"] },
                     new JSON_SimpleDropTableParam { iname = "Q", droplist = ["IT_BASE"] },
                 })
        {
            var table = new SimpleDropTableParam();
            table.Deserialize(json);
            tables.smp_drp_tbls.Add(table);
        }
        Json.Item = [.. new[] { "IT_BASE", "IT_EARLY", "IT_LATE", "IT_NEVER" }.Select(static iname => new JSON_ItemParam { iname = iname })];
        LoadMaster();

        var items = QuestDropParam.GetCurrTimeDropItems([tables], DateTime.Parse(date, System.Globalization.CultureInfo.InvariantCulture));

        Assert.Equal(expected, Assert.Single(items!)!.iname);
    }
}
