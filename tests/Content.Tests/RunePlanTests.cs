/*
 * Sets up a player and a rune, opens a copy of the plan window and flips its toggles in a given
 * order. The window must then name the way that pays by its index, or -1 if none can.
 */
using VIDA;

namespace Content.Tests;

/// <summary>The plan for a run of resets, in the window where the player makes it.</summary>
public sealed class RunePlanTests : WorldTest
{
    /// <summary>
    /// Gold and dust never run short, so only the gems decide whether the second way can be paid.
    /// </summary>
    private const int Plenty = 1_000_000;

    public RunePlanTests()
    {
        LoadTables();
    }

    public override void Dispose()
    {
        base.Dispose();
        GameLoop.Reset();
    }

    /// <param name="taps">The first way takes gold and dust, the second gems.</param>
    [Theory]
    [InlineData("", Plenty, -1)]
    [InlineData("2 1", Plenty, 1)]
    [InlineData("2 1", 0, 0)]
    [InlineData("2 1 2", Plenty, 0)]
    [InlineData("2 1 2 2", Plenty, 0)]
    [InlineData("2", 0, -1)]
    public void The_first_way_chosen_that_the_player_can_afford_pays(string taps, int gems, int paid)
    {
        var player = GameManager.Instance.Player;
        player.Deserialize(new Json_PlayerData { gold = Plenty, coin = new Json_Coin { free = gems } });
        player.Deserialize([new Json_Item { iid = 1, iname = "IT_RUNE_DUST", num = Plenty }]);
        var rune = new RuneData();
        rune.Deserialize(new Json_RuneData
        {
            iid = 1, iname = "RN_EMBER_1", slot = 1, enforce = 3, evo = 1, state = new() { basic = new() { iname = "RB_EMBER", val = 5 }, evo = [new() { iname = "RE_EMBER", val = 5, slot = 1 }] },
        });
        var plan = Objects.Copy(AssetManager.Load<GameObject>(RuneResetStatusWindow.PREFAB_PATH_RUNE_RESET_STATUS_CONFIG_WINDOW)!).Get<RuneResetStatusConfigWindow>()!;
        plan.Setup(new BindRuneData(rune), static () => { });

        var ways = plan.AllInChildren<RuneResetEvoStatusPriorityChild>();
        // Taps count from 1, indices from 0, and a second tap switches a way off again. "2 1" puts
        // the second way first and gives 1; "2 1 2" leaves only the first, giving 0; "2 1 2 2"
        // brings the second back behind the first, still 0.
        foreach (string way in taps.Split(' ', StringSplitOptions.RemoveEmptyEntries)) ways[int.Parse(way) - 1].mTogglePriority.IsOn ^= true;
        // Without gems "2 1" falls through to the first way, and "2" alone has nothing to fall
        // back on, hence -1.
        Assert.Equal(paid, plan.GetEnoughCostIndex());
        Assert.Empty(Errors);
    }
}
