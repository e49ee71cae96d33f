namespace VIDA;

/// <summary>Places from which a unit has abilities that are not its own.</summary>
public enum EMasterAbilityType
{
    MAIN_CONCEPTCARD_ABILITY = 0,
    SUB_CONCEPTCARD_ABILITY = 1,
    ARTIFACT1_ABILITY = 2,
    ARTIFACT2_ABILITY = 3,
    ARTIFACT3_ABILITY = 4,
    OTHER_ABILITY = 5,
    MAX = 6,
}
