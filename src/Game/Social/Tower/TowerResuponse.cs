namespace VIDA;

/// <summary>How the player's climb of a tower stands: wounds last from floor to floor.</summary>
public class TowerResuponse
{
    public void CalcDamage(List<Unit> units) => throw new NotImplementedException();
    public void CalcEnemyDamage(List<Unit> units, bool is_menu) => throw new NotImplementedException();
    public int GetUnitDamage(UnitData unit) => throw new NotImplementedException();
}
