using System.Collections;

namespace VIDA;

[Pin(1, "開始", PinTypes.Input)]
[Pin(10, "終了", PinTypes.Output)]
public class FlowNode_UnitGetEffect : FlowNode
{
    private UnitGetWindowController? mWindow;

    public override void OnActivate(int pinID)
    {
        if (pinID != 1 || mWindow is { IsEnd: false }) return;
        mWindow = mWindow.OrNull() ?? GameObject.Add<UnitGetWindowController>();
        mWindow.Init();
        if (mWindow.IsEnd) ActivateOutputLinks(10);
        else StartTask(ShowEffect());
    }

    private IEnumerator ShowEffect()
    {
        while (!mWindow!.IsEnd) yield return null;
        ActivateOutputLinks(10);
    }
}
