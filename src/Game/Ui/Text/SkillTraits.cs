namespace VIDA;

/// <summary>What a skill does besides its damage or healing, in a few words each.</summary>
internal static class SkillTraits
{
    public static IEnumerable<string> Of(SkillParam skill)
    {
        if (skill.TeleportType == eTeleportType.BeforeSkill) yield return Say(skill.target == ESkillTarget.GridNoUnit ? "LANDS" : "GETS_BEHIND");
        if (skill.ComboNum > 1) yield return Say("BLOWS", skill.ComboNum);
        if (skill.IsForceHit()) yield return Say("SURE");
        if (skill.IsCritical) yield return Say("KEEN");
        if (skill.ignore_defense_rate < 0) yield return Say("PAST_DEFENCE", -skill.ignore_defense_rate);
        if (skill.back_defrate < 0) yield return Say("PAST_DEFENCE_BEHIND", -skill.back_defrate);
        if (!string.IsNullOrEmpty(skill.tokkou) && skill.tk_rate > 0) yield return Say("AGAINST", skill.tk_rate, StatusList.ReplaceTag(skill.tokkou));
        foreach (string growth in Growing(skill)) yield return growth;
        if (skill.MaxDamageValue > 0) yield return Say("MOST", skill.MaxDamageValue);
        if (skill.IsMpUseAfter()) yield return Say("PAID_AFTER");
        if (skill.IsJewelAttack()) yield return Say("JEWELS_ONLY");
        if (skill.IsMhmDamage()) yield return Say("FULL_HP");
        if (skill.IsPreemptBuffRemoveSkill()) yield return Say("BARE");
        if (skill.IsCastBreak()) yield return Say("BREAKS_CASTS");
        if (skill.IsObstReaction()) yield return Say("NO_ANSWER");
        if (skill.IsDamagedSkill() && !skill.IsReactionSkill() && !skill.IsProtectReactionSkill()) yield return Say("NO_COVER");
        if (skill.TargetEx != eSkillTargetEx.None) yield return Say("LEAPERS");
        if (skill.absorb_damage_rate > 0) yield return Say("DRAIN", skill.absorb_damage_rate);
        if (skill is { JewelDamageType: JewelDamageTypes.Fixed, JewelDamageValue: > 0 }) yield return Say("TOLL", skill.JewelDamageValue);
        if (skill.AbsorbAndGive == eAbsorbAndGive.Absorb) yield return Say("STEAL");
        if (skill.IsSkillForceBomb()) yield return Say("BOMBS");
        if (skill.ForcedTargetingTurn > 0) yield return Say("PROVOKE");
        if (skill.control_ct_value is { ini: not 0 } clock) yield return Say(clock.ini > 0 ? "SOONER" : "LATER");
        if (!string.IsNullOrEmpty(skill.AcToAbilId) && MasterParam.Current?.GetAbilityParam(skill.AcToAbilId) is { } other) yield return Say("INTO", other.name, skill.AcTurn);
        if (skill.hp_cost > 0) yield return Say("BLOOD", skill.hp_cost);
        if (skill.IsSuicide()) yield return Say("BLAST");
        if (skill.count > 0) yield return Say("USES", skill.count);
    }

    private static IEnumerable<string> Growing(SkillParam skill)
    {
        if (skill.effect_hprate != 0) yield return Say(skill.effect_hprate > 0 ? "FRESH" : "HURT");
        if (skill.effect_mprate > 0) yield return Say("RICH");
        if (skill.effect_dead_rate > 0) yield return Say("FALLEN", skill.effect_dead_rate);
        if (skill.EffectHitTargetNumRate > 0) yield return Say("CROWD", skill.EffectHitTargetNumRate);
        if (skill.effect_range.ini > 0) yield return Say("CHANCE_MORE", skill.effect_range.ini);
    }

    private static string Say(string key, params object[] values) => LocalizedText.Get("sys.TRAIT_" + key, values);
}
