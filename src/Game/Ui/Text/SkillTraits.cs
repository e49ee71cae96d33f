/*
 * Yields short phrases for a skill's side effects, each under its own condition, so one skill may
 * give none or many. SkillEffects.Line spreads them between the knockback and the reach, and the
 * order of the yields is the order on the screen. Growing, AgainstShields and WithOthers are
 * iterators too, run at their place in that order. Phrases that need other records look them up
 * through MasterParam.Current and are left out when it or the record is missing.
 */
namespace VIDA;

/// <summary>What a skill does besides its damage or healing, in a few words each.</summary>
internal static class SkillTraits
{
    /// <summary>
    /// An iterator: its conditions are tested only while the caller walks through the result.
    /// </summary>
    public static IEnumerable<string> Of(SkillParam skill, int rank, int cap)
    {
        if (skill.TeleportType == eTeleportType.BeforeSkill) yield return Say(skill.target == ESkillTarget.GridNoUnit ? "LANDS" : "GETS_BEHIND");
        if (skill.IsForceHit()) yield return Say("SURE");
        // A critical skill that has a SkillCriticalHeal is told by WithOthers instead, so that it
        // does not get both phrases.
        if (skill.IsCritical && skill.SkillCriticalHeal is null) yield return Say("KEEN");
        // Rates that lower defence are stored below zero and shown without their sign: -30 reads
        // as 30. Zero and above say nothing.
        if (skill.ignore_defense_rate < 0) yield return Say("PAST_DEFENCE", -skill.ignore_defense_rate);
        if (skill.back_defrate < 0) yield return Say("PAST_DEFENCE_BEHIND", -skill.back_defrate);
        if (!string.IsNullOrEmpty(skill.tokkou) && skill.tk_rate > 0) yield return Say("AGAINST", skill.tk_rate, StatusList.ReplaceTag(skill.tokkou));
        if (!string.IsNullOrEmpty(skill.DependStateSpcEffId) && MasterParam.Current?.GetDependStateSpcEffParam(skill.DependStateSpcEffId) is { } state)
            yield return Say("STATE", state.InvSaRate, string.Join(" / ", state.Names));
        foreach (string growth in Growing(skill)) yield return growth;
        foreach (string shield in AgainstShields(skill, rank, cap)) yield return shield;
        if (skill.MaxDamageValue > 0) yield return Say("MOST", skill.MaxDamageValue);
        if (skill.IsMpUseAfter()) yield return Say("PAID_AFTER");
        if (skill.IsJewelAttack()) yield return Say("JEWELS_ONLY");
        if (skill.IsMhmDamage()) yield return Say("FULL_HP");
        if (skill.IsPreemptBuffRemoveSkill()) yield return Say("BARE");
        if (skill.IsCastBreak()) yield return Say("BREAKS_CASTS");
        if (skill.IsObstReaction()) yield return Say("NO_ANSWER");
        // Left out for reactions of both sorts, so only a damaging skill that a unit uses itself
        // gets this phrase.
        if (skill.IsDamagedSkill() && !skill.IsReactionSkill() && !skill.IsProtectReactionSkill()) yield return Say("NO_COVER");
        if (skill.TargetEx != eSkillTargetEx.None) yield return Say("LEAPERS");
        if (skill.absorb_damage_rate > 0) yield return Say("DRAIN", skill.absorb_damage_rate);
        if (skill is { JewelDamageType: JewelDamageTypes.Fixed, JewelDamageValue: > 0 }) yield return Say("TOLL", skill.JewelDamageValue);
        if (skill.AbsorbAndGive == eAbsorbAndGive.Absorb) yield return Say("STEAL");
        if (skill.IsSkillForceBomb()) yield return Say("BOMBS");
        // Goes through Lasting like a buff: 3 stored turns are told as 2, and 1 as until the next
        // turn.
        if (skill.ForcedTargetingTurn > 0) yield return SkillEffects.Lasting(Say("PROVOKE"), skill.ForcedTargetingTurn);
        // The sign of ini picks the word, and FixParam is needed to turn the amount into a share
        // of a turn. Only ini is read, so rank does not change this phrase.
        if (skill.control_ct_value is { ini: not 0 } clock && MasterParam.Current?.FixParam is { } fix)
            yield return Say(clock.ini > 0 ? "SOONER" : "LATER", fix.ShareOfTurn(clock.ini));
        if (!string.IsNullOrEmpty(skill.AcToAbilId) && MasterParam.Current?.GetAbilityParam(skill.AcToAbilId) is { } other) yield return Say("INTO", other.name, skill.AcTurn);
        foreach (string trait in WithOthers(skill, rank, cap)) yield return trait;
        if (skill.hp_cost > 0) yield return Say("BLOOD", skill.hp_cost);
        if (skill.IsSuicide()) yield return Say("BLAST");
        // A count of 0 gives no phrase, and a passive skill is not used by hand, so its count is
        // not told.
        if (skill.count > 0 && skill.type != ESkillType.Passive) yield return Say("USES", skill.count);
    }

