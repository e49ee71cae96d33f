namespace VIDA;

/// <summary>Tells which window the battle's result needs on top of the usual one.</summary>
[NodeType("Battle/EventResult", DefaultNodeColor)]
[Pin(0, "In", PinTypes.Input, 0)]
[Pin(PIN_SPOILS, "A boss left something", PinTypes.Output, 1)]
[Pin(PIN_POINTS, "Points were earned", PinTypes.Output, 2)]
public class FlowNode_EventResult : FlowNode
{
    public const int PIN_SPOILS = 1, PIN_POINTS = 2;

    public override void OnActivate(int pinID)
    {
        if (SceneBattle.Instance.OrNull() is not { } scene || scene.Battle?.GetQuestRecord() is not { } record) return;
        if (scene.PointQuestResult is not null) ActivateOutputLinks(PIN_POINTS);
        if ((record.mAdvanceBossResultRewards ?? record.mGenesisBossResultRewards) is not { } gifts) return;
        GlobalVars.LastReward.Set(MapEvents.Bundle(gifts));
        ActivateOutputLinks(PIN_SPOILS);
    }
}
