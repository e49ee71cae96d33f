namespace VIDA;

/// <summary>Counts the coins that come with summons, and says until when they are good. A shop that takes one of them decides which are meant.</summary>
public class UlmySummonCoin : Widget
{
    public string[] eventCoinList = [];

    /// <summary>Holds the count and the text, and hides until the coin is known.</summary>
    public GameObject? Body;
    public Label? Count, Text;

    private int coinCount = -1;

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(Body, false);
        Network.RequestAPI(new ReqEventShopList(Take));
    }

    protected override void Update()
    {
        if (Master.GetItemParam(GlobalVars.SummonCoinIName, false) is not { } coin || Player.GetItemAmount(coin.iname) is var count && count == coinCount) return;
        coinCount = count;
        GameUtility.SetGameObjectActive(Body, true);
        GameUtility.SetText(Count, count);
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
