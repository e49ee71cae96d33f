/*
 * Writes a shop table with one row into a temporary data folder, lets AppealItemEventShop run for
 * two frames and checks the global flag it sets. Paths.Data is static, so the old value is kept
 * before the constructor changes it and is put back in Dispose.
 */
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
        string file = Path.Combine(folder, "Resources", "Data", "appeal", "AppealEventShop.json");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, $$"""[{"fields":{"appeal_id":"a","priority":{{priority}},"start_at":"{{start}}","end_at":"{{end}}"} }]""");
        // The flag starts as the opposite of what is expected, so a component that does nothing
        // fails in the closed cases too.
        GlobalVars.IsEventShopOpen.Set(!open);
        new GameObject("Door").Add<AppealItemEventShop>();
        Frame(2);
        Assert.Equal(open, GlobalVars.IsEventShopOpen.Get());
        // A start that is no date must leave an error as well as a closed shop; the other rows
        // must leave none.
        Assert.Equal(start == "sometime", Errors.Any());
    }
}
