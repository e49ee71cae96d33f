using System.Collections;

namespace VIDA;

/// <summary>Welcomes those who have joined, one after the other. It sits on whatever waits for that.</summary>
public class UnitGetWindowController : Component
{
    public bool IsEnd { get; private set; }

    /// <param name="rewards">If nobody is named, those who came with the last reward.</param>
    public void Init(UnitGetParam? rewards = null)
    {
        rewards ??= GlobalVars.UnitGetReward;
        GlobalVars.UnitGetReward = null;
        IsEnd = rewards is not { Params.Count: > 0 };
        if (!IsEnd) StartTask(SpawnEffectAsync(rewards!.Params));
    }

    private IEnumerator SpawnEffectAsync(List<UnitGetParam.Set> units)
    {
        foreach (var found in units)
            if (GameManager.Instance.Player.FindUnitDataByUnitID(found.ItemId) is { } unit) yield return UnitGetWindow.Show(unit, this, found.IsConvert);
        IsEnd = true;
    }
}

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
