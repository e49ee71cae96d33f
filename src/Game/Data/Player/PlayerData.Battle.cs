namespace VIDA;

public partial class PlayerData
{
    /// <summary>Counts blows for missions. Only a battle that is shown counts, and of several players' units only the own.</summary>
    public void OnDamageToEnemy(Unit? unit, Unit? target, int damage)
    {
        if (unit is not { Side: EUnitSide.Player, IsPartyMember: true } || target is not { Side: EUnitSide.Enemy }) return;
        if (SceneBattle.Instance.OrNull() is not { IsPlayingPreCalcResultQuest: false } scene) return;
        if (scene.Battle is { IsMultiPlay: true } battle && (battle.MyPlayerIndex < 1 || unit.OwnerPlayerIndex != battle.MyPlayerIndex)) return;
        Add(TrophyConditionTypes.damage_over, 1, Reached(damage));
    }
}
