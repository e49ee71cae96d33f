/*
 * Small flow nodes that branch on, set or clear shop state. Those built on PaymentQuestion only
 * supply Holds, and the base picks the output; the others map pins to values in their own
 * OnActivate. FlowNode_SetPurchaseType writes selections to GlobalVars, while
 * FlowNode_CheckIAPType and FlowNode_SwitchBuyShopType read the chosen board and product from
 * there.
 */
namespace VIDA;

/// <summary>Leaves by one output if something holds, else by the other; what they are called is up to the question.</summary>
[Pin(PIN_INPUT, "Input", PinTypes.Input, 0)]
public abstract class PaymentQuestion : FlowNode
{
    /// <summary>
    /// OnActivate fires these numbers whatever a subclass calls its pins, so a subclass must
    /// declare its yes output as 10 and its no output as 11.
    /// </summary>
    public const int PIN_INPUT = 0, PIN_HOLDS = 10, PIN_HOLDS_NOT = 11;

    protected static HotDealManageData Deals => GameManager.Instance.HotDealManageData;

    /// <summary>
    /// Read again at each input and not cached, so the answer follows the current state.
    /// </summary>
    protected abstract bool Holds { get; }

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_INPUT) ActivateOutputLinks(Holds ? PIN_HOLDS : PIN_HOLDS_NOT);
    }
}

/// <summary>Whether this build has a shelf for players who linked their account.</summary>
[NodeType("BuyCoin/IsDravoBuy", DefaultNodeColor)]
[Pin(PIN_OUTPUT_OK, "OK", PinTypes.Output, 10), Pin(PIN_OUTPUT_NG, "NG", PinTypes.Output, 11)]
public class FlowNode_IsDravoBuy : PaymentQuestion
{
    /// <summary>
    /// Own names for the base's 10 and 11; changing a number here would part the declared pin from
    /// the one that fires.
    /// </summary>
    public const int PIN_OUTPUT_OK = 10, PIN_OUTPUT_NG = 11;

    protected override bool Holds => IsDravoBuy();

    /// <summary>
    /// Static, so it can be asked without a node. It is constant, so this node leaves by OK.
    /// </summary>
    public static bool IsDravoBuy() => true;
}

/// <summary>
/// Asks whether the master data has an entry for mShopType. It doesn't look at whether that shop
/// has any products.
/// </summary>
[NodeType("System/Buy/BuyCoinTypeExist", DefaultNodeColor)]
[Pin(PIN_OUTPUT_EXIST, "Exist", PinTypes.Output, 10), Pin(PIN_OUTPUT_NOT_EXIST, "NotExist", PinTypes.Output, 11)]
public class FlowNode_IsExistBuyCoinShopType : PaymentQuestion
{
    public const int PIN_OUTPUT_EXIST = 10, PIN_OUTPUT_NOT_EXIST = 11;

    public BuyCoinManager.BuyCoinShopType mShopType;

    protected override bool Holds => GameManager.Instance.MasterParam.GetBuyCoinShopParam(mShopType) != null;
}

/// <summary>
/// Holds as soon as one hot deal ID is active.
/// </summary>
[NodeType("BuyCoin/IsDuringPeriod/HotDeal", DefaultNodeColor)]
[Pin(PIN_HOLDS, "OK", PinTypes.Output, 10), Pin(PIN_HOLDS_NOT, "NG", PinTypes.Output, 11)]
public class FlowNode_IsDuringPeriod_HotDeal : PaymentQuestion
{
    protected override bool Holds => Deals.GetActiveHotDealProducIds().Length > 0;
}

[NodeType("HotDeal/IsExistNewlyHotDeal", DefaultNodeColor)]
[Pin(PIN_HOLDS, "Exist", PinTypes.Output, 10), Pin(PIN_HOLDS_NOT, "NotExist", PinTypes.Output, 11)]
public class FlowNode_IsExistNewlyHotDeal : PaymentQuestion
{
    protected override bool Holds => Deals.IsNewlyGeneratedHotDeal();
}

/// <summary>
/// "on" is the exit taken while IsUnLookedHotDeal returns true.
/// </summary>
[NodeType("HotDeal/IsUnLookedHotDeal", DefaultNodeColor)]
[Pin(PIN_HOLDS, "on", PinTypes.Output, 10), Pin(PIN_HOLDS_NOT, "off", PinTypes.Output, 11)]
public class FlowNode_IsUnLookedHotDeal : PaymentQuestion
{
    protected override bool Holds => Deals.IsUnLookedHotDeal();
}

