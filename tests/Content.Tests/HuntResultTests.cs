/*
 * Checks the window that tells the result of a raid battle. Both tests copy it onto a canvas made
 * for the test; one lets it play through a battle's result from the shared GameManager, and the
 * other fills a reward list directly. Boss and result have to be set before the window starts, and
 * Dispose puts a blank result back.
 */
using VIDA;

namespace Content.Tests;

/// <summary>What shows after a battle of the hunt.</summary>
public sealed class HuntResultTests : WorldTest
{
    private readonly GameObject stage;

    public HuntResultTests()
    {
        LoadTables();
        stage = new("stage", typeof(Canvas)); // not before the game plays, or nothing on it would start
    }

    public override void Dispose()
    {
        Objects.DestroyNow(stage);
        GameManager.Instance.RaidBtlEndParam = new();
        base.Dispose();
    }

    /// <summary>
    /// RR_SMALL shows one tile and RR_FAIR two, so both together make three.
    /// </summary>
    [Theory]
    [InlineData("", "", 0, 0)]
    [InlineData("RR_SMALL", "", 1, 0)]
    [InlineData("", "RR_FAIR", 0, 2)] // one kind alone must not end the row
    [InlineData("RR_SMALL RR_FAIR", "RR_SMALL", 3, 1)]
    public void Each_kind_of_pay_shows_after_the_damage(string ratio, string amount, int ratioTiles, int amountTiles)
    {
        var master = GameManager.Instance.MasterParam;
        GlobalVars.CurrentRaidBossId.Set(master.GetRaidBossAll(1)[0].Id);
        GameManager.Instance.RaidBtlEndParam = new() { total_damage = 90, damage_ratio_reward_ids = Sets(ratio), damage_amount_reward_ids = Sets(amount) };
        var window = Objects.Copy(Resources.Load<GameObject>("UI/Raid/Result")!, stage.Transform).InChildren<RaidBattleResult>(inactive: true)!;
        GameLoop.Step(0.1);
        // The pay must still be hidden when the window has only just started.
        Assert.False(window.RewardObject.Active);
        var visitor = new Visitor { Breath = 5 };
        visitor.Until("All has been told", () => window.TotalDamage.Text.Text == "90" && (ratioTiles, amountTiles) == (Tiles(window.BattleRatioReward), Tiles(window.BattleAmountReward)));
        // Waits on after the counts are right, so that tiles which come late or twice are caught
        // by the second comparison.
        visitor.Frames(60);
        Assert.Equal((ratioTiles, amountTiles), (Tiles(window.BattleRatioReward), Tiles(window.BattleAmountReward)));
        Assert.Empty(Errors);

        static string[] Sets(string names) => names.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Tiles in a hidden list count as none.
        static int Tiles(RaidRewardListItem item) => item.GameObject.Active ? item.RewardList.Copies().Count : 0;
    }

    [Fact]
    public void An_emblem_that_a_guild_has_won_shows_its_picture()
    {
        var pay = Objects.Copy(Resources.Load<GameObject>("UI/Raid/Result")!, stage.Transform).InChildren<RaidBattleResult>(inactive: true)!.BattleRatioReward;
        Assert.True(pay.CreateList("RR_BANNER"));
        var shown = Assert.Single(pay.RewardList.Copies()).Get<RewardListItem>()!.RewardEmblem!.Get<Image>()!.Sprite;
        Assert.NotNull(shown);
        // Must be the very sprite from the guilds' sheet, not merely some picture.
        Assert.Same(Resources.Load<SpriteSheet>(GuildData.EMBLEM_SHEET)!.GetSprite("ge_tower"), shown);
    }
}
