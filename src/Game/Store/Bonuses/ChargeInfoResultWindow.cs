using System.Collections;
using Reward = VIDA.FlowNode_ReqFirstChargeBonus.Reward;

namespace VIDA;

/// <summary>Lays the present out. The first tap ends the motions of its things, the next closes.</summary>
[Pin(INPUT_REFRESH, "Refresh", PinTypes.Input, INPUT_REFRESH), Pin(INPUT_SKIP, "Skip", PinTypes.Input, INPUT_SKIP)]
[Pin(OUTPUT_CLOSE, "Close", PinTypes.Output, OUTPUT_CLOSE)]
public class ChargeInfoResultWindow : ShopPanel
{
    public const int INPUT_REFRESH = 0, INPUT_SKIP = 10, OUTPUT_CLOSE = 20;

    /// <summary>It shows the gift that is bound to it.</summary>
    public GameObject? ItemTemplate;

    /// <summary>The things come once the window is in this state.</summary>
    public string CheckAnimState = "opened";
    public string SkipAnimTrigger = "skip", SkipToAnimState = "dropitem_End";

    private Reward[] m_Rewards = [];
    private Animator[] m_IconObj = [];

    private bool m_IsClosed;

    // A tap that comes before the things do must not take the window away.
    private bool IsClosed => m_IsClosed || (m_IconObj.Length > 0 && Array.TrueForAll(m_IconObj, motion => GameUtility.CompareAnimatorStateName(motion, SkipToAnimState)));

    public void SetUp(Reward[]? rewards) => m_Rewards = rewards is { Length: > 0 } ? rewards : m_Rewards;

    public override void Activated(int pinID)
    {
        if (pinID == INPUT_REFRESH) StartTask(Refresh());
        if (pinID != INPUT_SKIP) return;
        if (IsClosed) ActivateOutputLinks(OUTPUT_CLOSE);
        else foreach (var motion in m_IconObj) motion.SetTrigger(SkipAnimTrigger);
        m_IsClosed = true;
    }

    protected override void Awake() => Show(ItemTemplate, false);

    private IEnumerator Refresh()
    {
        while (!GameUtility.CompareAnimatorStateName(GameObject, CheckAnimState)) yield return null;
        Gifts.Clear(ItemTemplate);
        m_IconObj =
        [
            .. m_Rewards.Select(reward => Gifts.Add(ItemTemplate, Gifts.Of(reward.iname, reward.num, reward.type == "gold", reward.type == "coin"))?.Get<Animator>())
                .OfType<Animator>(),
        ];
        foreach (var motion in m_IconObj) motion.SetTrigger("on");
    }
}
