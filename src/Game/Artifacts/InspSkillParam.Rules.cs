namespace VIDA;

public partial class InspSkillParam
{
    /// <summary>Whether the use of a skill inspires the artifact.</summary>
    public static bool Check(UnitData? unit, List<UnitData>? targets, ArtifactData? artifact, int slot_no, SkillData? use)
    {
        if (unit is null || targets is not { Count: > 0 } || use is null || slot_no == 0 || artifact?.ArtifactParam is not { } param) return false;
        if (!unit.UnitParam.IsInspiration || !artifact.IsInspiration()) return false;
        var skill = artifact.GetInspirationSkillDataBySlot(slot_no)?.InspSkillParam ?? GameManager.Instance.MasterParam.GetInspirationSkillParam(param.insp_skill);
        if (skill is null || !skill.Counts(use)) return false;
        if (skill.triggers is { Count: > 0 } triggers) return triggers.Exists(trigger => trigger.Check(unit, targets, use));
        DebugUtility.LogWarning("ひらめきスキルに条件が設定されていません！iname : " + skill.iname);
        return true;
    }

    /// <summary>Whether the use of a skill brings the artifact's own skill nearer to its next level.</summary>
    public static bool IsCanLevelUp(UnitData? unit, ArtifactData? artifact, SkillData? skill)
    {
        if (unit is null || artifact is null || skill is null || !unit.UnitParam.IsInspiration || !artifact.IsInspiration()) return false;
        return artifact.GetCurrentInspirationSkillData() is { InspSkillParam: { } param } current && param.Counts(skill) &&
               current.IsIncludeSkill(skill) && current.Lv < param.LvCap;
    }

    /// <summary>How many uses it takes until the skill is inspired; a battle draws it.</summary>
    public int GetCheckNum()
    {
        if (ctr_min < 1 || ctr_max < 1) return 1;
        int span = ctr_max - ctr_min + 1;
        return span <= 0 || SceneBattle.Instance.OrNull()?.Battle is not { } battle ? ctr_min : ctr_min + (int)(battle.GetRandom() % (uint)span);
    }

    /// <summary>How many skills it has grown out of.</summary>
    public int GetInspSkillGen() => parent is null ? 0 : parent.GetInspSkillGen() + 1;

    public InspSkillCostParam? GetResetCost() => GameManager.Instance.MasterParam.GetInspSkillResetCost(GetInspSkillGen());

    /// <summary>The gold for so many levels, as far as the skill has them; -1 if that isn't known.</summary>
    public static int GetInspLvUpCostTotal(string iname, int current_lv, int up)
    {
        if (GameManager.Instance.MasterParam.GetInspirationSkillParam(iname) is not { } skill) return -1;
        up = Math.Min(up, skill.LvCap - current_lv);
        return up < 1 ? 0 : GameManager.Instance.MasterParam.GetInspLvUpCostTotal(skill.gen_id, current_lv, up);
    }

    private bool Counts(SkillData use) => enable_passive || !use.IsPassiveSkill() && use.Timing != ESkillTiming.Auto;
}
