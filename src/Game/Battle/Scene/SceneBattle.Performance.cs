namespace VIDA;

// What figures ask of the scene while they perform.
public partial class SceneBattle
{
    internal readonly List<TacticsUnitController> mUnitsInBattle = [];

    /// <summary>Those who take part in the current skill.</summary>
    public TacticsUnitController[] GetActiveUnits() => [.. mUnitsInBattle];
}
