namespace VIDA;

/// <summary>Counts the party's actions in a battle that is ranked by them. They count upwards, so the number never alarms.</summary>
public class RankingQuestActionCount : ArenaActionCount
{
    protected override GameObject? Font => GoWhiteFont;
}
