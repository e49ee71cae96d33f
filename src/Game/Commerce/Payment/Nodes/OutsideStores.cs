using System.Text;

namespace VIDA;

/// <summary>Ten gems for tools that play without a server. A server sees what its receipt is, and refuses.</summary>
[NodeType("System/Buy/BuyCoin", DefaultNodeColor)]
[Pin(0, "Buy", PinTypes.Input, 0), Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_BuyCoin : RequestNode<Json_PlayerDataAll>
{
    private const int Gems = 10;

    protected override WebAPI Ask() => new ReqProductBuy("p_10_coin", "test_receipt", "test_transactionid", ResponseCallback);

    protected override void Take(Json_PlayerDataAll body) => Player.Deserialize(body.player, PlayerData.EDeserializeFlags.Coin);

    protected override Action On(Network.EErrCode code) => OnFailed;

    protected override void Done(int pin)
    {
        if (IsOffline)
        {
            Player.DEBUG_ADD_COIN(0, Gems, 0);
            PhotonManager.Instance.EnableKeepAlive(true);
        }
        base.Done(pin);
    }
}

/// <summary>Writes down the address of the store on the web, which learns from it who comes.</summary>
[NodeType("Payment/MOLURL", DefaultNodeColor)]
[Pin(0, "set", PinTypes.Input, 0), Pin(1, "done", PinTypes.Output, 1)]
public class FlowNode_MOLURLSetter : FlowNode
{
    public string molURL = "https://store.tessaril.example/mol/?", urlVariableSaveName = "MOL_URL";

    public override void OnActivate(int pinID)
    {
        string language = GameUtility.Config_Language is "english" or "french" or "german" or "spanish" ? GameUtility.ConvertLanguageToISO639(GameUtility.Config_Language) : ""; // the store knows no others
        string query = $"player_id={GameManager.Instance.DeviceId}&language={language}&app_ver={Network.Version}";
        FlowNode_Variable.Set(urlVariableSaveName, molURL + Uri.EscapeDataString(Convert.ToBase64String(Encoding.UTF8.GetBytes(query))));
        ActivateOutputLinks(1);
    }
}
