/*
 * Plays the answers to a run of enhancements into the effect window and counts them until it
 * stops. Player, manager and settings are prepared first; then a pass of the loop sets the target
 * and calls Setup with the rune before and after a try. The stop button tells whether the window
 * means to go on.
 */
using VIDA;
using static VIDA.RuneEnhanceSettings;

namespace Content.Tests;

/// <summary>A run of tries to strengthen a rune, in the window that makes the next one after each answer.</summary>
public sealed class RuneRunTests : WorldTest
{
    /// <summary>
    /// Dust never runs out, so of the costs only gold can end a run.
    /// </summary>
    private const int Plenty = 1_000_000;

    public RuneRunTests()
    {
        LoadTables();
    }

    public override void Dispose()
    {
        base.Dispose();
        GameLoop.Reset();
    }

    /// <param name="levels">Of the rune after each answer. All of them say that the try has failed.</param>
    /// <param name="tries">After which the run is over.</param>
    [Theory]
    [InlineData(eEnhanceMode.Normal, 0, "1 1", 0, false, Plenty, 1)]
    [InlineData(eEnhanceMode.Limit_EnhanceCount, 3, "1 1 1 1", 0, false, Plenty, 3)]
    [InlineData(eEnhanceMode.Limit_PlusCount, 2, "0 1 1 2 2", 0, false, Plenty, 4)]
    [InlineData(eEnhanceMode.Limit_EnhanceCount, 9, "1 2 3 3", 0, false, Plenty, 3)]
    [InlineData(eEnhanceMode.Limit_EnhanceCount, 9, "1 1", 100, false, Plenty, 1)]
    [InlineData(eEnhanceMode.Limit_EnhanceCount, 3, "1 1 1 1", 100, true, Plenty, 3)]
    [InlineData(eEnhanceMode.Limit_EnhanceCount, 9, "1 1", 0, false, 0, 1)]
    public void A_run_ends_at_its_limit_or_when_the_next_try_makes_no_sense(
        eEnhanceMode mode, int limit, string levels, int gauge, bool usesGauge, int gold, int tries)
    {
        var player = GameManager.Instance.Player;
        player.Deserialize(new Json_PlayerData { gold = gold });
        player.Deserialize([new Json_Item { iid = 1, iname = "IT_RUNE_DUST", num = Plenty }]);
        // The gauge is given both to the player and to the window below. Full at 100, it ends the
        // run after one try unless the settings use it, in which case the limit of 3 decides.
        player.Deserialize([new Json_RuneEnforceGaugeData { rare = 2, val = gauge }]);
        var manager = new GameObject("Bench").Add<RuneManager>();
        var window = Objects.Copy(AssetManager.Load<GameObject>(RuneManager.PREFAB_PATH_RUNE_ENHANCE_EFFECT)!).Get<RuneEnhanceEffectWindow>()!;
        manager.EnhanceSettings.Setup(mode, limit, usesGauge);

        int done = 0;
        foreach (string level in levels.Split(' '))
        {
            // Set anew before each answer, for the window looks to the next try while it is set
            // up.
            FlowNode_ReqRuneEnhance.SetTarget(Ember(0), false);
            window.Setup(manager, Ember(0), Ember(int.Parse(level)), gauge);
            done++;
            // Hidden means that no further try follows. Most rows list more answers than tries, so
            // a run that goes too far is counted too high: "0 1 1 2 2" with a plus limit of 2 must
            // stop at the fourth, where level 2 is first reached.
            if (!window.mContinueEnhanceStopButton.GameObject.Active) break;
        }
        Assert.Equal(tries, done);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Both runes of an answer share one id, so they stand for the same rune at two levels.
    /// </summary>
    private static BindRuneData Ember(int level)
    {
        var rune = new RuneData();
        rune.Deserialize(new Json_RuneData { iid = 1, iname = "RN_EMBER_1", slot = 1, enforce = level, state = new() { basic = new() { iname = "RB_EMBER", val = 5 }, evo = [] } });
        return new BindRuneData(rune);
    }
}
