/*
 * Leads a rune through its next evolution by pins, then presents the gained value. Pin 10 asks for
 * consent, a yes sets the target and fires pin 100, and pin 110 refreshes the rune manager and
 * closes. RuneEvoEffectWindow shows the rune before and after.
 */
namespace VIDA;

/// <summary>Awakens a rune, which gives it one more value.</summary>
[Pin(10, "Awaken", PinTypes.Input)]
[Pin(100, "Ask", PinTypes.Output)]
[Pin(110, "Awake", PinTypes.Input)]
public class RuneEvoWindow : RuneWindow
{
    public const string PATH = "UI/Rune/RuneEvoWindow";

    public RuneIcon mRuneIconBfore, mRuneIconAfter;
    public RuneDrawCost mRuneDrawCost;
    public VIDA_Button mEvoButton;

    public override void Activated(int pinID)
    {
        if (pinID == 10) ConfirmEvolution();
        if (pinID != 110) return;
        mRuneManager!.RefreshRuneEvoFinished();
        Close();
    }

    protected override void Refresh()
    {
        base.Refresh();
        var next = mRuneData.CreateCopyRune();
        // Without IsCanEvo the second icon gets an unraised copy, so no gain is previewed.
        if (Rune.IsCanEvo) next.Rune!.evo++;
        mRuneIconBfore.Setup(mRuneData);
        mRuneIconAfter.Setup(next);
        mRuneDrawCost.SetDrawParam(Rune.EvoCost);
        mEvoButton.Interactable = Rune.IsEvoNext && Rune.IsCanEvo && Rune.EvoCost?.IsPlayerAmountEnough() == true;
    }

    private void ConfirmEvolution() => Confirm("sys.RUNE_EVO_CONFIRM", Rune.EvoCost, () =>
    {
        // The target must be set before pin 100 fires, as the pin itself carries no rune.
        FlowNode_ReqRuneEvo.SetTarget(mRuneData);
        Fire(100);
    });
}

/// <summary>Shows the value that an evolution has brought.</summary>
public class RuneEvoEffectWindow : Popup
{
    public const string PATH = "UI/Rune/RuneEvoEffect";

    public RuneIcon mRuneIconBfore, mRuneIconAfter;
    public RuneDrawEnhanceEffect mRuneDrawEnhanceEffect;
    public RuneDrawEvoStateOneSetting mOneSetting;

    public void Setup(BindRuneData before_rune, BindRuneData after_rune)
    {
        mRuneIconBfore.Setup(before_rune);
        mRuneIconAfter.Setup(after_rune);
        mRuneDrawEnhanceEffect.SetDrawParam(true, "sys.RUNE_OUTCOME_EVO");
        if (after_rune.Rune is not { } rune) return;
        // The newest value sits at evo - 1, as indexes start at 0: at evo 3 it is index 2.
        mOneSetting.SetEvoStatus(rune, rune.evo - 1, start: 0);
        mOneSetting.StartGaugeAnim();
    }
}
