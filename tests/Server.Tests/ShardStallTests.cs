using static VIDA.Network;

namespace Server.Tests;

public class ShardStallTests : SeasonedTest
{
    private const string Piece = "IT_SHARD_BRAMM", Token = "IT_COIN_SHARD";

    [Fact]
    public void Shards_cost_tokens_and_get_dearer_until_the_month_ends()
    {
        Assert.Equal((5, 25, 0), Offer());
        Assert.Contains($"\"stat\":{(int)EErrCode.ShopBuyCostShort},", Buy(13)); // there are 60 tokens
        Assert.Contains($"\"stat\":{(int)EErrCode.ShopRefreshItemList},", Buy(26));
        Assert.Contains($"\"stat\":{(int)EErrCode.ShopRefreshItemList},", Buy(-1));
        Buy(12);
        Assert.Equal(((5, 13, 12), 0, 72), (Offer(), Stock(Token), Stock(Piece)));
        Calendar.Ahead += TimeSpan.FromDays(31);
        Assert.Equal((5, 25, 0), Offer());
    }

    private string Buy(int count) => Ask(new ReqUnitPieceShopBuypaid("UP_GLAZE", Piece, count));

    private (int Cost, int Left, int Bought) Offer()
    {
        using var answer = System.Text.Json.JsonDocument.Parse(Ask(new ReqUnitPieceShopItemList()));
        var offer = answer.RootElement.GetProperty("body").GetProperty("shopitems").EnumerateArray().Single(static offer => offer.GetProperty("iname").GetString() == Piece);
        return (Number("cost_num"), Number("maxnum"), Number("boughtnum"));

        int Number(string name) => offer.TryGetProperty(name, out var value) ? value.GetInt32() : 0;
    }
}
