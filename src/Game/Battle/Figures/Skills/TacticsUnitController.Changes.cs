namespace VIDA;

// What a skill has changed for somebody, besides health and jewels.
public partial class TacticsUnitController
{
    /// <summary>Tells it line by line; whether values have changed.</summary>
    private bool ShowParamChange(TacticsUnitController target, LogSkill.Target info)
    {
        bool changes = info.IsBuffEffect() || info.ChangeValueCT != 0;
        if (SceneBattle.Instance.OrNull() is not { } scene) return changes;
        var place = target.UIDispPosition;
        if (mSkillVars is { Skill: { } skill } && target.mUnit is { } unit)
        {
            foreach (string harm in Harms(skill, unit, info)) scene.PopupChange(place, harm, isWorse: true);
            foreach (string gain in Gains(skill, unit)) scene.PopupChange(place, gain, isWorse: false);
        }
        scene.PopupConditionChange(place, info.failCondition);
        scene.PopupCure(place, info.cureCondition);
        if (changes) scene.PopupParamChange(place, info.buff, info.debuff, info.ChangeValueCT);
        return changes;
    }

    private IEnumerable<string> Harms(SkillParam skill, Unit unit, LogSkill.Target info)
    {
        if ((info.hitType & EHitTypes.CastBreak) != 0) yield return LocalizedText.Get("quest.POP_CAST_BROKEN");
        if (info.LosesBoosts) yield return LocalizedText.Get("quest.POP_BARE");
        if (skill.IsMhmDamage() && info.GetTotalHpDamage() > 0) yield return LocalizedText.Get("quest.POP_FULL_HP");
        if (skill.ForcedTargetingTurn > 0 && mUnit is not null && unit.FtgtFromActiveUnit == mUnit) yield return LocalizedText.Get("quest.BUD_COND_BE_FORCED_TARGETED");
    }

    private static IEnumerable<string> Gains(SkillParam skill, Unit unit)
    {
        if (skill.effect_type == SkillEffectTypes.Shield && unit.Shields.Exists(shield => shield.skill_param == skill)) yield return LocalizedText.Get("quest.BUD_COND_SHIELD");
        if (skill.effect_type == SkillEffectTypes.Protect)
            yield return LocalizedText.Get(skill.ProtectSkill is { DamageType: DamageTypes.PhyDamage } ? "quest.POP_COVERED_BODY" : "quest.POP_COVERED");
        // A boost that grows begins with nothing, so that no value has risen yet.
        var growing = unit.BuffAttachments.Find(buff => buff.Param is { mIsUpBuff: true } && buff.skill?.SkillParam == skill);
        foreach (var value in growing?.Param?.buffs ?? []) yield return LocalizedText.Get("quest.POP_GROWS", LocalizedText.Get("quest.BUFF_" + value.type));
        foreach (var power in unit.SkillManipulate)
            if (power.skillIname == skill.SkillManipulate?.Iname) yield return BattleUnitDetail.NameOf(power);
        foreach (var proof in unit.CondAttachments)
            if (proof.CondType == ConditionEffectTypes.DisableCondition && proof.skill?.SkillParam == skill) yield return SkillEffects.NameOfProof(proof.Condition);
        if (!string.IsNullOrEmpty(skill.AcToAbilId) && unit.BattleAbilitys.Find(ability => ability.AbilityID == skill.AcToAbilId) is { } learnt)
            yield return LocalizedText.Get("quest.POP_FORM", learnt.AbilityName);
    }
}
