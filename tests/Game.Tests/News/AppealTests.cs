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
    public void A_row_counts_from_its_first_second_to_just_before_its_end()
    {
        Write("AppealEvent", """{"fields":{"appeal_id":"a","start_at":"2030/01/01 12:00:00","end_at":"2030/01/01 13:00:00"} }""");
        Assert.Equal([false, true, true, false], new DateTime[] { new(2030, 1, 1, 11, 59, 59), new(2030, 1, 1, 12, 0, 0), new(2030, 1, 1, 12, 59, 59), new(2030, 1, 1, 13, 0, 0) }
            .Select(now =>
            {
                Calendar.Now = now;
                return AppealEventMaster.Active("Data/appeal/AppealEvent").Length == 1;
            }));
    }

    [Fact]
    public void One_row_follows_another_without_reading_the_table_again()
    {
        Write("AppealCharge", string.Join(',', new[] { ("1990", "2000"), ("2000", "2040"), ("2040", "2090") }
            .Select(static span => $$"""{"fields":{"appeal_id":"from {{span.Item1}}","start_at":"{{span.Item1}}/01/01","end_at":"{{span.Item2}}/01/01"} }""")
            .Append("""{"fields":{"appeal_id":"faulty","start_at":"sometime","end_at":"2100/01/01"} }""")));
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
