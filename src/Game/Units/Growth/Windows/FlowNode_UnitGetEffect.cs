using System.Collections;

namespace VIDA;

[Pin(PIN_IN_START, "開始", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "終了", PinTypes.Output)]
public class FlowNode_UnitGetEffect : FlowNode
{
    public const int PIN_IN_START = 1, PIN_OUT_DONE = 10;

    private UnitGetWindowController? mWindow;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_START || mWindow is { IsEnd: false }) return;
        mWindow = mWindow.OrNull() ?? GameObject.Add<UnitGetWindowController>();
        mWindow.Init();
        if (mWindow.IsEnd) ActivateOutputLinks(PIN_OUT_DONE);
        else StartTask(ShowEffect());
    }

    private IEnumerator ShowEffect()
    {
        while (!mWindow!.IsEnd) yield return null;
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}
