/*
 * Writes a prepared player into a dictionary set as EditorPlayerPrefs.Store and reads it into a
 * fresh PlayerData. Without a store, saving and loading must leave an empty player.
 */
using VIDA;

namespace Content.Tests;

/// <summary>The player as a tool without a server writes it down.</summary>
public sealed class SavedPlayerTests : WorldTest
{
    public SavedPlayerTests()
    {
        LoadTables();
        Prepare("QE_ST_01_01", level: 12);
        // Leaves the soup as the only item, so the expected list is exact.
        Player.ClearItems();
        Player.GainItem("IT_SOUP", 3);
    }

    private static PlayerData Player => GameManager.Instance.Player;

    public override void Dispose()
    {
        // The store is static; left in place, it would make the next test save for real.
        EditorPlayerPrefs.Store = null;
        base.Dispose();
    }

    [Fact]
    public void What_was_written_down_comes_back_without_items_that_no_longer_exist()
    {
        var store = EditorPlayerPrefs.Store = new Dictionary<string, object>();
        Player.Partys[0].SetUnitUniqueID(1, 3);
        Player.SavePlayerPrefs();
        (store["ItemNum"], store["Item1_Iname"]) = (2, "IT_GONE");

        // The store now claims two items, of which the second is unknown. It must be dropped
        // without an error.
        var loaded = new PlayerData();
        loaded.LoadPlayerPrefs();

        Assert.Equal(("UN_V2_ELSPETH", "JB_GATEWARDEN"), (store["Unit1_Iname"], store["Unit1_Job0_Iname"]));
        Assert.Equal(Player.Units!.Select(Essence), loaded.Units!.Select(Essence));
        Assert.Equal([("IT_SOUP", 3)], loaded.Items.Select(static item => (item.ItemID, item.Num)));
        Assert.Equal(3, loaded.Partys[0].GetUnitUniqueID(1));
        Assert.Empty(Errors);

        // Tuples compare by value, so units of two different players can be equal.
        static object Essence(UnitData unit) => (unit.UniqueID, unit.UnitID, unit.Lv, unit.Jobs![0].Rank, unit.Status.param.hp);
    }

    [Fact]
    public void In_the_game_nothing_is_kept()
    {
        Player.SavePlayerPrefs();
        Player.LoadPlayerPrefs();

        // The constructor gave the player units and soup, so both zeros come from the loading.
        Assert.Equal((0, 0), (Player.UnitNum, Player.Items.Count));
    }
}
