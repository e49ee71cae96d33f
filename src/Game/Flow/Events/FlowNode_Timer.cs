/*
 * Counts mRestTime down from mTime and fires the finish output when it is used up. Start and stop
 * only switch the counting, so what remains survives a stop; a reset only refills it and neither
 * starts nor stops the clock.
 */
namespace VIDA;

/// <summary>A clock that can be stopped and goes on where it stood. It ends in the frame after its time ran out.</summary>
[NodeType("Timer/Timer", DefaultNodeColor)]
[Pin(PIN_INPUT_START, "タイマー起動", PinTypes.Input, PIN_INPUT_START)]
[Pin(PIN_INPUT_RESET, "タイマーリセット", PinTypes.Input, PIN_INPUT_RESET)]
[Pin(PIN_INPUT_STOP, "タイマー停止", PinTypes.Input, PIN_INPUT_STOP)]
[Pin(PIN_OUTPUT_FINISH, "完了", PinTypes.Output, PIN_OUTPUT_FINISH)]
public class FlowNode_Timer : FlowNode
{
    public const int PIN_INPUT_START = 10;
    public const int PIN_INPUT_RESET = 20;
    public const int PIN_INPUT_STOP = 30;
    public const int PIN_OUTPUT_FINISH = 1001;

    public float mTime;
    /// <summary>
    /// Set together with Enabled by StartCheck and StopCheck; Update counts only while it is true.
    /// </summary>
    private bool mIsCheck;
    private float mRestTime;

    public void ResetTimer() => mRestTime = mTime;

    public void StartCheck() => Enabled = mIsCheck = true;

    public void StopCheck() => Enabled = mIsCheck = false;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_INPUT_START) StartCheck();
        else if (pinID == PIN_INPUT_RESET) ResetTimer();
        else if (pinID == PIN_INPUT_STOP) StopCheck();
    }

    protected override void Awake()
    {
        base.Awake();
        // Filled here so that the first Start runs the whole mTime without a reset.
        ResetTimer();
    }

    protected override void Update()
    {
        if (!mIsCheck) return;
        if (mRestTime > 0)
        {
            mRestTime -= Clock.Delta;
            // Leaves even if this step used up the rest, so the finish comes in the next Update.
            return;
        }
        ActivateOutputLinks(PIN_OUTPUT_FINISH);
        // Refilled at the end, so the next Start runs the full time again.
        ResetTimer();
        StopCheck();
    }
}
