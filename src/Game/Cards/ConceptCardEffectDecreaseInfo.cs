namespace VIDA;

/// <summary>Lets a skill of a card know when the card sits where its effects are weaker.</summary>
public partial class ConceptCardEffectDecreaseInfo(ConceptCardData conceptCard, bool isDecreaseEffect)
{
    public const int DECREASE_RATE_DEFAULT = 0;

    public readonly ConceptCardData m_ConceptCardData = conceptCard;
    public readonly bool m_IsDecreaseEffect = isDecreaseEffect;
}
