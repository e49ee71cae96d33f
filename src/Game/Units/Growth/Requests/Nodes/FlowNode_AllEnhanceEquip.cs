/*
 * Asks by the unique ID of the selected job alone, then works out from the player's gold what the
 * polish cost and refreshes purse and badges.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Polishes all that the selected job wears, as far as the materials go. The window before it has bound the ranks that this brings.</summary>
[NodeType("System/Unit/AllEnhanceEquip", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[PackedAnswer<ReqAllEquipExpAdd.Response>]
public partial class FlowNode_AllEnhanceEquip : RequestNode<ReqAllEquipExpAdd.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    /// <summary>
    /// Both lookups are asserted non-null, so a unit and one of its jobs must be selected
    /// beforehand.
    /// </summary>
    protected override WebAPI Ask() => new ReqAllEquipExpAdd(Player.FindUnitDataByUniqueID(GlobalVars.SelectedUnitUniqueID)!.GetJobData(GlobalVars.SelectedUnitJobIndex)!.UniqueID);

    protected override void Take(ReqAllEquipExpAdd.Response body)
    {
        // Must be read before base.Take, as the cost is the drop in gold across that call: 5000
        // before and 4200 after are tracked as 800.
        int gold = Player.Gold;
        base.Take(body);
        Player.OnSoubiPowerUp(DataSource.FindDataOfClass(GameObject, 0));
        AnalyticsManager.TrackGoldUse(gold - Player.Gold, "Enhance Equip");
        GrowthAnswer.RefreshPurse();
        GrowthAnswer.RefreshBadges();
    }

    protected override Action On(EErrCode code) => code is >= EErrCode.NoJobEnforceEquip and <= EErrCode.EnforcePlayerLvShort ? Tell() : Refuse;
}
