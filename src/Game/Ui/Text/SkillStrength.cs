/*
 * Turns a skill's main effect into one phrase with its numbers at a given rank, or null if there
 * is nothing to tell. SkillEffects.Line puts the phrase first in its line and drops a null, and
 * SkillTraits uses it for a skill that follows another. Of picks the wording by effect type;
 * attacks go through Damage and Attack, protection through Held. Turn counts are worded by
 * SkillEffects.Lasting, so they read the same here as for buffs.
 */
namespace VIDA;

/// <summary>What a skill does first of all, in numbers: how hard it hits or heals, or how much of a blow it takes away.</summary>
internal static class SkillStrength
{
    public static string? Of(SkillParam skill, int rank, int cap)
    {
        int power = SkillParam.CalcCurrentRankValue(rank, cap, skill.effect_value);
        // Order matters for Attack: fixed damage is tested before scaled damage, and an attack
        // that is neither falls to null, as does any type whose guard fails. Where 100 is added,
        // the power is a change to the full 100 percent, so 20 reads as 120. Keys for shields and
        // for manipulated damage are built from enum names, so renaming such a member also changes
        // the text key that is looked up.
        string? strength = skill.effect_type switch
        {
            SkillEffectTypes.Attack when skill.IsFixedDamage() => Say("DAMAGE_FIXED", power),
            SkillEffectTypes.Attack when skill.effect_calc == SkillParamCalcTypes.Scale => Attack(skill, Damage(skill, power)),
            SkillEffectTypes.RateDamage => Say("DAMAGE_SHARE", power),
            SkillEffectTypes.RateDamageCurrent => Say("DAMAGE_SHARE_LEFT", power),
            SkillEffectTypes.Heal when skill.effect_calc == SkillParamCalcTypes.Scale => Say("HEAL", 100 + power),
            SkillEffectTypes.RateHeal => Say("HEAL_SHARE", power),
            SkillEffectTypes.SetBreakObj => Say("BUILD"),
            SkillEffectTypes.SetTrick => Say("TRAP"),
            SkillEffectTypes.Throw => Say("THROW"),
            SkillEffectTypes.Changing => Say("SWAP"),
            SkillEffectTypes.Teleport => Say("GO"),
            SkillEffectTypes.GemsGift => Say("SHARE", 100 + power),
            SkillEffectTypes.Protect when skill.ProtectSkill is { } cover => Held(Say("COVER"), cover.Type, cover.DamageType, SkillParam.CalcCurrentRankValue(rank, cap, cover.Value)),
            SkillEffectTypes.DamageManipulate when skill.SkillManipulate is { } turn =>
                Held(Say("TURN_" + turn.Manipulate.ToString().ToUpperInvariant(), turn.Ratio), turn.Type, turn.DamageType, SkillParam.CalcCurrentRankValue(rank, cap, turn.Value)),
            SkillEffectTypes.Shield => SkillEffects.Lasting(
                Say("SHIELD_" + skill.shield_type.ToString().ToUpperInvariant(), SkillParam.CalcCurrentRankValue(rank, cap, skill.shield_value)),
                SkillParam.CalcCurrentRankValueShort(rank, cap, skill.shield_turn)),
            SkillEffectTypes.DamageControl => Say("GUARD", -SkillParam.CalcCurrentRankValueShort(rank, cap, skill.control_damage_value)),
            SkillEffectTypes.PerfectAvoid => Say("DODGE"),
            SkillEffectTypes.ReflectReactionDamage => Say("REFLECT", 100 + power),
            SkillEffectTypes.Revive => Say("REVIVE"),
            _ => null,
        };
        // Only a reaction tells its chance, and only from 1 to 99: at 100 it needs no mention, and
        // at 0 or less none is shown.
        int chance = SkillParam.CalcCurrentRankValueShort(rank, cap, skill.effect_rate);
        return strength is not null && skill.IsReactionSkill() && chance is > 0 and < 100 ? Say("CHANCE", strength, chance) : strength;
    }

    /// <summary>Percent of a plain attack; both ends where something decides between them.</summary>
    private static string Damage(SkillParam skill, int power)
    {
        // A negative effect_hprate lowers the lower end, a positive one raises the upper, and
        // effect_mprate is added to the upper alone. With power 20, hprate -30 and mprate 10 the
        // ends are -10 and 30, which Kept turns into 90–130 at a combo rate of 100.
        int least = power + Math.Min(skill.effect_hprate, (short)0), most = power + Math.Max(skill.effect_hprate, (short)0) + skill.effect_mprate;
        // A range that starts at ini adds at most ini - 1, so 5 lifts the upper end by 4.
        if (skill.effect_range is { ini: > 0 } luck) most += luck.ini - 1;
        if (skill.IsSuicide()) least = 0;
        string damage = least == most ? Written.Number(Kept(least)) : $"{Written.Number(Kept(least))}–{Written.Number(Kept(most))}";
        return skill.ComboNum > 1 ? $"{skill.ComboNum} × {damage}" : damage;

        // Multiplies before it divides, since whole-number division drops the rest: part 25 at a
        // combo rate of 50 gives 125 * 50 / 100 = 62. The rate counts for a single blow too.
        int Kept(int part) => (100 + part) * skill.ComboDamageRate / 100;
    }

    private static string Attack(SkillParam skill, string damage) =>
        Say(!skill.IsReactionSkill() ? "DAMAGE" : skill.IsAllDamageReaction() ? "ANSWER_ALL" : "ANSWER", damage);

    /// <summary>Something that stands between a unit and blows of a kind, for so many of them or for so long.</summary>
    private static string Held(string what, ProtectTypes type, DamageTypes against, int value)
    {
        // The same value means blows for UseCount and turns for the other types, where Lasting
        // shows one turn fewer than is stored.
        string held = type == ProtectTypes.UseCount ? Say("BLOWS", what, value) : SkillEffects.Lasting(what, value);
        // Only purely physical or purely magic protection gets the added note; for other kinds
        // nothing is said.
        return against is DamageTypes.PhyDamage or DamageTypes.MagDamage ? $"{held} · {Say("ONLY_" + against.ToString().ToUpperInvariant())}" : held;
    }

    private static string Say(string key, params object[] values) => LocalizedText.Get("sys.EFFECT_" + key, values);
}
