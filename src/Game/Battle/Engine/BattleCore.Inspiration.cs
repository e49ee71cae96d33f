namespace VIDA;

public sealed partial class BattleCore
{
    /// <summary>Judges whether the skill inspires the weapon of its user, and notes that the weapon was at work.</summary>
    public void JudgeInspSkill(Unit self, List<UnitData> ud_targets, SkillData skill)
    {
        if (self.Job?.ArtifactDatas is not { } artifacts) return;
        if (Array.Find(artifacts, static artifact => artifact?.ArtifactParam is { type: ArtifactTypes.Arms }) is not { } weapon) return;
        if (self.GetInspSlotNo(weapon, out int slot) && InspSkillParam.Check(self.UnitData, ud_targets, weapon, slot, skill) && self.ApplyInspIns(weapon))
            Log<LogInspiration>().self = self;
        if (!skill.IsNormalAttack() && InspSkillParam.IsCanLevelUp(self.UnitData, weapon, skill)) self.EntryInspUse(weapon.UniqueID);
    }

    public bool CheckSkillTarget(Unit self, Unit? target, SkillData skill)
    {
        DebugAssert(self is not null, "self == null");
        DebugAssert(skill is not null, "failed. skill != null");
        if (target is null) return false;
        if (target.IsGimmick) return IsTargetBreakUnit(self, target, skill);
        bool airborne = target.CastSkill is { CastType: ECastTypes.Jump };
        if (airborne ? skill!.SkillParam.TargetEx == eSkillTargetEx.None : skill!.SkillParam.TargetEx == eSkillTargetEx.JumpOnly) return false;
        if (skill.EffectType == SkillEffectTypes.Changing && !target.IsChanging) return false;
        var side = skill.Target;
        if (side == ESkillTarget.GridNoUnit)
        {
            if (skill.TeleportType == eTeleportType.None) return false;
            side = skill.TeleportTarget;
        }
        return IsOnSide(self!, target, side) && skill.EffectType == SkillEffectTypes.Revive == target.IsDead;
    }

    private static bool IsOnSide(Unit self, Unit target, ESkillTarget side) => side switch
    {
        ESkillTarget.Self => target == self,
        ESkillTarget.SelfSide => !CheckEnemySide(self, target),
        ESkillTarget.SelfSideNotSelf => target != self && !CheckEnemySide(self, target),
        ESkillTarget.EnemySide => CheckEnemySide(self, target),
        ESkillTarget.UnitAll => true,
        ESkillTarget.NotSelf => target != self,
        _ => false,
    };
}
