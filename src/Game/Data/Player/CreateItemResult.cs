namespace VIDA;

/// <summary>Whether what an item is made of is there.</summary>
public enum CreateItemResult
{
    NotEnough = 0,
    CanCreate = 1,

    /// <summary>Common equipment must stand in for something.</summary>
    CanCreateCommon = 2,
}
