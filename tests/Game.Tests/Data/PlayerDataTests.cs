/*
 * Checks how the player's state follows from the master data, the server's answers and the
 * server's clock. Changes to the fixture tables in Json come before LoadMaster, which has to read
 * them, and only then does Player take a server document through Deserialize. Times are written
 * relative to Noon, so the expected waits and ends can be worked out by hand. Kind and Own build
 * the rows of the item tests, where the names tie owned things to their master data.
 */
namespace VIDA.Tests.Data;

public class PlayerDataTests : DataTest
{
    [Fact]
    public void Energy_fills_with_time_until_it_is_full()
    {
        Json.Fix[0].stmnsec = 300;
        Json.Fix[0].stmnrec = 1;
        LoadMaster();
        Network.SetServerTime(Noon); // loading may have taken it into the next second
        // At 300 seconds a point, 400 seconds give one point, 17 to 18, and the 100 seconds left
        // over shorten the next wait to 200.
        Player.Deserialize(new Json_PlayerData { exp = 100, stamina = new Json_Stamina { pt = 17, max = 20, at = Noon - 400 } });

        Player.UpdateStamina();
        Assert.Equal((18, 200), (Player.Stamina, Player.GetNextStaminaRecoverySec()));

        // Now 4000 seconds have passed, enough for 13 points, but energy stops at the maximum of
        // 20, and once full there is no wait.
        Network.SetServerTime(Noon + 3600);
        Frame();
        Player.UpdateStamina();
        Assert.Equal((20, 0), (Player.Stamina, Player.GetNextStaminaRecoverySec()));
    }

    [Theory]
    [InlineData(0, 0)] // not fought yet
    [InlineData(Noon - 61, 0)]
    [InlineData(Noon - 10, 50)]
    public void After_a_challenge_in_the_arena_the_party_rests_and_only_then(long foughtAt, long rest)
    {
        Json.Fix[0].arenasec = 60;
        LoadMaster();
        Network.SetServerTime(Noon);

        // With a rest of 60 seconds, a fight 61 seconds ago leaves nothing to wait and one 10
        // seconds ago leaves 50.
        Player.Deserialize(new Json_PlayerData { exp = 100, arena = new Json_Arena { num = 5, at = foughtAt } });

        Assert.Equal(rest, Player.GetNextChallengeArenaCoolDownSec());
    }

    [Theory]
    [InlineData(0, 0)] // always open
    [InlineData(1, 0)]
    [InlineData(10, 3)]
    public void A_new_day_brings_back_the_tries_of_a_quest_unless_they_are_for_longer(int daysOpen, int used)
    {
        LoadMaster();
        var hub = GameManager.Instance;
        hub.Deserialize(new Json_QuestList { quests = [new() { iname = "ELITE", dayreset = 1 }] });
        hub.Deserialize(new JSON_QuestProgress { i = "ELITE", e = daysOpen * 86400, d = new() { num = 3 } });

        // Three tries are used up. The reset clears them where daysOpen is 0 or 1, while a quest
        // given ten days keeps its 3.
        Player.ResetQuestChallenges();

        Assert.Equal(used, hub.FindQuest("ELITE")!.dailyCount);
    }

    [Theory]
    [InlineData(100, 200, 5)]
    [InlineData(200, 100, 3)]
    public void Of_two_running_comforts_of_one_group_the_one_that_ends_last_counts(int three, int five, int tries)
    {
        const int extra = (int)ExpansionPurchaseParam.eExpansionType.ExtraCount;
        Json.ExpansionPurchase =
        [
            new() { iname = "THREE", group = "tries", expansion_type = extra, value = 3 }, new() { iname = "FIVE", group = "tries", expansion_type = extra, value = 5 },
        ];
        LoadMaster();
        // Both run at Noon, so the end decides and not the order or the value: ends at 100 and 200
        // choose FIVE and give 10 + 5 = 15, ends at 200 and 100 choose THREE and give 13.
        Player.Deserialize((Json_ExpansionPurchase[])[new() { iname = "THREE", expired_at = Noon + three }, new() { iname = "FIVE", expired_at = Noon + five }]);

        Assert.Equal(10 + tries, Player.GetChallengeLimitCount(ExpansionPurchaseParam.eExpansionType.ExtraCount, null, 10));
    }

