namespace VIDA;

/// <summary>Asks whether a beaten player goes on.</summary>
[NodeType("UI/ContinueWindow")]
[Pin(10, "Open", PinTypes.Input, 0)]
[Pin(11, "ForceClose", PinTypes.Input, 11)]
[Pin(1, "Yes", PinTypes.Output, 1)]
[Pin(2, "No", PinTypes.Output, 2)]
public class FlowNode_ContinueWindow : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 10)
        {
            bool made = ContinueWindow.Create(SceneBattle.Instance.OrNull()?.continueWindowRes,
                _ => ActivateOutputLinks(1), _ => ActivateOutputLinks(2));
            ActivateOutputLinks(made ? 100 : 2);
        }
        else if (pinID == 11)
        {
            ContinueWindow.ForceClose();
            ActivateOutputLinks(101);
        }
    }
}

/// <summary>Stops a battle's time and lets it run again. Whoever stops it must give it back.</summary>
[NodeType("Battle/Pause")]
[Pin(0, "一時停止", PinTypes.Input, 0)]
[Pin(1, "再開", PinTypes.Input, 1)]
[Pin(100, "Out", PinTypes.Output, 100)]
public class FlowNode_BattlePause : FlowNode
{
    private static bool IsPauseAllowed => GameUtility.GetCurrentScene() != GameUtility.EScene.BATTLE_MULTI;

    public override void OnActivate(int pinID)
    {
        if (!IsPauseAllowed || SceneBattle.Instance.OrNull() is not { } scene)
            DebugUtility.Log("=== BattlePause => OutputLinks(100) ===");
        else if (pinID is 0 or 1)
            scene.Pause(pinID == 0);
        else
            return;
        ActivateOutputLinks(100);
    }
}

/// <summary>Shows anew in which order the units act.</summary>
[NodeType("Battle/RefreshQueue")]
[Pin(0, "行動順更新", PinTypes.Input, 0)]
[Pin(1, "Out", PinTypes.Output, 1)]
public class FlowNode_BattleRefreshQueue : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || UnitQueue.Instance.OrNull() is not { } queue) return;
        queue.Refresh(0);
        ActivateOutputLinks(1);
    }
}

/// <summary>Holds the battle while its display plays something.</summary>
[NodeType("Battle/Signal")]
[Pin(0, "Resume", PinTypes.Input, 0)]
[Pin(1, "Stop", PinTypes.Input, 1)]
[Pin(2, "Out", PinTypes.Output, 1000)]
public class FlowNode_BattleSignal : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID is not (0 or 1)) return;
        if (SceneBattle.Instance.OrNull() is { } scene) scene.UISignal = pinID == 1;
        ActivateOutputLinks(2);
    }
}

/// <summary>Sets how much of a skill is shown.</summary>
[NodeType("Event/DirectionCut")]
[Pin(0, "SkillDisplayOn", PinTypes.Input, 0)]
[Pin(1, "SkillDisplayOff", PinTypes.Input, 1)]
[Pin(2, "ZoomEffectOn", PinTypes.Input, 2)]
[Pin(3, "ZoomEffectOff", PinTypes.Input, 3)]
[Pin(4, "ForcedZoomEffectOff", PinTypes.Input, 4)]
[Pin(10, "Out", PinTypes.Output, 10)]
public class FlowNode_DirectionCut : FlowNode
{
    private bool stored_zoomEffect;

    /// <summary>The player's own setting comes back when this screen goes.</summary>
    private bool revertSetting;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case 0 or 1:
                GameUtility.Config_DirectionCut.Value = pinID == 0;
                break;
            case 2 or 3:
                GameUtility.Config_ZoomEffect.Value = pinID == 2;
                break;
            case 4:
                (stored_zoomEffect, revertSetting) = (GameUtility.Config_ZoomEffect, true);
                GameUtility.Config_ZoomEffect.Value = false;
                break;
        }
        ActivateOutputLinks(10);
    }

    protected override void OnDestroy()
    {
        if (revertSetting) GameUtility.Config_ZoomEffect.Value = stored_zoomEffect;
    }
}
