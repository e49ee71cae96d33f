using static VIDA.Network;

namespace Server.Tests;

/// <summary>The chances that the kiln names, from which it draws.</summary>
public class SummonTests : SeasonedTest
{
    [Fact]
    public void Whoever_is_featured_comes_more_often_there_than_on_any_day() => Assert.True(ChanceOf("UN_V2_ELSPETH", "rose") > 2 * ChanceOf("UN_V2_ELSPETH", "coin"));

    [Theory]
    [InlineData(EConnectMode.Offline)]
    [InlineData(EConnectMode.Online)]
    public void The_plain_kiln_lists_what_came_and_lets_the_player_go(EConnectMode mode)
    {
        Mode = mode;
        var player = GameManager.Instance.Player;
        int gold = player.Gold;
        var node = new GameObject("kiln").Add<FlowNode_ExecGacha>();
        (node.GachaScene_Normal, node.Offers) = ("PlainKiln", ["SECONDS_1"]);
        var visitor = new Visitor();

        node.OnActivate(10);
        visitor.Until("The scene lists what came", static () => Objects.Find("LeaveKiln") is { ActiveInHierarchy: true });
        Assert.Equal(gold - (mode == EConnectMode.Offline ? FlowNode_ExecGacha.GACHA_GOLD_COST : 2000), player.Gold);
        Objects.Find("LeaveKiln")!.Get<Button>()!.Clicked.Invoke();
        visitor.Until("It has gone", () => !node.Enabled && !Objects.Find("PlainKiln").Exists());
        Assert.Empty(Errors);
    }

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
    public void Weights_belong_to_the_name_above_them()
    {
        Resources.Lay("LocalMaps/drop/test", new TextAsset { Bytes = "5\nA\r\n0\n10\nB\n0"u8.ToArray() });
        Assert.Equal([(5, null), (0, "A"), (10, "A"), (0, "B")], GachaOffline.MakeDropTable("LocalMaps/drop/test"));
        Assert.Equal("none", new GachaOffline().ExecGacha("nowhere"));
    }

    private double ChanceOf(string unit, string tab)
    {
        string id = Read<Json_GachaList>(Ask("gacha")).gachas!.First(gacha => gacha.group == tab).iname;
        var drops = Read<Json_GachaRateParam>(Ask("gacha/slot_info", $"\"gachaid\":\"{id}\"")).drops!;
        return drops.Where(drop => drop.iname == unit).Sum(static drop => drop.rate) / (double)drops.Sum(static drop => drop.rate);
    }
}
