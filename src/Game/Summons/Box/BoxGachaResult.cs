using System.Collections;
using static VIDA.Showing;

namespace VIDA;

/// <summary>Opens the prizes of the last draw one after the other, and keeps the newest in sight.</summary>
[NodeType("UI/BoxGachaResult", DefaultNodeColor)]
[Pin(InPrepare, "IN 演出初期化", PinTypes.Input), Pin(InOpen, "IN アイコン表示開始", PinTypes.Input)]
[Pin(InFaster, "IN 演出速度アップ ON", PinTypes.Input), Pin(InSlower, "IN 演出速度アップ OFF", PinTypes.Input), Pin(InSkip, "IN 演出スキップ", PinTypes.Input)]
[Pin(Prepared, "OT 演出初期化", PinTypes.Output), Pin(Opened, "OT アイコン表示終了", PinTypes.Output)]
public class BoxGachaResult : FlowNodePersistent
{
    public const int InPrepare = 0, InOpen = 1, InFaster = 2, InSlower = 3, InSkip = 4, Prepared = 10, Opened = 11;
    private const float SkipInterval = 2;

    public float m_StartInterval, m_IconOpenInterval, m_EndInterval;

    /// <summary>What opens a prize, and what shows it at once; each also for the top prizes.</summary>
    public string m_IconAnimDefaultTrigger = "default", m_IconAnimPickupTrigger = "pickup", m_IconAnimSkipTrigger = "skip", m_IconAnimPickupSkipTrigger = "skip_pickup";

    public ScrollView DropList;
    public BoxGachaDropIconNode DropIconNodeTemplate;
    public GameObject? AllSkipButton;

    private readonly Queue<BoxGachaDropIconParam> mIconParams = [];
    private GameTask? opening;
    private bool is_animspeed_up;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case InPrepare: Initialize(); break;
            case InOpen: Run(IconAnimation()); break;
            case InFaster or InSlower: is_animspeed_up = pinID == InFaster; break;
            case InSkip: Run(IconAnimationSkip()); break;
        }
    }

    private void Initialize()
    {
        if (BoxGachaManager.CurrentBoxGachaStatus is not { } box)
        {
            DebugUtility.LogError("CurrentBoxGachaStatusがnullです.");
            return;
        }
        if (box.Drops.Count == 0) DebugUtility.LogError("BOX召喚の排出結果が存在しません.");
        DropIconNodeTemplate.ClearCopies();
        mIconParams.Clear();
        foreach (var drop in box.Drops)
        {
            mIconParams.Enqueue(drop.isFeatureItem ? new(drop, m_IconAnimPickupTrigger, m_IconAnimPickupSkipTrigger)
                : new(drop, m_IconAnimDefaultTrigger, m_IconAnimSkipTrigger));
        }
        ActivateOutputLinks(Prepared);
    }

    private IEnumerator IconAnimation()
    {
        yield return WaitFor.Seconds(m_StartInterval);
        Reveal(AllSkipButton, true);
        while (mIconParams.Count > 0)
        {
            OpenNext(static icon => icon.anim_trigger);
            yield return WaitFor.Seconds(m_IconOpenInterval / (is_animspeed_up ? SkipInterval : 1));
            DropList.VerticalPosition = 0;
        }
        yield return WaitFor.Seconds(m_EndInterval);
        End();
    }

    private IEnumerator IconAnimationSkip()
    {
        while (mIconParams.Count > 0) OpenNext(static icon => icon.skip_trigger);
        yield return null; // the list grows first
        DropList.VerticalPosition = 0;
        End();
    }

    private void Run(IEnumerator show)
    {
        opening?.Stop();
        opening = StartTask(show);
    }

    private void End()
    {
        is_animspeed_up = false;
        Reveal(AllSkipButton, false);
        ActivateOutputLinks(Opened);
    }

    private void OpenNext(Func<BoxGachaDropIconParam, string> trigger)
    {
        var param = mIconParams.Dequeue();
        DropIconNodeTemplate.AddCopy(icon => icon.Setup(param.reward)).PlayAnim(trigger(param));
    }
}
