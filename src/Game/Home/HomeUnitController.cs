namespace VIDA;

public partial class HomeUnitController
{
    /// <summary>The world whose town is the player's home: the chosen one, else that of the story.</summary>
    public static SectionParam? GetHomeWorld()
    {
        var game = GameManager.Instance;
        if (string.IsNullOrEmpty(GlobalVars.HomeBgSection) && game.Player.FindLastStoryQuest()?.Chapter?.sectionParam is { } section)
            GlobalVars.HomeBgSection.Set(section.iname);
        return game.FindWorld(GlobalVars.HomeBgSection);
    }
}
