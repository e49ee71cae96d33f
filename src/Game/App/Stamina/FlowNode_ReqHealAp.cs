/*
 * Sends the bound food and the amount set on the bar, then shows the new stamina with a sound
 * before the base node finishes.
 */
using Jx;

namespace VIDA;

/// <summary>Eats the chosen food.</summary>
[NodeType("System/ReqHealAp", DefaultNodeColor)]
[Pin(0, "ReqHealAp", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqHealAp : RequestNode<Json_PlayerDataAll>
{
    /// <summary>
    /// HealAp.OnSelect binds the food to this object; with none bound, no request is made.
    /// </summary>
    protected override WebAPI? Ask() => DataSource.FindDataOfClass<ItemData>(GameObject, null) is { } food
        ? new ReqHealAp(food.UniqueID, this.Get<HealAp>()!.bar.UseItemNum, ResponseCallback)
        : null;

    protected override void Done(int pin)
    {
        GameUtility.SetText(this.Get<HealAp>()?.now_ap, Player.Stamina);
        MySound.Instance.PlaySEOneShot("SE_0011");
        base.Done(pin);
    }
}
