namespace VIDA;

/// <summary>The scene that shows a battle, and leads it.</summary>
public partial class SceneBattle : Component
{
    /// <summary>The scene on the screen; none while nobody fights, or nobody watches.</summary>
    public static SceneBattle? Instance;

    /// <summary>Lets one turn go uncounted.</summary>
    public bool IsNoCountUpUnitStartCount;

    public BattleCore? Battle { get; private set; }
    public QuestParam? CurrentQuest { get; private set; }

    public TacticsUnitController? FindUnitController(Unit? unit) => throw new NotImplementedException();
    public IntVector2 CalcCoord(Vector3 position) => throw new NotImplementedException();
    public void SendBattleDamage(uint unit, long hp) => throw new NotImplementedException();
    public void ChangeMultiPlayerUnit(Unit from, Unit to) => throw new NotImplementedException();
    public bool IsMultiPlayerAuto(Unit unit) => throw new NotImplementedException();
    public bool IsMultiDisableSkill(Unit unit) => throw new NotImplementedException();
    public bool IsMultiTreasurePriority(Unit? unit) => throw new NotImplementedException();
    public void StopWeatherEffect(bool is_immediate) => throw new NotImplementedException();
}
