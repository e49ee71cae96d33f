using Server.Calls;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>The chances that the kiln names, from which it draws.</summary>
public class SummonTests : SeasonedTest
{
    [Fact]
    public void Whoever_is_featured_comes_more_often_there_than_on_any_day() => Assert.True(ChanceOf("UN_V2_ELSPETH", "rose") > 2 * ChanceOf("UN_V2_ELSPETH", "coin"));

    [Fact]
    public void The_promise_of_the_rarest_is_told_as_it_is_kept() =>
        Assert.Equal(["5 diamonds: 100.00%"], Features.Summons.Pages("gacha/promise_rate").Where(static line => line.title is null).Select(static line => Telling.Read(line.text)));

    [Theory]
    [InlineData(EConnectMode.Offline)]
    [InlineData(EConnectMode.Online)]
    public void The_plain_kiln_lists_what_came_and_lets_the_player_go(EConnectMode mode)
    {
        Mode = mode;
        var player = GameManager.Instance.Player;
        int gold = player.Gold;
        var node = new GameObject("kiln").Add<FlowNode_ExecGacha>();
        (node.GachaScene_Normal, node.Offers) = ("PlainKiln", ["LITTLE_1"]);
        var visitor = new Visitor();

        node.OnActivate(10);
        visitor.Until("The scene lists what came", static () => Objects.Find("LeaveKiln") is { ActiveInHierarchy: true });
        Assert.Equal(gold - FlowNode_ExecGacha.GACHA_GOLD_COST, player.Gold);
        Objects.Find("LeaveKiln")!.Get<Button>()!.Clicked.Invoke();
        visitor.Until("It has gone", () => !node.Enabled && !Objects.Find("PlainKiln").Exists());
        Assert.Empty(Errors);
    }

    /// <summary>Its prices stand in the client, which must not promise what the server doesn't keep.</summary>
    [Fact]
    public void The_little_kiln_keeps_its_prices_and_its_limits()
    {
        Mode = EConnectMode.Online;
        (string Offer, int Gold, int Gems, bool Again)[] batches =
        [
            ("LITTLE_10", FlowNode_ExecGacha.GACHA_GOLD_MANY_COST, 0, true),
            ("LITTLE_CREW_1", 0, FlowNode_ExecGacha.GACHA_COIN_COST, false),
            ("LITTLE_CREW_10", 0, FlowNode_ExecGacha.GACHA_COIN_MANY_COST, false),
        ];
        Assert.DoesNotContain(Read<Json_GachaList>(Ask("gacha")).gachas!, static gacha => gacha.iname.StartsWith("LITTLE", StringComparison.Ordinal));
        foreach (var (offer, gold, gems, again) in batches)
        {
            var before = Now.player;
            Assert.Equal(EErrCode.Success, OutcomeOf("gacha/exec", $"'gachaid':'{offer}'"));
            var after = Now.player;
            Assert.Equal((gold, gems), (before.gold - after.gold, GemsOf(before) - GemsOf(after)));
            Assert.Equal(again ? EErrCode.Success : EErrCode.GachaLimitCntOver, OutcomeOf("gacha/exec", $"'gachaid':'{offer}'"));
        }
    }

    [Fact]
    public void No_banner_leads_to_a_summons_that_is_used_up()
    {
        bool wasShown = IsShown();
        GameManager.Instance.Player.SpentKilnTabs = ["first"];
        Assert.Equal((true, false), (wasShown, IsShown()));

        static bool IsShown() => Array.Exists(EventPopup.MakeValidBannerParams(), static banner => banner.iname == "BN_FIRST");
    }

