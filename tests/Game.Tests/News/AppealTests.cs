namespace VIDA.Tests;

public sealed class AppealTests : GameTest
{
    private readonly string before = Paths.Data;
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public AppealTests() => Paths.Data = folder;

    public override void Dispose()
    {
        Paths.Data = before;
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }

    [Theory]
    [InlineData("2000/01/01", "2100/01/01", 1, true)]
    [InlineData("2000/01/01", "2100/01/01", 0, false)]
    [InlineData("2000/01/01", "2001/01/01", 1, false)]
    [InlineData("sometime", "2100/01/01", 1, false)]
    public void The_event_shop_is_open_while_a_row_that_has_some_weight_counts(string start, string end, int priority, bool open)
    {
        Write("AppealEventShop", $$"""{"fields":{"appeal_id":"a","priority":{{priority}},"start_at":"{{start}}","end_at":"{{end}}"} }""");
        GlobalVars.IsEventShopOpen.Set(!open);
        new GameObject("Door").Add<AppealItemEventShop>();
        Frame(2);
        Assert.Equal(open, GlobalVars.IsEventShopOpen.Get());
        Assert.Equal(start == "sometime", Errors.Any());
    }

    [Fact]
    public void One_row_follows_another_without_reading_the_table_again()
    {
        Write("AppealCharge", string.Join(',', new[] { ("1990", "2000"), ("2000", "2040"), ("2040", "2090") }
            .Select(static span => $$"""{"fields":{"appeal_id":"from {{span.Item1}}","start_at":"{{span.Item1}}/01/01","end_at":"{{span.Item2}}/01/01"} }""")));
        var rows = AppealChargeParam.Valid("Data/appeal/AppealCharge");
        Assert.Equal("from 2000", Assert.Single(rows, static row => row.IsActive).appeal_id);
        Calendar.Now = new(2050, 1, 1);
        Assert.Equal("from 2040", Assert.Single(rows, static row => row.IsActive).appeal_id);
    }

    private void Write(string table, string rows)
    {
        string file = Path.Combine(folder, "Resources", "Data", "appeal", table + ".json");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, $"[{rows}]");
    }
}
