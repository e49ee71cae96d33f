namespace VIDA;

/// <summary>Counts the coins that come with summons, and says until when they are good. A shop that takes one of them decides which are meant.</summary>
public class UlmySummonCoin : Widget
{
    public string[] eventCoinList = [];

    /// <summary>Holds the count and the text, and hides until the coin is known.</summary>
    public GameObject? Body;
    public Label? Count, Text;

    /// <summary>Leads to the summon that takes them.</summary>
    public Button? ToSummon;

    private (int Count, GachaParam? Summon) shown = (-1, null);

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(Body, false);
        ToSummon.OrNull()?.Clicked.Add(() => GachaWindow.Instance?.Open(shown.Summon?.group ?? ""));
        Network.RequestAPI(new ReqEventShopList(Take));
    }

    protected override void Update()
    {
        if (Master.GetItemParam(GlobalVars.SummonCoinIName, false) is not { } coin) return;
        var now = (Count: Player.GetItemAmount(coin.iname), Summon: GameManager.Instance.FindGachaFor(coin.iname));
        if (now == shown) return;
        shown = now;
        GameUtility.SetGameObjectActive(Body, true);
        GameUtility.SetText(Count, now.Summon is { } summon ? LocalizedText.Get("sys.KILN_PENNIES", now.Count, summon.item_num) : $"{now.Count}");
        GameUtility.SetText(Text, $"{LocalizedText.Get("sys.MAILBOX_PERIOD")} {coin.gl_summon_coin_expire}");
    }

    // It is only a counter: if there is no list, it stays away.
    private void Take(WWWResult www)
    {
        var shops = FlowNode_Network.ReadBody<JSON_ShopListArray>(www)?.shops;
        Network.RemoveAPI();
        Network.ResetError();
        GlobalVars.SummonCoinIName = EventShopList.Shown(shops).Select(static listed => listed.Message.costiname)
            .FirstOrDefault(coin => eventCoinList.Contains(coin)) ?? GlobalVars.SummonCoinIName;
    }
}