    /// <summary>
    /// Names the reasons why the damage may vary. SkillStrength.Damage uses the same hprate, mprate
    /// and range for the two ends of its span, so a change to their meaning must be made in both
    /// places.
    /// </summary>
    private static IEnumerable<string> Growing(SkillParam skill)
    {
        // The sign decides: above zero the upper end of the damage rises, below zero the lower end
        // falls.
        if (skill.effect_hprate != 0) yield return Say(skill.effect_hprate > 0 ? "FRESH" : "HURT");
        if (skill.effect_mprate > 0) yield return Say("RICH");
        if (skill.effect_dead_rate > 0) yield return Say("FALLEN", skill.effect_dead_rate);
        if (skill.EffectHitTargetNumRate > 0) yield return Say("CROWD", skill.EffectHitTargetNumRate);
        if (skill.effect_range.ini > 0) yield return Say("LUCK");
        // A count of 1 is no stacking, so phrases begin at 2.
        if (skill.DuplicateCount > 1) yield return Say("STACK", skill.DuplicateCount);
    }

    private static IEnumerable<string> AgainstShields(SkillParam skill, int rank, int cap)
    {
        if (skill.IsShieldReset()) yield return Say("RENEWED");
        // One SkillAntiShield record can both ignore and destroy, so this line and the next may
        // both speak, each with its own rate at the current rank.
        if (skill.SkillAntiShield is { IsIgnore: true } passing) yield return Say("PASSES_SHIELDS", SkillParam.CalcCurrentRankValueShort(rank, cap, passing.IgnoreRate));
        if (skill.SkillAntiShield is { IsDestroy: true } breaking) yield return Say("BREAKS_SHIELDS", SkillParam.CalcCurrentRankValueShort(rank, cap, breaking.DestroyRate));
        if (skill.SkillManipulatePierce != null) yield return Say("BREAKS_MIRRORS");
    }

    /// <summary>What other records say of it.</summary>
    private static IEnumerable<string> WithOthers(SkillParam skill, int rank, int cap)
    {
        // Without master data the whole group is left out, including the phrases that need no
        // lookup.
        if (MasterParam.Current is not { } master) yield break;
        if (skill.SkillCriticalHeal is { } cheer) yield return Say("CHEERS", cheer.EffectValue);
        if (!string.IsNullOrEmpty(skill.WeatherId) && master.GetWeatherParam(skill.WeatherId) is { } weather) yield return Say("WEATHER", weather.Name);
        // The second skill is measured at the rank and cap of the first.
        if (skill.SkillAdditional?.Skill is { } second) yield return Say("THEN", SkillStrength.Of(second, rank, cap)!);
        // A reset names a buff, which players do not know by its id, so the first skill that puts
        // this buff on its target lends its name. A buff without such a skill is passed over, and
        // a missing list counts as empty.
        foreach (var reset in skill.SkillDuplicateReset?.Resets ?? [])
            if (master.mSkillParam?.Find(other => other.target_buff_iname == reset.buff) is { } ended) yield return Say("ENDS", ended.name);
    }

    /// <summary>
    /// The prefix differs from the sys.EFFECT_ of the other two classes, so the same key here means
    /// another text.
    /// </summary>
    private static string Say(string key, params object[] values) => LocalizedText.Get("sys.TRAIT_" + key, values);
}
