namespace VIDA;

/// <summary>What the ranking of a quest counts.</summary>
public enum RankingQuestType
{
    Unknown = 0,
    ActionCount = 1,
}
