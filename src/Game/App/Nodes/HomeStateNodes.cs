namespace VIDA;

/// <summary>Whether a new part of the story waits for its presentation.</summary>
[NodeType("VIDA/ストーリーパート解放演出を見せるか判断", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "イン", PinTypes.Input, 0)]
[Pin(PIN_OUT_SHOW, "解放演出を見せる", PinTypes.Output, 100)]
[Pin(PIN_OUT_SKIP, "解放演出を見ない", PinTypes.Output, 101)]
public class FlowNode_JudgeActionReleaseStartPart : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_SHOW = 100, PIN_OUT_SKIP = 101;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CHECK) ActivateOutputLinks(GameManager.Instance.CheckReleaseStoryPart() ? PIN_OUT_SHOW : PIN_OUT_SKIP);
    }
}

[NodeType("SeasonPass/SeasonStatus", DefaultNodeColor)]
[Pin(PIN_INPUT_CHECK, "Check", PinTypes.Input, 0)]
[Pin(PIN_OUTPUT_SEASON_ACTIVE, "Active ", PinTypes.Output, PIN_OUTPUT_SEASON_ACTIVE)]
[Pin(PIN_OUTPUT_SEASON_INACTIVE, "Inactive", PinTypes.Output, PIN_OUTPUT_SEASON_INACTIVE)]
[Pin(PIN_OUTPUT_SEASON_DISABLED, "Disabled ", PinTypes.Output, PIN_OUTPUT_SEASON_DISABLED)]
[Pin(PIN_OUTPUT_SEASON_COMINGSOON, "Coming soon", PinTypes.Output, PIN_OUTPUT_SEASON_COMINGSOON)]
public class FlowNode_SeasonStatus : FlowNode
{
    public const int PIN_INPUT_CHECK = 0;
    public const int PIN_OUTPUT_SEASON_ACTIVE = 101;
    public const int PIN_OUTPUT_SEASON_INACTIVE = 102;
    public const int PIN_OUTPUT_SEASON_DISABLED = 103;
    public const int PIN_OUTPUT_SEASON_COMINGSOON = 104;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_INPUT_CHECK) return;
        int? pin = GameManager.Instance.Player.SeasonPassInfo?.status switch
        {
            SeasonPassInfo.TownIconStatus.ACTIVE => PIN_OUTPUT_SEASON_ACTIVE,
            null or SeasonPassInfo.TownIconStatus.INACTIVE => PIN_OUTPUT_SEASON_INACTIVE,
            SeasonPassInfo.TownIconStatus.DISABLED => PIN_OUTPUT_SEASON_DISABLED,
            SeasonPassInfo.TownIconStatus.COMING_SOON => PIN_OUTPUT_SEASON_COMINGSOON,
            _ => null,
        };
        if (pin is { } found) ActivateOutputLinks(found);
    }
}