    /// <summary>Nobody should pay gems while the like is free, lies in the bag or costs less just once.</summary>
    [Fact]
    public void The_kiln_tells_of_what_beats_paying_gems_until_it_is_used()
    {
        Mode = EConnectMode.Online;
        Assert.Equal(1, Waits());
        Assert.Equal(["FIRST_10: Price", "MORNING_1: Free", "PROMISE_1: Promise", "TICKET_1: Tickets"], Good("gacha"));
        Assert.All(Read<Json_GachaList>(Ask("gacha")).gachas![..4], static gacha => Assert.NotEqual(0, gacha.advice)); // where nobody has to look for them
        Assert.Equal(["LITTLE_CREW_1: Price", "LITTLE_CREW_10: Price"], Good("gacha/little"));
        foreach (string offer in (string[])["FIRST_10'", "FIRST_10','is_decision':1", "MORNING_1'", "PROMISE_1'", "LITTLE_CREW_10'", "LITTLE_CREW_1'"])
            Assert.Equal(EErrCode.Success, OutcomeOf("gacha/exec", $"'gachaid':'{offer}"));
        Assert.Equal(["TICKET_1: Tickets"], Good("gacha"));
        Assert.Empty(Good("gacha/little"));
        Assert.Equal(["first"], Read<JSON_HomeApiResponse>(Ask("home")).player!.kiln_spent!); // its banner goes; the morning's tile comes again
        Assert.Equal(0, Waits()); // tickets can wait
        for (int left = Stock("IT_KILN_TICKET"); left > 0; left -= 10)
            Assert.Equal(EErrCode.Success, OutcomeOf("gacha/exec", $"'gachaid':'TICKET_1','ticketnum':{Math.Min(left, 10)}"));
        Assert.Empty(Good("gacha"));

        int Waits() => Read<JSON_HomeApiResponse>(Ask("home")).player!.kiln_waits;
        string[] Good(string list) => [.. Read<Json_GachaList>(Ask(list)).gachas!.Where(static gacha => gacha.advice != 0).Select(static gacha => $"{gacha.iname}: {(SummonAdvice)gacha.advice}")];
    }

    /// <summary>Pennies lapse with the month. Fifteen tiles cost fewer gems than a summon that is sure of five diamonds.</summary>
    [Theory]
    [InlineData(19, 36, 5000, "MORNING_1 LITTLE_CREW_10 LITTLE_CREW_1 MORNING_1 MORNING_1")] // the first tile of a day is free
    [InlineData(19, 36, 300)]
    [InlineData(19, 30, 5000)]
    [InlineData(17, 36, 5000)]
    public void The_last_pennies_are_fired_where_they_cost_least(int days, int pennies, int gems, string way = "")
    {
        Mode = EConnectMode.Online;
        Calendar.Ahead += TimeSpan.FromDays(days);
        Ask("test/pennies", $"\"pennies\":{pennies},\"gems\":{gems}");
        List<string> fired = [];
        while (Read<Json_GachaList>(Ask("gacha")).penny_source is { Length: > 0 } source)
        {
            fired.Add(source);
            Assert.Equal(EErrCode.Success, OutcomeOf("gacha/exec", $"'gachaid':'{source}'"));
        }
        Assert.Equal(way, string.Join(' ', fired));
        var list = Read<Json_GachaList>(Ask("gacha"));
        Assert.Equal((way != "", days == 19 ? 1 : 0), (list.gachas!.Any(static gacha => gacha is { iname: "PROMISE_1", advice: (int)SummonAdvice.Promise }), list.pennies_lapse));
    }

    /// <summary>The third step of "Fire-born" is sure to bring Zahri, who may also come before.</summary>
    [Theory]
    [InlineData("ZAHRI", 790, true)]
    [InlineData("ZAHRI", 789, false)]
    [InlineData("ORIN", 5000, false)]
    public void Steps_that_end_with_a_newcomer_are_advised_to_whoever_can_pay_them_all(string missing, int gems, bool isAdvised)
    {
        Mode = EConnectMode.Online;
        Ask("test/miss", $"\"units\":\"{missing}\"");
        Ask("test/pennies", $"\"pennies\":0,\"gems\":{gems}");
        int taken = 0;
        for (; Read<Json_GachaList>(Ask("gacha")).gachas!.Any(static gacha => gacha is { iname: "FIRE_STEPS", advice: (int)SummonAdvice.Steps }); taken++)
            Assert.Equal(EErrCode.Success, OutcomeOf("gacha/exec", "'gachaid':'FIRE_STEPS'"));
        Assert.Equal(isAdvised, taken is > 0 and <= 3);
        Assert.Equal(isAdvised || missing != "ZAHRI", Now.units.Any(static unit => unit.iname == "UN_V2_ZAHRI"));
    }

