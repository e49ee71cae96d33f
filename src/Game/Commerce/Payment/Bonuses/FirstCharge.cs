/*
 * Leads the player to the first purchase present and shows what it gave. The state request stores
 * the server's number in Player.FirstChargeStatus, and FirstChargeButton and ChargeInfoWindow
 * compare it with FirstChargeState to choose their buttons and pictures. The bonus request hands
 * its rewards to ChargeInfoResultWindow.SetUp, which must happen before pin 0 lays them out. Pin
 * 10 then skips the motions or closes that window.
 */
using Reward = VIDA.FlowNode_ReqFirstChargeBonus.Reward;

namespace VIDA;

/// <summary>
/// Compared by number with the server's charge_bonus, so the order is part of the protocol: 1 is
/// NotPurchase and 2 is Purchased. Inserting a value in the middle would shift the meaning of those
/// after it.
/// </summary>
public enum FirstChargeState : byte { NotValidCampaign, NotPurchase, Purchased, CampaignFinished }

/// <summary>The way to the present for a first purchase, until that has been collected.</summary>
public class FirstChargeButton : AppealItemBase
{
    private const string Kind = "Charge";

    public GameObject? Button, Badge, Ballon;

    public static bool IsValidState(FirstChargeState state) => (byte)GameManager.Instance.Player.FirstChargeStatus == (byte)state;

    /// <summary>The picture that invites to a first purchase, or that of the present which came of it.</summary>
    public static string? PictureOfNow() =>
        Active(Kind) is [var row, ..] ? IsValidState(FirstChargeState.Purchased) ? row.after_img_id : row.before_img_id : null;

    protected override void Start()
    {
        if (!AppealObject || Active(Kind) is not [var row, ..]) return;
        StartTask(Load<AppealSprites>("charge", table => AppealSprite = table.GetSprite(row.appeal_id)));
    }

    protected override void Update()
    {
        // Purchased shows the button with its badge, NotPurchase the button with its balloon, and
        // the other two states hide everything.
        bool waits = IsValidState(FirstChargeState.Purchased), invites = IsValidState(FirstChargeState.NotPurchase);
        GameUtility.SetGameObjectActive(Button, waits || invites);
        GameUtility.SetGameObjectActive(Badge, waits);
        GameUtility.SetGameObjectActive(Ballon, invites);
        // Set on each Update, so a sprite that finishes loading after Start still appears.
        Show(AppealObject, waits || invites ? AppealSprite : null);
    }
}

[Pin(0, "ClickBuyCoin", PinTypes.Input, 0), Pin(1, "ClickResult", PinTypes.Input, 1)]
[Pin(10, "ToBuyCoin", PinTypes.Output, 10), Pin(11, "ToResult", PinTypes.Output, 11)]
public class ChargeInfoWindow : ShopPanel
{
    public const string SPRITE_SHEET_PATH = "ChargeInfo/ChargeInfo";

    public GameObject? MoveBuyButton, MoveResultButton;
    public Image? AppealObject;

    public override void Activated(int pinID)
    {
        // Input 0 goes out by pin 10 and input 1 by pin 11.
        if (pinID is 0 or 1) ActivateOutputLinks(10 + pinID);
    }

    protected override void Start()
    {
        // With no active row there is no picture, and the image keeps the sprite it has.
        if (FirstChargeButton.PictureOfNow() is { } picture) AppealObject.OrNull()?.Sprite = AssetManager.Load<SpriteSheet>(SPRITE_SHEET_PATH)?.GetSprite(picture);
        Show(MoveBuyButton, FirstChargeButton.IsValidState(FirstChargeState.NotPurchase));
        Show(MoveResultButton, FirstChargeButton.IsValidState(FirstChargeState.Purchased));
    }
}

/// <summary>Lays the present out. The first tap ends the motions of its things, the next closes.</summary>
[Pin(0, "Refresh", PinTypes.Input, 0), Pin(10, "Skip", PinTypes.Input, 10), Pin(20, "Close", PinTypes.Output, 20)]
public class ChargeInfoResultWindow : ShopPanel
{
    /// <summary>It shows the gift that is bound to it.</summary>
    public GameObject? ItemTemplate;
    public string SkipAnimTrigger = "skip", SkipToAnimState = "dropitem_End";

    private Reward[] m_Rewards = [];
    private Animator[] m_Motions = [];

    /// <summary>
    /// A null or empty list leaves the earlier rewards in place.
    /// </summary>
    public void SetUp(Reward[]? rewards) => m_Rewards = rewards is { Length: > 0 } ? rewards : m_Rewards;

    public override void Activated(int pinID)
    {
        if (pinID == 0) LayOut();
        if (pinID != 10) return;
        // TrueForAll is true for an empty array. The first tap during the motions triggers the
        // skip and empties m_Motions, so the next tap closes. If the motions have already reached
        // their end state, or no gift has an Animator, the first tap closes at once.
        if (Array.TrueForAll(m_Motions, motion => GameUtility.CompareAnimatorStateName(motion, SkipToAnimState))) ActivateOutputLinks(20);
        foreach (var motion in m_Motions) motion.SetTrigger(SkipAnimTrigger);
        m_Motions = [];
    }

    protected override void Awake() => Show(ItemTemplate, false);

    private void LayOut()
    {
        Gifts.Clear(ItemTemplate);
        // OfType drops the nulls, so gifts without an Animator are shown but not waited for.
        m_Motions =
        [
            .. m_Rewards.Select(reward => Gifts.Add(ItemTemplate, Gifts.Of(reward.iname, reward.num, reward.type == "gold", reward.type == "coin"))?.Get<Animator>())
                .OfType<Animator>(),
        ];
        foreach (var motion in m_Motions) motion.SetTrigger("on");
    }
}

[NodeType("Network/ReqFirstChargeState", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(10, "Success", PinTypes.Output, 10), Pin(11, "Failed", PinTypes.Output, 11)]
public class FlowNode_ReqFirstChargeState : RequestNode<FlowNode_ReqFirstChargeState.JSON_FirstChargeState>
{
    protected override (int Input, int Output) Way => (0, 10);

    protected override WebAPI Ask() => new ReqFirstChargeState(ResponseCallback);

    protected override void Take(JSON_FirstChargeState body) => Player.FirstChargeStatus = body.charge_bonus;

    /// <summary>
    /// Whatever the error code, the flow leaves by Failed and the stored status stays as it was.
    /// </summary>
    protected override Action On(Network.EErrCode code) => Leave(11);

    public class JSON_FirstChargeState
    {
        public int charge_bonus;
    }
}

[NodeType("Network/ReqFirstChargeBonus", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(10, "Success", PinTypes.Output, 10)]
public class FlowNode_ReqFirstChargeBonus : RequestNode<FlowNode_ReqFirstChargeBonus.Json>
{
    protected override (int Input, int Output) Way => (0, 10);

    protected override WebAPI Ask() => new ReqFirstChargeBonus(ResponseCallback);

    /// <summary>
    /// The result window is looked up on this node's own object; without one there the rewards are
    /// dropped.
    /// </summary>
    protected override void Take(Json body) => GameObject.Get<ChargeInfoResultWindow>()?.SetUp(body.rewards);

    /// <summary>
    /// Codes in this range, both ends included, go back; codes outside it offer a retry.
    /// </summary>
    protected override Action On(Network.EErrCode code) =>
        code is >= Network.EErrCode.FirstChargeInvalid and <= Network.EErrCode.FirstChargePast ? OnBack : OnRetry;

    public class Json
    {
        public Reward[]? rewards;
    }

    public class Reward
    {
        public string iname = "", type = "";
        public int num;
    }
}
