using Jx;

namespace VIDA;

/// <summary>Eats the chosen food.</summary>
[NodeType("System/ReqHealAp", DefaultNodeColor)]
[Pin(0, "ReqHealAp", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqHealAp : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled || DataSource.FindDataOfClass<ItemData>(GameObject, null) is not { } food) return;
        Enabled = true;
        ExecRequest(new ReqHealAp(food.UniqueID, this.Get<HealAp>()!.bar.UseItemNum, ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (Network.IsError || JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<Json_PlayerDataAll>>(www.text!).body is not { } answer)
        {
            OnRetry();
            return;
        }
        Network.RemoveAPI();
        var player = GameManager.Instance.Player;
        if (answer.player is not null) player.Deserialize(answer.player);
        player.Deserialize(answer.items);
        GameUtility.SetText(this.Get<HealAp>()?.now_ap, player.Stamina.ToString());
        MySound.Instance.PlaySEOneShot("SE_0011");
        Enabled = false;
        ActivateOutputLinks(1);
    }
}
