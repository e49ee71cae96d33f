/*
 * Decides whether a unit counts a breakable thing as an enemy and whether it may aim at it.
 * IsTargetBreakUnit first asks the thing's clash type, then holds the skill's kind of target
 * against CheckGimmickEnemySide. That method works out the thing's side, which IsForeign swaps for
 * things owned by another player.
 */
namespace VIDA;

/// <summary>Who is whose enemy. Charm and zombies turn a unit against its own side; things that break have sides of their own.</summary>
public sealed partial class BattleCore
{
    private const EUnitCondition Turned = EUnitCondition.Charm | EUnitCondition.Zombie;

    public static bool CheckEnemySide(Unit self, Unit target) => self.CheckEnemySide(target);

    public bool CheckGimmickEnemySide(Unit? self, Unit? target)
    {
        // False covers these cases too, so Fits counts a unit as being on its own side.
        if (self is null || target is null || self == target || !target.IsGimmick) return false;
        var side = target.BreakObjSideType switch
        {
            eMapBreakSideType.PLAYER => IsForeign(target) ? EUnitSide.Enemy : EUnitSide.Player,
            eMapBreakSideType.ENEMY => IsForeign(target) ? EUnitSide.Player : EUnitSide.Enemy,
            _ => EUnitSide.Neutral,
        };
        // A turned unit reverses the answer: a thing on side Enemy is then no enemy to a unit of
        // side Player, but one of side Player is.
        return self.IsUnitCondition(Turned) ? side == self.Side : side != self.Side;
    }

    /// <summary>Whether a unit may aim at a thing that breaks.</summary>
    public bool IsTargetBreakUnit(Unit? self, Unit? target, SkillData? skill = null)
    {
        if (self is null || target is null || !target.IsBreakObj || skill is { EffectType: SkillEffectTypes.Changing }) return false;
        bool allowed = target.BreakObjClashType switch
        {
            eMapBreakClashType.ALL => true,
            eMapBreakClashType.EALL => IsMultiVersus ? self.OwnerPlayerIndex != target.OwnerPlayerIndex : self.Side == EUnitSide.Enemy,
            eMapBreakClashType.PALL => IsMultiVersus ? self.OwnerPlayerIndex == target.OwnerPlayerIndex : self.Side == EUnitSide.Player,
            _ => false,
        };
        // Without a skill, or with a thing of UNKNOWN side, the clash type alone decides.
        if (!allowed || skill is null || target.BreakObjSideType == eMapBreakSideType.UNKNOWN) return allowed;
        if (skill.Target != ESkillTarget.GridNoUnit) return Fits(skill.Target);
        // A skill for empty cells can only meet a thing through its teleport, so the teleport's
        // own kind of target is what counts.
        return skill.TeleportType != eTeleportType.None && Fits(skill.TeleportTarget);

        bool Fits(ESkillTarget kind) => kind switch
        {
            ESkillTarget.Self => self == target,
            ESkillTarget.NotSelf => self != target,
            ESkillTarget.EnemySide => CheckGimmickEnemySide(self, target),
            ESkillTarget.SelfSide => !CheckGimmickEnemySide(self, target),
            ESkillTarget.SelfSideNotSelf => self != target && !CheckGimmickEnemySide(self, target),
            _ => true,
        };
    }

    // In a battle of players, a thing belongs to whoever owns it.
    private bool IsForeign(Unit thing) =>
        IsMultiVersus && mMyPlayerIndex >= 1 && thing.OwnerPlayerIndex >= 1 && thing.OwnerPlayerIndex != mMyPlayerIndex;
}
