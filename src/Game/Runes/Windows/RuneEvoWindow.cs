/*
 * Holds the window that asks for an awakening and the one that shows what it brought.
 * RuneEvoWindow previews the rune on a copy, confirms the cost and sends the request; on the
 * finish pin it leaves the rest to the manager and closes. RuneEvoEffectWindow takes the rune from
 * before and after and plays the gauge of the new value.
 */
namespace VIDA;

/// <summary>Awakens a rune, which gives it one more value.</summary>
[Pin(INPUT_EVO, "覚醒", PinTypes.Input)]
[Pin(OUTPUT_EVO_START, "覚醒通信開始", PinTypes.Output)]
[Pin(INPUT_EVO_FINISH, "覚醒通信完了", PinTypes.Input)]
public class RuneEvoWindow : RuneWindow
{
    public const int INPUT_EVO = 10, OUTPUT_EVO_START = 100, INPUT_EVO_FINISH = 110;

    public RuneIcon mRuneIconBfore, mRuneIconAfter;
    public RuneDrawCost mRuneDrawCost;
    public VIDA_Button mEvoButton;

    public override void Activated(int pinID)
    {
        if (pinID == INPUT_EVO) ConfirmEvolution();
        if (pinID != INPUT_EVO_FINISH) return;
        mRuneManager!.RefreshRuneEvoFinished();
        Close();
    }

    protected override void Refresh()
    {
        base.Refresh();
        var next = mRuneData.CreateCopyRune();
        // A rune that can't awaken further shows the same state on both icons.
        if (Rune.IsCanEvo) next.Rune!.evo++;
        mRuneIconBfore.Setup(mRuneData);
        mRuneIconAfter.Setup(next);
        mRuneDrawCost.SetDrawParam(Rune.EvoCost);
        // The rune must be due for awakening, have an evolution left and a cost that the player
        // can pay; an unknown cost keeps the button off.
        mEvoButton.Interactable = Rune.IsEvoNext && Rune.IsCanEvo && Rune.EvoCost?.IsPlayerAmountEnough() == true;
    }

    private void ConfirmEvolution() => Confirm("sys.RUNE_EVO_CONFIRM", Rune.EvoCost, () =>
    {
        FlowNode_ReqRuneEvo.SetTarget(mRuneData);
        Fire(OUTPUT_EVO_START);
    });
}

/// <summary>Shows the value that an evolution has brought.</summary>
public class RuneEvoEffectWindow : Popup
{
    public RuneIcon mRuneIconBfore, mRuneIconAfter;
    public RuneDrawEnhanceEffect mRuneDrawEnhanceEffect;
    public RuneDrawEvoStateOneSetting mOneSetting;

    public void Setup(BindRuneData before_rune, BindRuneData after_rune)
    {
        mRuneIconBfore.Setup(before_rune);
        mRuneIconAfter.Setup(after_rune);
        mRuneDrawEnhanceEffect.SetDrawParam(true, "sys.RUNE_OUTCOME_EVO");
        if (after_rune.Rune is not { } rune) return;
        // Values count from 0, so the newest sits one below evo: after the second awakening it is
        // number 1. Its gauge fills from 0.
        mOneSetting.SetEvoStatus(rune, rune.evo - 1, start: 0);
        mOneSetting.StartGaugeAnim();
    }
}