    /// <summary>
    /// Ten come at once, of which some players keep only the rarest. The card that comes most can be chosen in the gilt frame; for tokens from the bag, only the other
    /// summon gives cards.
    /// </summary>
    [Theory]
    [InlineData("FRAME_10", 0, 5000, 0, false, 1, 1)]
    [InlineData("FRAME_10", 0, 5000, 0, true, 1, 2)]
    [InlineData("FRAME_10", 0, 299, 0, false, 0, 0)]
    [InlineData("FRAME_10", 22, 5000, 0, false, 0, 0)]
    [InlineData("CARDS_10", 0, 5000, 500, false, 1, 1)]
    public void Cards_are_advised_to_a_party_that_lacks_them_and_soon_no_more(string best, int cards, int gems, int tokens, bool keepsRarest, int least, int most)
    {
        Mode = EConnectMode.Online;
        Ask("test/cards", $"\"left\":{cards},\"tokens\":{tokens}");
        Ask("test/pennies", $"\"pennies\":0,\"gems\":{gems}");
        if (keepsRarest) Ask("gacha/option/set", "'options':{'is_skip_animation':0,'auto_disassembly_rare2':1,'auto_disassembly_rare3':1}");
        Frame(ForTheFrame[0]);
        int taken = 0;
        while (Read<Json_GachaList>(Ask("gacha")).gachas!.Where(static gacha => gacha is { iname: "CARDS_10" or "FRAME_10", advice: (int)SummonAdvice.Cards }).ToArray() is [var good])
        {
            Assert.Equal(best, good.iname);
            Assert.Equal(EErrCode.Success, OutcomeOf("gacha/exec", $"'gachaid':'{best}'"));
            taken++;
        }
        Assert.InRange(taken, least, most);
    }

    [Answers("test/cards")]
    internal static void LoseCards(Call call)
    {
        foreach (var card in call.Player.Cards.All.Skip((int)call.Number("left")).ToArray()) call.Player.Cards.Remove(card.iid);
        call.Player.Items.Change("IT_COIN_CARD")!.num = (int)call.Number("tokens");
    }

    [Answers("test/pennies")]
    internal static void SavePennies(Call call)
    {
        call.Player.Items.Change(GachaWindow.SummonCoinItem)!.num = (int)call.Number("pennies");
        call.Player.Data.Change().coin = new() { free = (int)call.Number("gems") };
    }

    /// <summary>This crew has Elspeth, as every crew does, but none of the others.</summary>
    [Theory]
    [InlineData(GachaButton.BUTTON_IMAGE_MANY, 9, "UN_V2_UMBREY", "UN_V2_SABET")]
    [InlineData(GachaButton.BUTTON_IMAGE_DEFAULT, 2, "UN_V2_ELSPETH", "UN_V2_INGRIT")]
    [InlineData(GachaButton.BUTTON_IMAGE_MANY, 1, "UN_V2_ELSPETH", "UN_V2_INGRIT")]
    [InlineData(GachaButton.BUTTON_IMAGE_DEFAULT, 0)]
    public void Gems_are_advised_only_where_all_who_are_featured_are_new_or_all_who_are_new_are_featured(int colour, int newcomers, params string[] featured)
    {
        GameManager.Instance.Player.FreeGachaCoin.at = VIDA.Network.GetServerTime();
        var units = featured.Select(GameManager.Instance.MasterParam.GetUnitParam).ToList();
        Assert.Equal(colour, ColourOf(new() { num = 10, coin = 500, units = units, newcomers = newcomers }));
    }

