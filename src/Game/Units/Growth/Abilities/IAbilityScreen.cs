namespace VIDA;

/// <summary>A screen about one of the player's units, whose abilities can be raised in a window above it.</summary>
public interface IAbilityScreen
{
    /// <summary>As the screen shows it; none if it can't grow there.</summary>
    UnitData? CurrentUnit { get; }

    /// <summary>An ability is about to be raised, and <see cref="TellAbilityRankUp"/> follows once the server has agreed.</summary>
    void ExpectAbilityRankUp(AbilityData ability);

    void TellAbilityRankUp();

    /// <summary>Shows the unit as it has become.</summary>
    void ShowGrowth();
}
