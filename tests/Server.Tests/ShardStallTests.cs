using static VIDA.Network;

namespace Server.Tests;

public class ShardStallTests : SeasonedTest
{
    private const string Piece = "IT_SHARD_BRAMM", Token = "IT_COIN_SHARD";

    [Fact]
    public void Shards_cost_tokens_and_get_dearer_until_the_month_ends()
    {
        Assert.Equal((5, 25, 0, 20), Offer());
        Assert.Contains($"\"stat\":{(int)EErrCode.ShopBuyCostShort},", Buy(13)); // there are 60 tokens
        Assert.Contains($"\"stat\":{(int)EErrCode.ShopRefreshItemList},", Buy(26));
        Assert.Contains($"\"stat\":{(int)EErrCode.ShopRefreshItemList},", Buy(-1));
        Buy(12);
        Assert.Equal(((5, 13, 12, 20), 0, 72), (Offer(), Stock(Token), Stock(Piece)));
        Calendar.Ahead += TimeSpan.FromDays(31);
        Assert.Equal((5, 25, 0, 20), Offer());
    }

    [Fact]
    public void Shards_of_nobody_become_those_of_one_of_the_crew()
    {
        Assert.Equal(EErrCode.ConvertAnotherItem, Turn("IT_SHARD_WATER", Piece, 1)); // Bramm is of fire
        Assert.Equal(EErrCode.ConvertAnotherItem, Turn("IT_SHARD_ALL", "IT_SHARD_RENN", 1));
        Assert.Equal(EErrCode.ConvertAnotherItem, Turn("IT_SHARD_ALL", "IT_SHARD_QUILL", 1)); // nobody of the crew
        Assert.Equal(EErrCode.ConvertAnotherItem, Turn("IT_SHARD_FIRE", Piece, 31));
        Assert.Equal(EErrCode.ConvertAnotherItem, Turn("IT_SHARD_FIRE", Piece, -1));
        Assert.Equal(EErrCode.Success, Turn("IT_SHARD_FIRE", Piece, 10));
        Assert.Equal(EErrCode.Success, Turn("IT_SHARD_ALL", Piece, 15));
        Assert.Equal((40, 0, 85), (Stock("IT_SHARD_FIRE"), Stock("IT_SHARD_ALL"), Stock(Piece)));

        EErrCode Turn(string from, string into, int count) => OutcomeOf(new ReqConvertPiece(from, into, count, null!));
    }

    private string Buy(int count) => Ask(new ReqUnitPieceShopBuypaid("UP_GLAZE", Piece, count));

    private (int Cost, int Left, int Bought, int Days) Offer()
    {
        using var answer = System.Text.Json.JsonDocument.Parse(Ask(new ReqUnitPieceShopItemList()));
        var offer = answer.RootElement.GetProperty("body").GetProperty("shopitems").EnumerateArray().Single(static offer => offer.GetProperty("iname").GetString() == Piece);
        return (Number("cost_num"), Number("maxnum"), Number("boughtnum"), Number("expired_at") / 86400);

        int Number(string name) => offer.TryGetProperty(name, out var value) ? value.GetInt32() : 0;
    }
}
