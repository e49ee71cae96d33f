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