    [Theory]
    [InlineData(1, 31, 0)] // a card that runs is lengthened by its days
    [InlineData(-1, 31, -1)] // a new one ends with its last day
    public void A_card_is_lengthened_or_begins_with_this_day(int daysLeft, int daysThen, int secondsThen)
    {
        (Json.Fix[0].vip_product, Json.Fix[0].vip_date, Json.Fix[0].premium_product) = ("CARD", 30, "SEASON");
        LoadMaster();
        Player.Deserialize(new Json_PlayerData { vip = new Json_Vip { expired_at = Noon + (daysLeft * 86400) } });

        // The order's id has "shop." before the "CARD" of the master data and must still be
        // matched to it.
        Player.SetOrderResult(new FulfillmentResult.OrderInfo { ProductId = "shop.CARD" });

        var now = TimeManager.ServerTime;
        // A card with one day left gets 30 more, so 31 days from now. An expired one counts from
        // midnight: 31 days less a second is 23:59:59 on the 30th day after today.
        Assert.Equal((daysLeft > 0 ? now : now.Date).AddDays(daysThen).AddSeconds(secondsThen), Player.VipExpiredAt);
    }

    [Theory]
    [InlineData(0, false, false)]
    [InlineData(100, true, false)]
    [InlineData(300, true, true)]
    public void Levels_open_features(int experience, bool shop, bool arena)
    {
        Json.Unlock = [new JSON_UnlockParam { iname = "Shop", lv = 2 }, new JSON_UnlockParam { iname = "Arena", lv = 3 }];
        LoadMaster();

        Player.Deserialize(new Json_PlayerData { exp = experience });

        Assert.Equal((shop, arena), (Player.CheckUnlock(UnlockTargets.Shop), Player.CheckUnlock(UnlockTargets.Arena)));
    }

    // A cap takes two pieces of felt and a band; a band takes three threads.
    [Theory]
    [InlineData(2, 1, 0, true, 10)]
    [InlineData(2, 0, 3, true, 15)]
    [InlineData(2, 0, 2, false, 15)]
    [InlineData(1, 1, 0, false, 10)]
    public void Things_are_made_of_things_that_can_be_made(int felt, int bands, int threads, bool possible, int cost)
    {
        Json.Item =
        [
            Kind("CAP", recipe: "CAP"), Kind("BAND", recipe: "BAND"), Kind("FELT"), Kind("THREAD"),
        ];
        Json.Recipe =
        [
            new JSON_RecipeParam { iname = "CAP", cost = 10, mat1 = "FELT", num1 = 2, mat2 = "BAND", num2 = 1 },
            new JSON_RecipeParam { iname = "BAND", cost = 5, mat1 = "THREAD", num1 = 3 },
        ];
        LoadMaster();
        Player.Deserialize((Json_Item[])[Own(1, "FELT", felt), Own(2, "BAND", bands), Own(3, "THREAD", threads)]);

        // Without a band, three threads make one on the way, so the price is 10 + 5 = 15. The
        // price is given even when the pieces fall short, as with two threads.
        Assert.Equal(possible, Player.CheckEnableCreateItem(Master.GetItemParam("CAP"), out _, out int price, out _));
        Assert.Equal(cost, price);
    }

    [Fact]
    public void Items_stay_the_same_objects_when_their_number_changes()
    {
        Json.Item = [Kind("SOUP")];
        LoadMaster();
        Player.Deserialize((Json_Item[])[Own(7, "SOUP", 2)]);
        var soup = Player.FindItemDataByItemID("SOUP");

        Player.Deserialize((Json_Item[])[Own(7, "SOUP", 5)]);
        // 5 + 200,000 runs past the cap of 999 that Kind sets, so the amount stops there.
        Player.GainItem("SOUP", 200_000);

        Assert.Same(soup, Player.FindItemDataByItemID("SOUP"));
        Assert.Equal(999, Player.GetItemAmount("SOUP"));
    }

    private static JSON_ItemParam Kind(string iname, string recipe = "") => new() { iname = iname, recipe = recipe, cap = 999 };

    private static Json_Item Own(long id, string iname, int number) => new() { iid = id, iname = iname, num = number };
}
