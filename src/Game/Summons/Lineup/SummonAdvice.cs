namespace VIDA;

/// <summary>Why nobody should pay gems for another summon before this one. The kiln's keeper says so in the text of the same name.</summary>
public enum SummonAdvice
{
    None,

    /// <summary>It is free today.</summary>
    Free,

    /// <summary>A ticket for it lies in the bag.</summary>
    Tickets,

    /// <summary>There are enough pennies for somebody rare.</summary>
    Promise,

    /// <summary>It costs less than its like, and comes only once.</summary>
    Price,

    /// <summary>It costs even less, but takes gems that were bought.</summary>
    Bought,

    /// <summary>It brings the pennies that are missing for somebody rare, before all of them lapse.</summary>
    Pennies,

    /// <summary>Its last step is sure to bring somebody new.</summary>
    Steps,

    /// <summary>Somebody in the party has no card to keep.</summary>
    Cards,
}
