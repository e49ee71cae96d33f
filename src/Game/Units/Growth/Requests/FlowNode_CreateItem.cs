/*
 * Checks whether the selected item can be made and either finishes on the pin that names the
 * obstacle or makes it. OnActivate weighs capacity, gold, substitutes and materials in that order,
 * and the first that applies decides. If substitutes would be used up, the player must confirm
 * before Make runs. Make sends a request when online and otherwise changes the Player directly;
 * GrowthAnswer applies what the server returns.
 */
namespace VIDA;

/// <summary>Makes the selected item by its recipe, or by the recipes of its missing parts too.</summary>
[NodeType("System/Item/CreateItem", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_IN_ONE_TAP, "ワンタップ合成", PinTypes.Input, 100)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_FULL, "所持限界に達している", PinTypes.Output, 2)]
[Pin(PIN_OUT_NO_GOLD, "費用が足りない", PinTypes.Output, 3)]
[Pin(PIN_OUT_NO_MATERIAL, "素材が足りない", PinTypes.Output, 4)]
public class FlowNode_CreateItem : RequestNode<Json_PlayerDataAll>
{
    public const int PIN_IN_REQUEST = 0, PIN_IN_ONE_TAP = 100;
    public const int PIN_OUT_SUCCESS = 1, PIN_OUT_FULL = 2, PIN_OUT_NO_GOLD = 3, PIN_OUT_NO_MATERIAL = 4;

    /// <summary>
    /// Kept from OnActivate so that Done can name the item once the answer is in.
    /// </summary>
    private ItemParam? mItemParam;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (PIN_IN_REQUEST or PIN_IN_ONE_TAP) || Enabled) return;
        if ((mItemParam = Master.GetItemParam(GlobalVars.SelectedCreateItemID)) is not { } item) return;
        bool isOneTap = pinID == PIN_IN_ONE_TAP;
        var needs = new NeedEquipItemList();
        bool isWhole = Player.CheckEnableCreateItem(item, out _, out int wholeCost, out _, needs);
        var direct = Player.CheckCreateItem(item);
        // With nothing short, IsEnoughCommon is false because CommonNeedNum is empty; one tap then
        // goes on to isWhole and asks no question.
        bool usesCommon = isOneTap ? needs.IsEnoughCommon() : direct == CreateItemResult.CanCreateCommon;
        // The price depends on the pin. With 500 gold, a recipe cost of 300 and a whole cost of
        // 800, a plain request passes the gold check, while one tap finishes on PIN_OUT_NO_GOLD.
        if (!Player.CheckItemCapacity(item, 1)) Finish(PIN_OUT_FULL);
        else if (Player.Gold < (isOneTap ? wholeCost : item.Recipe?.cost ?? 0)) Finish(PIN_OUT_NO_GOLD);
        else if (usesCommon) AskFirst();
        else if (isOneTap ? isWhole : direct != CreateItemResult.NotEnough) Make(false);
        else Finish(PIN_OUT_NO_MATERIAL);

        void AskFirst() => UIUtility.ConfirmBox(
            LocalizedText.Get(isOneTap ? "sys.COMMON_EQUIP_CHECK_ONETAP" : "sys.COMMON_EQUIP_CHECK_MADE", needs.GetCommonItemListString()),
            _ => Make(true), null);

        void Make(bool usesCommon)
        {
            if (!IsOffline) Send(() => isOneTap ? new ReqItemCompositAll(item.iname, usesCommon, ResponseCallback) : new ReqItemComposit(item.iname, usesCommon, ResponseCallback), PIN_OUT_SUCCESS);
            else if (isOneTap) Player.CreateItemAll(item);
            else Player.CreateItem(item);
        }
    }

    protected override void Take(Json_PlayerDataAll body) => GrowthAnswer.Apply(body);

    /// <summary>
    /// The two shortages known to the server end in OnFailed; every other code goes to Refuse.
    /// </summary>
    protected override Action On(Network.EErrCode code) =>
        code is Network.EErrCode.GouseiMaterialShort or Network.EErrCode.GouseiCostShort ? OnFailed : Refuse;

    protected override void Done(int pin)
    {
        UIUtility.SystemMessage(LocalizedText.Get("sys.UNIT_EQUIPMENT_CREATE_MESSAGE", mItemParam?.name), null);
        base.Done(pin);
    }
}
