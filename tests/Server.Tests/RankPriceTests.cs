namespace Server.Tests;

public class RankPriceTests : SeasonedTest
{
    /// <summary>The game reckons the price by itself, through the recipes of all pieces that have to be made; so does the server.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_rank_takes_what_the_question_before_it_tells(bool isAllIn)
    {
        var player = GameManager.Instance.Player;
        int compared = 0;
        foreach (var (id, j) in player.Units!.SelectMany(static unit => unit.Jobs!.Select((_, j) => (unit.UniqueID, j))).ToArray())
        {
            var unit = player.FindUnitDataByUniqueID(id)!;
            unit.SetJobIndex(j);
            var (job, cap) = (unit.CurrentJob!, unit.GetJobRankCap());
            var (cost, target) = (0, 0);
            var (isMaster, isMax) = (false, false);
            Dictionary<string, int>? told = null;
            bool isOffered = unit.CheckJobRankUpAllEquip(j, !isAllIn) && job.Rank > 0 && job.Rank < cap;
            if (!isOffered || !job.CanAllEquip(unit, ref cost, ref told, ref target, ref isMaster, ref isMax, null, isAllIn)) continue;

            foreach (var back in player.GetJobRankUpReturnItemData(unit, j) ?? []) told![back.ItemID!] = told.GetValueOrDefault(back.ItemID!) - back.Num;
            var expected = player.Items.ToDictionary(static item => item.ItemID!, item => item.NumNonCap - told!.GetValueOrDefault(item.ItemID!));
            int gold = player.Gold - cost;
            var answer = Read(Ask(new ReqJobRankupAll(id, unit.GetJobSetParam(j)!.iname, false, job.Rank, Math.Max(target, job.Rank + 1), isMax, Nothing)));
            player.Deserialize(answer.player);
            player.Deserialize(answer.items);
            player.Deserialize(answer.units);

            Assert.Equal(gold, player.Gold);
            Assert.All(expected, item => Assert.Equal((item.Key, item.Value), (item.Key, player.GetItemAmount(item.Key, noCap: true))));
            compared++;
        }
        Assert.True(compared > 5);
    }

    [Fact]
    public void What_is_missing_for_the_next_rank_is_just_enough_for_it()
    {
        const string clay = "IT_MATERIAL_CLAY";
        var player = GameManager.Instance.Player;
        var unit = player.Units!.First(PlayerData.CanRankUp);
        foreach (var item in player.Items.Where(static item => item.ItemType == EItemType.Equip).ToArray()) player.GainItem(item.ItemID!, -item.Num); // so all has to be made
        player.GainItem(clay, 8 - player.GetItemAmount(clay));
        int reached = Reach();
        var (material, count) = Assert.Single(player.FindMissingMaterials(unit, reached));

        player.GainItem(clay, count - 1);
        int almost = Reach();
        player.GainItem(clay, 1);
        Assert.Equal((clay, reached, reached + 1), (material.iname, almost, Reach()));

        int Reach()
        {
            var (cost, target) = (0, 0);
            var (isMaster, isMax) = (false, false);
            Dictionary<string, int>? pieces = null;
            unit.CurrentJob!.CanAllEquip(unit, ref cost, ref pieces, ref target, ref isMaster, ref isMax, null, true);
            return target;
        }
    }

    [Fact]
    public void Nobody_is_sent_to_go_up_who_lacks_a_single_coin_for_the_pieces()
    {
        var player = GameManager.Instance.Player;
        var unit = player.Units!.First(PlayerData.CanRankUp);
        foreach (var piece in unit.CurrentJob!.Equips) player.GainItem(piece.ItemID!, -player.GetItemAmount(piece.ItemID!)); // so they have to be made
        var (cost, pieces) = (0, (Dictionary<string, int>?)null);
        unit.CurrentJob.CanAllEquip(unit, ref cost, ref pieces, null);
        player.GainGold(cost - player.Gold);
        bool isEnough = PlayerData.CanRankUp(unit);
        player.GainGold(-1);

        Assert.True(cost > 0);
        Assert.Equal((true, false), (isEnough, PlayerData.CanRankUp(unit)));
    }
}
