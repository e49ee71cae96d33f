namespace VIDA;

/// <summary>Chooses whose town is the player's home: the place that the player was at last.</summary>
public static class HomeBgSection
{
    public static bool IsStorySection(string? section_id) => GameManager.Instance.FindWorld(section_id) is { home.Length: > 0 };

    public static void SetSection_SectionId(string? section_id)
    {
        if (IsStorySection(section_id)) GlobalVars.HomeBgSection.Set(section_id);
    }

    public static void SetSection_ChapterId(string? chapter_id) => SetSection_SectionId(GameManager.Instance.FindArea(chapter_id)?.section);

    public static void SetSection_QuestId(string? quest_id) => SetSection_SectionId(GameManager.Instance.FindQuest(quest_id)?.Chapter?.section);
}

/// <summary>Lets what the player has chosen decide about the home.</summary>
[NodeType("Home/RefreshHomeBgSection", DefaultNodeColor)]
[Pin(1, "In", PinTypes.Input, 1)]
[Pin(100, "Out", PinTypes.Output, 100)]
public class FlowNode_RefreshHomeBgSection : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        if (!string.IsNullOrEmpty(GlobalVars.SelectedSection)) HomeBgSection.SetSection_SectionId(GlobalVars.SelectedSection);
        else if (!string.IsNullOrEmpty(GlobalVars.SelectedChapter)) HomeBgSection.SetSection_ChapterId(GlobalVars.SelectedChapter);
        else HomeBgSection.SetSection_QuestId(GlobalVars.SelectedQuestID);
        ActivateOutputLinks(100);
    }
}
