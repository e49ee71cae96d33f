/*
 * Branches a graph on whether the chosen quest could bring news. The base finds the quest by
 * GlobalVars.SelectedQuestID, asks Opens and fires one of two outputs. Three kinds of test exist:
 * quests that name it, a boss that waits by number, and skipping; the advance and genesis nodes
 * narrow these to their own quests. The tests match what QuestOpenPopup checks after the battle.
 */
namespace VIDA;

/// <summary>Whether winning the chosen quest may open something that the player should hear of afterwards.</summary>
[Pin(PIN_IN, "In", PinTypes.Input, 1)]
[Pin(PIN_OUT_TRUE, "It may", PinTypes.Output, 11)]
[Pin(PIN_OUT_FALSE, "It can't", PinTypes.Output, 21)]
public abstract class SelectedQuestTest : FlowNode
{
    public const int PIN_IN = 1, PIN_OUT_TRUE = 11, PIN_OUT_FALSE = 21;

    protected static GameManager Hub => GameManager.Instance;

    public override void OnActivate(int pinID)
    {
        // An unknown quest leads to the false output, and other pins do nothing.
        if (pinID == PIN_IN) ActivateOutputLinks(Hub.FindQuest(GlobalVars.SelectedQuestID) is { } quest && Opens(quest) ? PIN_OUT_TRUE : PIN_OUT_FALSE);
    }

    protected abstract bool Opens(QuestParam quest);
}

/// <summary>A boss, or a quest of another difficulty.</summary>
[NodeType("Quest/SelectedQuestIsCond", DefaultNodeColor)]
public class FlowNode_SelectedQuestIsCond : SelectedQuestTest
{
    /// <summary>
    /// Shares LedTo with the popup, so both look at the same quests. If those are all open already,
    /// a win brings no news.
    /// </summary>
    protected override bool Opens(QuestParam quest) => QuestOpenPopup.LedTo(quest).Any(static other => !MapEvents.IsOpen(other));
}

[NodeType("Advance/SelectedQuestIsCond", DefaultNodeColor)]
public class FlowNode_AdvanceSelectedQuestIsCond : FlowNode_SelectedQuestIsCond
{
    /// <summary>
    /// The kind is tested first, which spares other quests the walk through the whole quest list.
    /// </summary>
    protected override bool Opens(QuestParam quest) => quest.IsAdvance && base.Opens(quest);
}

[NodeType("Genesis/SelectedQuestIsCond", DefaultNodeColor)]
public class FlowNode_GenesisSelectedQuestIsCond : FlowNode_SelectedQuestIsCond
{
    protected override bool Opens(QuestParam quest) => quest.IsGenesis && base.Opens(quest);
}

/// <summary>A boss that waits for a stage by its number.</summary>
public abstract class SelectedQuestIsBossOpen(QuestTypes story) : SelectedQuestTest
{
    /// <summary>
    /// A boss already brought out at this difficulty gives false. A yes doesn't promise that this
    /// win is the deciding one; the popup asks IsBossLiberation again afterwards.
    /// </summary>
    protected override bool Opens(QuestParam quest) =>
        quest.type == story && MapEvents.Of(quest) is { } shown && !shown.IsBossCondQuests(quest.difficulty) && !shown.IsBossLiberation(quest.difficulty);
}

[NodeType("Advance/SelectedQuestIsBossOpen", DefaultNodeColor)]
public class FlowNode_AdvanceSelectedQuestIsBossOpen() : SelectedQuestIsBossOpen(QuestTypes.AdvanceStory);

[NodeType("Genesis/SelectedQuestIsBossOpen", DefaultNodeColor)]
public class FlowNode_GenesisSelectedQuestIsBossOpen() : SelectedQuestIsBossOpen(QuestTypes.GenesisStory);

/// <summary>Skipping it, once it has all stars.</summary>
[NodeType("Quest/SelectedQuestIsSkipOpen", DefaultNodeColor)]
public class FlowNode_SelectedQuestIsSkipOpen : SelectedQuestTest
{
    /// <summary>
    /// Without missions there is nothing to complete, and with all of them complete nothing is left
    /// to open.
    /// </summary>
    protected override bool Opens(QuestParam quest) => quest.HasMission() && !quest.IsMissionCompleteALL();
}

[NodeType("Advance/SelectedQuestIsSkipOpen", DefaultNodeColor)]
public class FlowNode_AdvanceSelectedQuestIsSkipOpen : FlowNode_SelectedQuestIsSkipOpen
{
    /// <summary>
    /// Only bosses count here, as the popup's skip line is about the boss.
    /// </summary>
    protected override bool Opens(QuestParam quest) => quest.type == QuestTypes.AdvanceBoss && base.Opens(quest);
}

[NodeType("Genesis/SelectedQuestIsSkipOpen", DefaultNodeColor)]
public class FlowNode_GenesisSelectedQuestIsSkipOpen : FlowNode_SelectedQuestIsSkipOpen
{
    protected override bool Opens(QuestParam quest) => quest.type == QuestTypes.GenesisBoss && base.Opens(quest);
}
