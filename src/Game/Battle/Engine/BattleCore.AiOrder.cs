/*
 * Picks the best of the machine's tried skill uses through a chain of keys, where a negative
 * number means that the first result wins. SortSkillResult walks the list once and keeps the
 * winner at index 0, so the places behind it have no dependable order. Compare asks the general
 * keys and lets CompareEffect add those of the skill's kind; later keys only break ties.
 */
namespace VIDA;

public sealed partial class BattleCore
{
    /// <summary>
    /// Puts the result that the machine likes best first. The comparison is not consistent among three results, so the way of sorting
    /// is a part of the choice: this is the first round of <see cref="MySort"/>, which alone decides the first place.
    /// </summary>
    public static void SortSkillResult(Unit self, List<SkillResult> results)
    {
        bool positioning = HasAi(self, AIFlags.Positioning);
        // Only a positive answer swaps, so of equal results the earlier one stays in front.
        for (int i = 1; i < results.Count; i++)
            if (Compare(results[0], results[i], self.AI, positioning) > 0) (results[0], results[i]) = (results[i], results[0]);
    }

    private static int Compare(SkillResult a, SkillResult b, AIParam? ai, bool positioning)
    {
        if (a == b) return 0;
        // The kind of a's skill chooses the keys for both results, so it matters which result is
        // passed first.
        var skill = a.skill!;
        int order = First(More(a.score_prio, b.score_prio), More(a.ftgt_prio, b.ftgt_prio), Less(a.fail_trick, b.fail_trick), More(a.heal_trick, b.heal_trick),
            Less(a.unit_prio, b.unit_prio), skill.IsProtectSkill() ? More(a.protect_prio, b.protect_prio) : 0,
            skill.IsSkillManipulate() ? More(a.manipulate_prio, b.manipulate_prio) : 0, CompareEffect(a, b, skill, ai), More(a.teleport, b.teleport),
            More(a.good_trick, b.good_trick), Less(a.cost_jewel, b.cost_jewel));
        if (order != 0) return order;
        if (skill == b.skill && skill.IsCastSkill() && skill.IsAreaSkill() && skill.IsEnableUnitLockTarget() &&
            skill.Target is not (ESkillTarget.UnitAll or ESkillTarget.NotSelf) && a.locked != b.locked) return a.locked ? -1 : 1;
        // Costs are taken off ct, so the higher value is the cheaper use, such as one without a
        // move.
        if (a.ct != b.ct) return More(a.ct, b.ct);
        if (a.distance != b.distance) return More(a.distance, b.distance);
        return First(positioning ? More(a.movpos!.height, b.movpos!.height) : 0,
            skill.IsNormalAttack() && b.skill!.IsNormalAttack() ? More(a.gain_jewel, b.gain_jewel) : 0);
    }

    private static int CompareEffect(SkillResult a, SkillResult b, SkillData skill, AIParam? ai)
    {
        if (skill.IsDamagedSkill())
        {
            // Damage ties within gosa_border: with a border of 10, 100 ties with 95 and 95 with
            // 88, yet 100 beats 88. Without AI settings damage is not compared at all.
            int order = First(More(a.unit_dead_num, b.unit_dead_num), More(a.nockback_prio, b.nockback_prio), Clearly(a.unit_damage, b.unit_damage));
            // An order of 0 means that both kill counts are equal, so testing a alone covers b
            // too.
            if (order == 0 && a.unit_dead_num == 0)
                order = First(Less(a.cond_prio, b.cond_prio), More(a.fail_num, b.fail_num), Less(a.buff_prio, b.buff_prio), More(a.buff, b.buff),
                    More(a.buff_num, b.buff_num));
            return First(order, More(a.ext_dead_num, b.ext_dead_num), Clearly(a.ext_damage, b.ext_damage));
        }
        if (skill.IsHealSkill()) return First(More(a.heal, b.heal), More(a.heal_num, b.heal_num));
        if (skill.IsSupportSkill())
            return First(Less(a.buff_prio, b.buff_prio), More(a.buff, b.buff), More(a.buff_num, b.buff_num), Less(a.buff_dup, b.buff_dup));
        return skill.EffectType switch
        {
            SkillEffectTypes.CureCondition => First(Less(a.cond_prio, b.cond_prio), More(a.cure_num, b.cure_num)),
            SkillEffectTypes.FailCondition => First(Less(a.cond_prio, b.cond_prio), More(a.fail_num, b.fail_num)),
            SkillEffectTypes.DisableCondition => First(Less(a.cond_prio, b.cond_prio), More(a.disable_num, b.disable_num)),
            _ => 0,
        };

        // Small differences of damage do not matter.
        int Clearly(int x, int y) => ai is not null && Math.Abs(x - y) > ai.gosa_border ? More(x, y) : 0;
    }

    private static int More(int a, int b) => b.CompareTo(a);
    private static int Less(int a, int b) => a.CompareTo(b);

    /// <summary>
    /// All keys are worked out before the call, so one that does not apply has to be passed as 0.
    /// </summary>
    private static int First(params ReadOnlySpan<int> keys)
    {
        foreach (int key in keys)
            if (key != 0) return key;
        return 0;
    }
}
