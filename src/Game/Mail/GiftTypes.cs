namespace VIDA;

/// <summary>What a gift holds; it may hold several things.</summary>
[Flags]
public enum GiftTypes : long
{
    Item = 1,
    Gold = 2,
    Coin = 4,
    ArenaCoin = 8,
    MultiCoin = 16,
    KakeraCoin = 32,
    Artifact = 64,
    Unit = 128,
    SelectUnitItem = 256,
    SelectItem = 512,
    SelectArtifactItem = 1024,
    Award = 2048,
    ConceptCard = 4096,
    SelectConceptCardItem = 8192,
    SelectSummonTickets = SelectUnitItem | SelectItem | SelectArtifactItem | SelectConceptCardItem,

    /// <summary>Gifts that the player wants to look at one by one.</summary>
    IgnoreReceiveAll = SelectSummonTickets | Unit,
}
