namespace VIDA;

/// <summary>Counts the party's actions in a battle that is ranked by them.</summary>
public partial class RankingQuestActionCount : Component
{
    public uint ActionCount { get; set; }

    public void PlayEffect() => throw new NotImplementedException();
}
