using Server.Calls;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>What a player has of a version whose tables knew more: it waits in the save, and everything else goes on.</summary>
public sealed class UnknownNameTests : SeasonedTest
{
    private const string Gone = "XX_GONE";

    [Theory]
    [InlineData("artifact")]
    [InlineData("card")]
    [InlineData("item")]
    [InlineData("mission")]
    [InlineData("offer")]
    [InlineData("quest")]
    [InlineData("rune")]
    [InlineData("unit")]
    public void A_thing_that_the_game_no_longer_knows_locks_nobody_out(string kind)
    {
        var hub = GameManager.Instance;
        hub.Player.Deserialize(Now.artifacts);
        int artifacts = hub.Player.Artifacts.Count;

        Assert.Equal(EErrCode.Success, OutcomeOf("test/outdated", $"'kind':'{kind}'"));

        foreach (string path in (string[])["login", "home", "unit/concept/skinlist", "product/hotdeal/generate", "party_decks", "mail"])
            Assert.Equal((path, EErrCode.Success), (path, OutcomeOf(path, path == "mail" ? "'page':1,'isPeriod':0,'isRead':0" : "")));
        var all = Now;
        hub.Player.Deserialize(all.player);
        hub.Player.Deserialize(all.units);
        hub.Player.Deserialize(all.items);
        hub.Player.Deserialize(all.artifacts);
        hub.Player.Deserialize(all.concept_cards);
        Assert.Equal(artifacts, hub.Player.Artifacts.Count);
        Assert.All(hub.Player.Artifacts, static artifact => Assert.NotNull(artifact.ArtifactParam));
    }

    [Answers("test/outdated")]
    internal static void Add(Call call)
    {
        var player = call.Player;
        _ = call.Text("kind") switch
        {
            "artifact" => player.Artifacts.Add(new() { iid = player.NextId(), iname = Gone }),
            "card" => player.Cards.Add(new() { iid = player.NextId(), iname = Gone }),
            "item" => player.Items.Add(new() { iname = Gone, num = 1 }),
            "mission" => player.Trophies.Add(new() { iname = Gone }),
            "offer" => player.Deals.Add(new() { product_id = Gone, buy_coin_product_id = Gone, start_time = call.Now, end_time = call.Now + 3600 }),
            "quest" => player.Quests.Add(new() { i = Gone }),
            "rune" => player.Runes.Add(new() { iid = player.NextId(), iname = Gone }),
            _ => (object)player.Units.Add(new() { iid = player.NextId(), iname = Gone }),
        };
    }
}
