namespace VIDA;

/// <summary>Asks whether a beaten player goes on.</summary>
[NodeType("UI/ContinueWindow")]
[Pin(PIN_IN_OPEN, "Open", PinTypes.Input, 0)]
[Pin(PIN_IN_FORCE_CLOSE, "ForceClose", PinTypes.Input, 11)]
[Pin(PIN_OUT_YES, "Yes", PinTypes.Output, 1)]
[Pin(PIN_OUT_NO, "No", PinTypes.Output, 2)]
public class FlowNode_ContinueWindow : FlowNode
{
    public const int PIN_IN_OPEN = 10, PIN_IN_FORCE_CLOSE = 11, PIN_OUT_YES = 1, PIN_OUT_NO = 2, PIN_OUT_OPENED = 100, PIN_OUT_CLOSED = 101;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_OPEN)
        {
            bool made = ContinueWindow.Create(SceneBattle.Instance.OrNull()?.continueWindowRes,
                _ => ActivateOutputLinks(PIN_OUT_YES), _ => ActivateOutputLinks(PIN_OUT_NO));
            ActivateOutputLinks(made ? PIN_OUT_OPENED : PIN_OUT_NO);
        }
        else if (pinID == PIN_IN_FORCE_CLOSE)
        {
            ContinueWindow.ForceClose();
            ActivateOutputLinks(PIN_OUT_CLOSED);
        }
    }
}

/// <summary>Stops a battle's time and lets it run again. Whoever stops it must give it back.</summary>
[NodeType("Battle/Pause")]
[Pin(PIN_IN_PAUSE, "一時停止", PinTypes.Input, 0)]
[Pin(PIN_IN_RESUME, "再開", PinTypes.Input, 1)]
[Pin(PIN_OUT_DONE, "Out", PinTypes.Output, 100)]
public class FlowNode_BattlePause : FlowNode
{
    public const int PIN_IN_PAUSE = 0, PIN_IN_RESUME = 1, PIN_OUT_DONE = 100;

    private static bool IsPauseAllowed => GameUtility.GetCurrentScene() != GameUtility.EScene.BATTLE_MULTI;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_RESUME) PlayerPrefsUtility.Save(); // the menu has options, and a battle may be long
        if (!IsPauseAllowed || SceneBattle.Instance.OrNull() is not { } scene)
            DebugUtility.Log("=== BattlePause => OutputLinks(100) ===");
        else if (pinID is PIN_IN_PAUSE or PIN_IN_RESUME)
            scene.Pause(pinID == PIN_IN_PAUSE);
        else
            return;
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

/// <summary>Shows anew in which order the units act.</summary>
[NodeType("Battle/RefreshQueue")]
[Pin(PIN_IN_REFRESH, "行動順更新", PinTypes.Input, 0)]
[Pin(PIN_OUT_DONE, "Out", PinTypes.Output, 1)]
public class FlowNode_BattleRefreshQueue : FlowNode
{
    public const int PIN_IN_REFRESH = 0, PIN_OUT_DONE = 1;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REFRESH || UnitQueue.Instance.OrNull() is not { } queue) return;
        queue.Refresh(0);
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

/// <summary>Holds the battle while its display plays something.</summary>
[NodeType("Battle/Signal")]
[Pin(PIN_IN_RESUME, "Resume", PinTypes.Input, 0)]
[Pin(PIN_IN_STOP, "Stop", PinTypes.Input, 1)]
[Pin(PIN_OUT_DONE, "Out", PinTypes.Output, 1000)]
public class FlowNode_BattleSignal : FlowNode
{
    public const int PIN_IN_RESUME = 0, PIN_IN_STOP = 1, PIN_OUT_DONE = 2;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (PIN_IN_RESUME or PIN_IN_STOP)) return;
        if (SceneBattle.Instance.OrNull() is { } scene) scene.UISignal = pinID == PIN_IN_STOP;
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

/// <summary>Sets how much of a skill is shown.</summary>
[NodeType("Event/DirectionCut")]
[Pin(PIN_IN_SKILL_DISPLAY_ON, "SkillDisplayOn", PinTypes.Input, 0)]
[Pin(PIN_IN_SKILL_DISPLAY_OFF, "SkillDisplayOff", PinTypes.Input, 1)]
[Pin(PIN_IN_ZOOM_EFFECT_ON, "ZoomEffectOn", PinTypes.Input, 2)]
[Pin(PIN_IN_ZOOM_EFFECT_OFF, "ZoomEffectOff", PinTypes.Input, 3)]
[Pin(PIN_IN_FORCED_ZOOM_EFFECT_OFF, "ForcedZoomEffectOff", PinTypes.Input, 4)]
[Pin(PIN_OUT_DONE, "Out", PinTypes.Output, 10)]
public class FlowNode_DirectionCut : FlowNode
{
    public const int PIN_IN_SKILL_DISPLAY_ON = 0, PIN_IN_SKILL_DISPLAY_OFF = 1, PIN_IN_ZOOM_EFFECT_ON = 2, PIN_IN_ZOOM_EFFECT_OFF = 3;
    public const int PIN_IN_FORCED_ZOOM_EFFECT_OFF = 4, PIN_OUT_DONE = 10;

    private bool stored_zoomEffect;

    /// <summary>The player's own setting comes back when this screen goes.</summary>
    private bool revertSetting;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_SKILL_DISPLAY_ON or PIN_IN_SKILL_DISPLAY_OFF:
                GameUtility.Config_DirectionCut.Value = pinID == PIN_IN_SKILL_DISPLAY_ON;
                break;
            case PIN_IN_ZOOM_EFFECT_ON or PIN_IN_ZOOM_EFFECT_OFF:
                GameUtility.Config_ZoomEffect.Value = pinID == PIN_IN_ZOOM_EFFECT_ON;
                break;
            case PIN_IN_FORCED_ZOOM_EFFECT_OFF:
                (stored_zoomEffect, revertSetting) = (GameUtility.Config_ZoomEffect, true);
                GameUtility.Config_ZoomEffect.Value = false;
                break;
        }
        ActivateOutputLinks(PIN_OUT_DONE);
    }

    protected override void OnDestroy()
    {
        if (revertSetting) GameUtility.Config_ZoomEffect.Value = stored_zoomEffect;
    }
}
