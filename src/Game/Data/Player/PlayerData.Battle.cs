namespace VIDA;

public partial class PlayerData
{
    /// <summary>Counts blows for missions. Only a battle that is shown counts.</summary>
    public void OnDamageToEnemy(Unit? unit, Unit? target, int damage)
    {
        if (SceneBattle.Instance) throw new NotImplementedException();
    }
}
