/*
 * Requests the player info, marked quiet, and passes the answer to Player with the Coin flag
 * alone, to refresh the coins.
 */
namespace VIDA;

[NodeType("Network/UpdateUserCoinInfo", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_UpdateUserCoinInfo : RequestNode<Json_PlayerDataAll>
{
    protected override WebAPI Ask() => new ReqPlayerInfo(ResponseCallback) { IsQuiet = true };

    protected override void Take(Json_PlayerDataAll body) => Player.Deserialize(body.player, PlayerData.EDeserializeFlags.Coin);
}