    /// <summary>Whoever can pay them three times has enough left for the crew.</summary>
    [Theory]
    [InlineData(GachaButton.BUTTON_IMAGE_MANY, 54_000)]
    [InlineData(GachaButton.BUTTON_IMAGE_DEFAULT, 53_999)]
    [InlineData(GachaButton.BUTTON_IMAGE_DEFAULT, 54_000, 1)]
    [InlineData(GachaButton.BUTTON_IMAGE_DEFAULT, 54_000, 10, true)]
    public void Ten_for_gold_are_advised_to_the_rich_once_nothing_is_free(int colour, int gold, int tiles = 10, bool isFree = false)
    {
        var player = GameManager.Instance.Player;
        player.GainGold(gold - player.Gold);
        (player.FreeGachaGold.num, player.FreeGachaGold.at) = (isFree ? 0 : 1, VIDA.Network.GetServerTime());
        Assert.Equal(colour, ColourOf(new() { category = "gold", num = tiles, gold = 18_000 }));
    }

    private static int ColourOf(GachaParam offer)
    {
        var button = new GameObject("button").Add<GachaButton>();
        button.gachaBtn = new GameObject("face");
        var face = button.gachaBtn.Add<ImageArray>();
        face.Images = new Sprite[4];
        button.SetupGachaButtonParam(new(GachaTopParamNew.Of(offer)));
        button.UpdateUI();
        return face.ImageIndex;
    }

    /// <summary>Whoever is in the room at midnight still sees the price of the second tile.</summary>
    [Fact]
    public void The_first_tile_of_a_day_is_free_whatever_the_player_was_ready_to_pay()
    {
        Mode = EConnectMode.Online;
        Assert.Equal([0, 30], new[] { Spend(), Spend() });

        int Spend()
        {
            int before = GemsOf(Now.player);
            Ask("gacha/exec", "\"gachaid\":\"MORNING_1\"");
            return before - GemsOf(Now.player);
        }
    }

    [Fact]
    public void A_final_choice_stands_until_the_next_round()
    {
        Mode = EConnectMode.Online;
        const string frame = "'gachaid':'FRAME_10'";
        string[] cards = ForTheFrame;
        Assert.Equal([EErrCode.NoGachaPickup, EErrCode.Success, EErrCode.CanNotChangePickupItems], new[] { OutcomeOf("gacha/exec", frame), Frame(cards[0]), Frame(cards[1]) });
        Calendar.Ahead += TimeSpan.FromDays(14);
        Assert.Equal([EErrCode.NoGachaPickup, EErrCode.Success], new[] { OutcomeOf("gacha/exec", frame), Frame(cards[1]) });
    }

    private string[] ForTheFrame => [.. Read<ReqGachaPickup.Response>(Ask("gacha/pickup", "'gachaid':'FRAME_10'")).pickups!.Select(static card => card.iname)];

    /// <summary>From then on, this card comes more often than its like.</summary>
    private EErrCode Frame(string card) => OutcomeOf("gacha/pickup/set", $"'gachaid':'FRAME_10','pickups':[{{'itype':'concept_card','iname':'{card}'}}]");

    [Fact]
    public void Tiles_that_still_wait_have_brought_no_pennies()
    {
        Mode = EConnectMode.Online;
        GameManager.Instance.Player.GainItem(GachaWindow.SummonCoinItem, 12);
        (GlobalVars.SummonCoinIName, GlobalVars.LocalSummonCoin) = (GachaWindow.SummonCoinItem, 0); // as the game starts
        string id = Read<Json_GachaList>(Ask("gacha")).gachas!.First(static gacha => gacha.group == "first").iname;
        Ask("gacha/exec", $"\"gachaid\":\"{id}\"");
        GachaResultData.Reset();
        new GameObject("kiln").Add<FlowNode_ReqGachaPending>().OnActivate(FlowNode_ReqGachaPending.PIN_IN_REQUEST);
        Until(static () => GachaResultData.IsPending);

        var gained = new GameObject("gained").Add<UlmyItemObtainedWindow>();
        (gained.textAmount, gained.textItem) = (new GameObject("amount").Add<Label>(), new GameObject("item").Add<Label>());
        gained.Activated(UlmyItemObtainedWindow.PIN_IN_CHECK);
        Assert.Equal("", gained.textAmount.Text);
    }

