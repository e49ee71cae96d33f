/*
 * Answers Yes if the result is a first win and one of the player's available story extra quests
 * has the won quest among its conditions. Whatever is missing, be it scene, result or quest, leads
 * to No.
 */
namespace VIDA;

/// <summary>Whether the battle that was just won opened an extra quest.</summary>
[NodeType("Quest/IsExtraModeOpened")]
[Pin(PIN_IN, "StoryExtraがOpenしたか？", PinTypes.Input)]
[Pin(PIN_YES, "Yes", PinTypes.Output, 100)]
[Pin(PIN_NO, "No", PinTypes.Output, 110)]
public class FlowNode_IsExtraModeOpened : FlowNode
{
    public const int PIN_IN = 0, PIN_YES = 100, PIN_NO = 110;

    public override void OnActivate(int pinID)
    {
        bool opened = SceneBattle.Instance.OrNull() is { ResultData: { IsFirstWin: true }, CurrentQuest: { } won } &&
            Array.Exists(GameManager.Instance.Player.AvailableQuests, quest => quest.IsStoryExtra && quest.IsTargetOfConditionQuests(won));
        ActivateOutputLinks(opened ? PIN_YES : PIN_NO);
    }
}
