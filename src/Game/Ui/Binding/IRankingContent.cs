namespace VIDA;

/// <summary>Whoever has a place in a ranking, which one widget shows for all of them.</summary>
public interface IRankingContent
{
    /// <summary>-1 outside the ranking.</summary>
    int Rank { get; }
}