    [Fact]
    public void No_cards_are_fired_for_a_full_album_and_the_player_hears_why()
    {
        Mode = EConnectMode.Online;
        Ask("test/album");
        new GameObject("kiln").Add<FlowNode_ExecGacha2>().OnExecGacha(new("CARDS_10", 300, "", GachaCostType.COIN, GachaCategory.NONE, false, false));
        new Visitor().Until("It says why", static () => Visitor.Sees("Your album has no room"));
        Assert.Equal(EErrCode.GachaItemMax, OutcomeOf("gacha/exec", "\"gachaid\":\"CARDS_10\""));
        Assert.Equal(EErrCode.Success, OutcomeOf("gacha/exec", "\"gachaid\":\"EVERYDAY_10\""));
    }

    /// <summary>Of the cards with three diamonds, By Appointment brings Quill, whom the crew lacks.</summary>
    [Fact]
    public void A_card_that_brings_somebody_is_kept_whatever_is_traded_at_once()
    {
        Ask("test/grow");
        Assert.Equal(EErrCode.Success, OutcomeOf("gacha/option/set", "'options':{'is_skip_animation':0,'auto_disassembly_rare2':1,'auto_disassembly_rare3':1}"));
        List<Json_DropInfo> duels = [];
        for (int i = 0; i < 40 && duels.Count < 2; i++)
            duels.AddRange(Read<Json_GachaResult>(Ask("gacha/exec", "\"gachaid\":\"CARDS_10\"")).add!.Where(static drop => drop.iname == "CC_DUEL"));
        Assert.Equal([(0, "UN_V2_QUILL"), (1, "")], duels.Take(2).Select(static drop => (drop.is_disassemble, drop.get_unit ?? "")));
        Assert.Contains(Now.units, static unit => unit.iname == "UN_V2_QUILL");
    }

    [Fact]
    public void Artifacts_from_the_kiln_wait_in_the_letterbox_while_the_box_is_full()
    {
        Ask("test/armoury");
        int owned = Now.artifacts.Length, mails = Now.player.mail_count;
        var drops = Read<Json_GachaResult>(Ask("gacha/exec", "\"gachaid\":\"FERRULE_1\"")).add!;
        Assert.Equal([1], drops.Select(static drop => drop.is_gift));
        Assert.Equal((owned, mails + 1), (Now.artifacts.Length, Now.player.mail_count));
    }

    /// <summary>Paid with gems, tiles come one by one; else on pages of ten.</summary>
    [Theory]
    [InlineData(4, "coin")]
    [InlineData(4, "gold")]
    [InlineData(14, "gold")]
    public void The_show_comes_to_its_end_whatever_comes_out(int tiles, string paid)
    {
        Json_DropInfo[] kinds =
        [
            new() { type = "unit", iname = "UN_V2_ORIN", num = 1, is_new = 1 },
            new() { type = "item", iname = GameManager.Instance.MasterParam.GetUnitParam("UN_V2_RENN").piece, iname_origin = "UN_V2_RENN", num = 20 },
            new() { type = "concept_card", iname = "CC_TILERS_ROW", get_unit = "UN_V2_QUILL", num = 1 },
            new() { type = "item", iname = "IT_BREAD", num = 3 },
        ];
        var drops = GachaDropData.ReadAll([.. Enumerable.Range(0, tiles).Select(i => kinds[i % kinds.Length])]);
        GachaResultData.Init(drops, null, null, null, new() { type = paid }, false, -1, -1);
        var stage = new GameObject("stage", typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler));
        Objects.Copy(AssetManager.Load<GameObject>("UI/GachaAnim2")!, stage.Transform);
        bool over = false;
        GlobalEvent.AddListener("KILN_SHOW_OVER", _ => over = true);