[NodeType("IAPBoard/ClearPurchasedHotDeal", DefaultNodeColor)]
[Pin(0, "Input", PinTypes.Input, 0), Pin(10, "Output", PinTypes.Output, 10)]
public class FlowNode_ClearPurchasedHotDeal : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        // Cleared before the output fires, so the nodes behind it see the state after the
        // clearing.
        GameManager.Instance.HotDealManageData.ClearHotDealAfterPurchase();
        ActivateOutputLinks(10);
    }
}

[NodeType("Payment/OnAgree", DefaultNodeColor)]
[Pin(0, "OnAgree", PinTypes.Input, 0), Pin(100, "Out", PinTypes.Output, 100)]
public class FlowNode_PaymentOnAgree : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        // The manager is told before the flow goes on, so later steps can count on it.
        PaymentManager.Instance.OnAgree();
        ActivateOutputLinks(100);
    }
}

/// <summary>
/// Sets one of two selections, depending on the input: pins 20 to 25 choose the IAP type, pins 100
/// and 101 the purchase type. Both groups leave by Success.
/// </summary>
[NodeType("System/SetPurchaseType", DefaultNodeColor)]
[Pin(PIN_NONE, "None", PinTypes.Input, PIN_NONE), Pin(PIN_BUNDLES, "Bundles", PinTypes.Input, PIN_BUNDLES), Pin(PIN_GEMS, "Gems", PinTypes.Input, PIN_GEMS)]
[Pin(PIN_SEASONPASS, "Season Pass", PinTypes.Input, PIN_SEASONPASS), Pin(PIN_HOTDEAL, "Hotdeal", PinTypes.Input, PIN_HOTDEAL)]
[Pin(PIN_FOR_BUNDLES, "Bundles", PinTypes.Input, 100), Pin(PIN_FOR_GEMS, "Gems", PinTypes.Input, 101), Pin(PIN_SUCCESS, "Success", PinTypes.Output, 1)]
public class FlowNode_SetPurchaseType : FlowNode
{
    public const int PIN_FOR_BUNDLES = 100, PIN_FOR_GEMS = 101, PIN_SUCCESS = 1;
    public const int PIN_NONE = 20, PIN_BUNDLES = 21, PIN_GEMS = 22, PIN_SEASONPASS = 24, PIN_HOTDEAL = 25;

    public override void OnActivate(int pinID)
    {
        // Other pins write the present value back, so 100 and 101 leave the IAP type as it was.
        GlobalVars.SelectedIAPType = pinID switch
        {
            PIN_NONE => IAPBoardType.None,
            PIN_BUNDLES => IAPBoardType.Bundles,
            PIN_GEMS => IAPBoardType.Gems,
            PIN_SEASONPASS => IAPBoardType.SeasonPass,
            PIN_HOTDEAL => IAPBoardType.Hotdeal,
            _ => GlobalVars.SelectedIAPType,
        };
        // The offset is the enum's value: 100 gives 0 and 101 gives 1. The pins must therefore
        // stay consecutive and in the order of PurchaseType.
        if (pinID is PIN_FOR_BUNDLES or PIN_FOR_GEMS) GlobalVars.SelectedPurchaseType = (GlobalVars.PurchaseType)(pinID - PIN_FOR_BUNDLES);
        ActivateOutputLinks(PIN_SUCCESS);
    }
}

/// <summary>
/// Branches on the type of the selected board, not on SelectedIAPType, which
/// FlowNode_SetPurchaseType writes; the two are separate values.
/// </summary>
[NodeType("IAPBoard/CheckIAPType", DefaultNodeColor)]
[Pin(PIN_IN, "In", PinTypes.Input, PIN_IN), Pin(PIN_GEMS, "Gems", PinTypes.Output, PIN_GEMS), Pin(PIN_BUNDLES, "Bundles", PinTypes.Output, PIN_BUNDLES)]
[Pin(PIN_SUBSCRIPTIONS, "Subscriptions", PinTypes.Output, PIN_SUBSCRIPTIONS), Pin(PIN_SEASONPASS, "Season Pass", PinTypes.Output, PIN_SEASONPASS)]
[Pin(PIN_HOTDEAL, "Hotdeal", PinTypes.Output, PIN_HOTDEAL), Pin(PIN_TAPJOY, "Tapjoy", PinTypes.Output, PIN_TAPJOY)]
public class FlowNode_CheckIAPType : FlowNode
{
    /// <summary>
    /// Outputs, numbered differently from the inputs of the same name in FlowNode_SetPurchaseType:
    /// PIN_GEMS is 11 here and 22 there.
    /// </summary>
    public const int PIN_IN = 0, PIN_GEMS = 11, PIN_BUNDLES = 12, PIN_SUBSCRIPTIONS = 13, PIN_SEASONPASS = 14, PIN_HOTDEAL = 15, PIN_TAPJOY = 101;

