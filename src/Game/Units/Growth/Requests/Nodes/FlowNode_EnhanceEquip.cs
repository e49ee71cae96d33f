/*
 * Checks the chosen materials and their cost locally before it asks the server, and carries the
 * ranks that Ask worked out over to Take, which reports them once the answer is in.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Polishes the selected piece of equipment with the materials that were chosen for it.</summary>
[NodeType("System/Unit/EnhanceEquip", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
[Pin(PIN_OUT_NO_GOLD, "費用が足りない", PinTypes.Output)]
public class FlowNode_EnhanceEquip : GrowthNode
{
    public const int PIN_OUT_NO_GOLD = 2;

    private int mRankupCount;

    protected override WebAPI? Ask()
    {
        var materials = GlobalVars.SelectedEnhanceMaterials.FindAll(static material => material.num > 0);
        if (materials.Count == 0 || GlobalVars.SelectedEquipData is not { } equip) return null;
        if (Player.Gold < EquipPolish.CostOf(equip, materials)) return Skip(PIN_OUT_NO_GOLD);
        // Counted before the request, while the equipment is still as it was before the polish;
        // Take only reads the result.
        mRankupCount = EquipPolish.RanksGained(equip, materials);
        // One entry per item ID: an item that is listed twice, with 2 and 3, is sent once with 5.
        var counts = materials.GroupBy(static material => material.item.ItemID!, static material => material.num, static (iname, nums) => KeyValuePair.Create(iname, nums.Sum()));
        return new ReqEquipExpAdd(Job!.UniqueID, GlobalVars.SelectedEquipmentSlot, counts, ResponseCallback);
    }

    protected override void Take(Json_PlayerDataAll body)
    {
        int gold = Player.Gold;
        base.Take(body);
        Player.OnSoubiPowerUp(mRankupCount);
        AnalyticsManager.TrackGoldUse(gold - Player.Gold, "Enhance Equip");
    }

    protected override Action On(EErrCode code) => code is EErrCode.NoJobEnforceEquip or EErrCode.NoEquipEnforce ? OnFailed : Refuse;
}
