namespace VIDA;

/// <summary>Turns the world map to a part of the story, where the player left it.</summary>
[NodeType("System/Quest/JumpToStoryChapter", DefaultNodeColor)]
[Pin(PIN_IN_INPUT, "In", PinTypes.Input, PIN_IN_INPUT)]
[Pin(PIN_OUT_OUTPUT, "Out", PinTypes.Output, PIN_OUT_OUTPUT)]
public class FlowNode_JumpToStoryChapter : FlowNode
{
    public const int PIN_IN_INPUT = 0, PIN_OUT_OUTPUT = 101;

    public JumpTypes JumpType;
    public GameManager.eStoryPart ChapterId;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_INPUT) Jump();
    }

    private void Jump()
    {
        if (WorldMapController.Instance is not { } map) return;
        GlobalVars.SelectedStoryPart.Set((int)ChapterId);
        if (FlowNode_SelectLatestChapter.GetLastChapterQuest((int)ChapterId) is { } quest)
        {
            PlayerPrefsUtility.SetString(PlayerPrefsUtility.LAST_SELECTED_STORY_QUEST_ID, quest.iname, true);
            GlobalVars.SelectedChapter.Set(quest.ChapterID);
            GlobalVars.SelectedSection.Set(quest.Chapter?.section);
            if (JumpType == JumpTypes.NEWEST)
            {
                GlobalVars.SelectedQuestID = quest.iname;
                map.ResetAreaAll();
                map.AutoSelectArea = true;
                map.Refresh();
            }
        }
        map.AutoSelectArea = false;
        ActivateOutputLinks(PIN_OUT_OUTPUT);
    }

    public enum JumpTypes
    {
        START = 0,
        NEWEST = 1,
    }
}