    public override void OnActivate(int pinID)
    {
        // Another pin, no selected board or an unlisted type all end in null, and then no output
        // fires.
        int? pin = (pinID == PIN_IN ? GlobalVars.SelectedIAPBoardParam?.Type : null) switch
        {
            IAPBoardType.Gems => PIN_GEMS,
            IAPBoardType.Bundles => PIN_BUNDLES,
            IAPBoardType.Subscriptions => PIN_SUBSCRIPTIONS,
            IAPBoardType.SeasonPass => PIN_SEASONPASS,
            IAPBoardType.Hotdeal => PIN_HOTDEAL,
            IAPBoardType.Tapjoy => PIN_TAPJOY,
            _ => null,
        };
        if (pin is { } way) ActivateOutputLinks(way);
    }
}

/// <summary>Leaves by the kind of tab that the chosen product belongs to.</summary>
[NodeType("BuyCoin/BuyShopType", DefaultNodeColor)]
[Pin(PIN_INPUT, "Input", PinTypes.Input, 0)]
[Pin(PIN_OUTPUT_COIN, nameof(PIN_OUTPUT_COIN), PinTypes.Output, 10), Pin(PIN_OUTPUT_LIMITED, nameof(PIN_OUTPUT_LIMITED), PinTypes.Output, 11)]
[Pin(PIN_OUTPUT_COLLABO, nameof(PIN_OUTPUT_COLLABO), PinTypes.Output, 12), Pin(PIN_OUTPUT_EXPANSION, nameof(PIN_OUTPUT_EXPANSION), PinTypes.Output, 13)]
[Pin(PIN_OUTPUT_DRAVO, nameof(PIN_OUTPUT_DRAVO), PinTypes.Output, 14), Pin(PIN_OUTPUT_HOTDEAL, nameof(PIN_OUTPUT_HOTDEAL), PinTypes.Output, 15)]
[Pin(PIN_OUTPUT_STEPUP, nameof(PIN_OUTPUT_STEPUP), PinTypes.Output, 16), Pin(PIN_OUTPUT_FREE1, nameof(PIN_OUTPUT_FREE1), PinTypes.Output, 17)]
[Pin(PIN_OUTPUT_FREE2, nameof(PIN_OUTPUT_FREE2), PinTypes.Output, 18), Pin(PIN_OUTPUT_FREE3, nameof(PIN_OUTPUT_FREE3), PinTypes.Output, 19)]
[Pin(PIN_OUTPUT_DEFAULT, nameof(PIN_OUTPUT_DEFAULT), PinTypes.Output, 100), Pin(PIN_OUTPUT_UNKNOWN, nameof(PIN_OUTPUT_UNKNOWN), PinTypes.Output, 1000)]
public class FlowNode_SwitchBuyShopType : FlowNode
{
    public const int PIN_INPUT = 0, PIN_OUTPUT_DEFAULT = 100, PIN_OUTPUT_UNKNOWN = 1000;

    // In the order of the kinds.
    public const int PIN_OUTPUT_COIN = 10, PIN_OUTPUT_LIMITED = 11, PIN_OUTPUT_COLLABO = 12, PIN_OUTPUT_EXPANSION = 13, PIN_OUTPUT_DRAVO = 14;
    /// <summary>
    /// OnActivate adds the shop type's number to PIN_OUTPUT_COIN, so these must run on without
    /// gaps: type 4 leaves by 14.
    /// </summary>
    public const int PIN_OUTPUT_HOTDEAL = 15, PIN_OUTPUT_STEPUP = 16, PIN_OUTPUT_FREE1 = 17, PIN_OUTPUT_FREE2 = 18, PIN_OUTPUT_FREE3 = 19;

    public override void OnActivate(int pinID)
    {
        var master = GameManager.Instance.MasterParam;
        var product = master.GetBuyCoinProductParam(GlobalVars.SelectedProductIname, GlobalVars.SelectedSetUpIndex);
        // Unknown means that the product or its shop isn't in the master data, and it is reported
        // before the pin is looked at. A known type below ALL leaves by 10 plus its number, and
        // other values by the default pin. A new type below ALL therefore needs an output pin at
        // that sum.
        if (product == null || master.GetBuyCoinShopParam(product.ShopId) is not { ShopType: var type }) ActivateOutputLinks(PIN_OUTPUT_UNKNOWN);
        else if (pinID == PIN_INPUT) ActivateOutputLinks(type is >= 0 and < BuyCoinManager.BuyCoinShopType.ALL ? PIN_OUTPUT_COIN + (int)type : PIN_OUTPUT_DEFAULT);
    }
}