        int frame = 0;
        new Visitor { Patience = 6000 }.Until("The show is over", () =>
        {
            if (frame++ % 10 == 0) Objects.All<TouchController>().FirstOrDefault()?.OnClick?.Invoke(default);
            return over;
        });
        Assert.Equal(tiles, drops.Count);
        Assert.Empty(Errors);
    }

    /// <param name="missing">Of those with five diamonds. Umbrey and Sabet are featured.</param>
    [Theory]
    [InlineData(2, "UMBREY", "SABET")]
    [InlineData(2, "UMBREY", "SABET", "ORIN", "ZAHRI")]
    [InlineData(1, "SABET", "ORIN", "ZAHRI")]
    [InlineData(1, "ORIN", "ZAHRI")]
    [InlineData(0)]
    public void A_first_firing_is_kept_with_as_many_newcomers_as_can_be_hoped_for(int enough, params string[] missing)
    {
        Mode = EConnectMode.Online;
        Ask("test/miss", $"\"units\":\"{string.Join(' ', missing)}\"");
        Assert.Equal(enough, Read<Json_GachaResult>(Ask("gacha/exec", "\"gachaid\":\"FIRST_10\"")).enough);
        Assert.Equal(enough, Read<Json_PendingGachaResponse>(Ask("gacha/pending")).enough);
    }

    [Answers("test/miss")]
    private static void Miss(Call call)
    {
        foreach (string unit in (string[])["ELSPETH", "ORIN", "ZAHRI", "UMBREY", "SABET"])
            if (!call.Player.Owns("UN_V2_" + unit)) call.Grant(RewardType.Unit, "UN_V2_" + unit, 1);
        foreach (var unit in call.Player.Units.All.Where(unit => call.Text("units").Split(' ').Contains(unit.iname[6..])).ToArray()) call.Player.Units.Remove(unit.iid);
    }

    /// <param name="best">The rest are new, but have three diamonds.</param>
    [Theory]
    [InlineData("ORIN SABET", 0, 4, 2, true)]
    [InlineData("ORIN SABET", 1, 4, 2, true)]
    [InlineData("ORIN SABET", 2, 4, 2, false)]
    [InlineData("ORIN ORIN ORIN", 1, 4, 2, false)]
    [InlineData("ORIN", 1, 4, 1, false)]
    [InlineData("ORIN SABET", 1, 0, 2, false)]
    public void Another_draw_is_advised_until_enough_of_the_best_came(string best, int newcomers, int left, int enough, bool isAdvised)
    {
        var drops = GachaDropData.ReadAll([.. best.Split(' ').Select((unit, i) => Came(unit, i < newcomers)), Came("QUILL", true), Came("COLM", true)]);
        GachaResultData.Init(drops, null, null, null, null, false, 1, left, enough);
        Assert.Equal(isAdvised, GachaResultData.PaysToRedraw);

        static Json_DropInfo Came(string unit, bool isNew) => new() { type = "unit", iname = "UN_V2_" + unit, num = 1, is_new = isNew ? 1 : 0 };
    }

    [Fact]
    public void Weights_belong_to_the_name_above_them()
    {
        Resources.Lay("LocalMaps/drop/test", new TextAsset { Bytes = "5\nA\r\n0\n10\nB\n0"u8.ToArray() });
        Assert.Equal([(5, null), (0, "A"), (10, "A"), (0, "B")], GachaOffline.MakeDropTable("LocalMaps/drop/test"));
        Assert.Equal("none", new GachaOffline().ExecGacha("nowhere"));
    }

    private static int GemsOf(Json_PlayerData player) => player.coin.free + player.coin.paid + player.coin.com;

    private double ChanceOf(string unit, string tab)
    {
        string id = Read<Json_GachaList>(Ask("gacha")).gachas!.First(gacha => gacha.group == tab).iname;
        var drops = Read<Json_GachaRateParam>(Ask("gacha/slot_info", $"\"gachaid\":\"{id}\"")).drops!;
        return drops.Where(drop => drop.iname == unit).Sum(static drop => drop.rate) / (double)drops.Sum(static drop => drop.rate);
    }
}