/// <summary>
/// Runs the test chosen in TypeCheck on the Bundle attached to DataSourceObj, and leaves by True or
/// False. With no object or no Bundle on it, an error is logged and neither output fires.
/// </summary>
[NodeType("Bundle/CheckData", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "CheckType", PinTypes.Input, 1), Pin(PIN_OUT_TRUE, "True", PinTypes.Output, 2), Pin(PIN_OUT_FALSE, "False", PinTypes.Output, 3)]
public class FlowNode_CheckBundleData : FlowNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_TRUE = 2, PIN_OUT_FALSE = 3;

    public GameObject? DataSourceObj;
    public CheckType TypeCheck;
    /// <summary>
    /// Compared only in the Product_Identifier test, where it must equal the product ID exactly.
    /// </summary>
    public string Value = "";

    public enum CheckType { Product_Identifier, All_Milestones_Completed, Some_Milestones_Completed, No_Milestone_Completed, IsPurchased }

    public override void OnActivate(int pinID)
    {
        if (!DataSourceObj) DebugUtility.LogError("FlowNode_CheckBundleData script does not have a datasource object");
        else if (DataSource.FindDataOfClass<PaymentManager.Bundle>(DataSourceObj!, null) is { } bundle) ActivateOutputLinks(Holds(bundle) ? PIN_OUT_TRUE : PIN_OUT_FALSE);
        else DebugUtility.LogError("FlowNode_CheckBundleData, datasource object does not have [PaymentManager.Bundle] object");
    }

    /// <summary>
    /// The Some and No tests split on NumOfMilestones: 2 makes Some true and No false, 0 the
    /// reverse. An unlisted type is false.
    /// </summary>
    private bool Holds(PaymentManager.Bundle bundle) => TypeCheck switch
    {
        CheckType.Product_Identifier => bundle.productID == Value,
        CheckType.All_Milestones_Completed => bundle.AllMilestonesCompleted,
        CheckType.Some_Milestones_Completed => bundle.NumOfMilestones > 0,
        CheckType.No_Milestone_Completed => bundle.NumOfMilestones == 0,
        CheckType.IsPurchased => bundle.IsPurchased,
        _ => false,
    };
}

[NodeType("Bundle/CheckJson", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "CheckJson", PinTypes.Input, 1), Pin(PIN_OUT_TRUE, "True", PinTypes.Output, 2), Pin(PIN_OUT_FALSE, "False", PinTypes.Output, 3)]
public class FlowNode_CheckBundleJson : FlowNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_TRUE = 2, PIN_OUT_FALSE = 3;

    /// <summary>
    /// Tests only that the text loads; its content isn't parsed.
    /// </summary>
    public override void OnActivate(int pinID) => ActivateOutputLinks(AssetManager.LoadTextData("Data/BundleMilestones") != null ? PIN_OUT_TRUE : PIN_OUT_FALSE);
}

[NodeType("Payment/CheckPremiumUser", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "Check", PinTypes.Input, 1), Pin(PIN_OUT_PREMIUM, "Premium", PinTypes.Output, 10), Pin(PIN_OUT_NOT_PREMIUM, "Not Premium", PinTypes.Output, 20)]
public class FlowNode_CheckPremiumUser : FlowNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_PREMIUM = 10, PIN_OUT_NOT_PREMIUM = 20;

    /// <summary>
    /// A pin other than Check leaves by Not Premium without asking the player data.
    /// </summary>
    public override void OnActivate(int pinID) => ActivateOutputLinks(pinID == PIN_IN_CHECK && GameManager.Instance.Player.CheckEnablePremiumMember() ? PIN_OUT_PREMIUM : PIN_OUT_NOT_PREMIUM);
}

/// <summary>Shows the picture of the membership that is on offer now.</summary>
[NodeType("Common/SpriteSheet", DefaultNodeColor)]
[Pin(0, "show", PinTypes.Input, 0)]
public class FlowNode_PremiumSpriteSheet : FlowNode
{
    public string m_SpriteSheetName = "";
    public Image? m_Image;

    public override void OnActivate(int pinID)
    {
        // If the name, image or sheet is missing, the picture stays as it was. The sheet is loaded
        // last, after the cheaper tests. The node has no output, so it ends its branch.
        if (pinID != 0 || m_SpriteSheetName == "" || !m_Image || AssetManager.Load<SpriteSheet>(m_SpriteSheetName) is not { } sheet) return;
        // Without a current membership or picture name, the sheet is asked for an empty name.
        m_Image!.Sprite = sheet.GetSprite(PlayerData.CurrentPremium?.Image ?? "");
    }
}
