/*
 * Works out in whole numbers how strong a skill's attack is. CalcAtkPointSkill takes the base from
 * the weapon formula, averages it with a partner's, applies the skill's effect value and then adds
 * one percentage made up of all bonuses. The bonuses for element, tags, height and direction are
 * therefore summed, not multiplied with each other. Some formulas draw from GetRandom, so the
 * number and order of calls matter, and ElementBonus also writes its result into the log.
 */
namespace VIDA;

/// <summary>How hard a unit hits another with a skill, before the other defends itself.</summary>
public sealed partial class BattleCore
{
    public int CalcAtkPointSkillBase(Unit attacker, Unit? defender, SkillData skill)
    {
        var own = attacker.CurrentStatus.param;
        // A skill without a weapon uses the bare atk or mag.
        if (string.IsNullOrEmpty(skill.SkillParam.weapon)) return Math.Max((int)(skill.IsPhysicalAttack() ? own.atk : own.mag), 0);
        var weapon = GameManager.Instance.MasterParam.GetWeaponParam(skill.SkillParam.weapon)!;
        // A fresh StatusParam stands in when there is no defender, so that the formulas can read
        // e. Formulas that subtract the enemy's values can go below zero, which the outer Max
        // stops.
        return Math.Max(WeaponFormula(weapon, attacker, own, defender, defender?.CurrentStatus.param ?? new StatusParam()), 0);
    }

    // Products are formed from left to right and divided last; the rounding is part of each formula.
    private int WeaponFormula(WeaponParam weapon, Unit unit, StatusParam s, Unit? defender, StatusParam e)
    {
        int w = weapon.atk;
        switch (weapon.FormulaType)
        {
            // With w 15 and atk 123 this is 18450 / 100 = 184; dividing earlier would lose more.
            case WeaponFormulaTypes.Atk: return w * s.atk * 10 / 100;
            case WeaponFormulaTypes.Mag: return w * s.mag * 10 / 100;
            // Comes to w times the sum over 15, and with 2000 as divisor over 20: w 10, atk 100
            // and spd 50 give 100.
            case WeaponFormulaTypes.AtkSpd: return w * (s.atk + s.spd) * 100 / 1500;
            case WeaponFormulaTypes.MagSpd: return w * (s.mag + s.spd) * 100 / 1500;
            case WeaponFormulaTypes.AtkDex: return w * (s.atk + s.dex) * 100 / 2000;
            case WeaponFormulaTypes.MagDex: return w * (s.mag + s.dex) * 100 / 2000;
            case WeaponFormulaTypes.AtkLuk: return w * (s.atk + s.luk) * 100 / 2000;
            case WeaponFormulaTypes.MagLuk: return w * (s.mag + s.luk) * 100 / 2000;
            case WeaponFormulaTypes.AtkMag: return w * (s.atk + s.mag) * 100 / 2000;
            case WeaponFormulaTypes.SpAtk:
                // k is a multiple of 100 from 100 up to atk times 100, so k / atk is at most 100.
                // With atk 200 and a remainder of 49, k is 5000 and the quotient 25; w 10 then
                // gives 10 * 200 * 75 * 10 / 10000 = 150. An atk below 1 takes no draw, as the
                // remainder by zero would throw.
                int k = s.atk < 1 ? 100 : (int)(GetRandom() % (uint)s.atk) * 100 + 100;
                return w * s.atk * (Quotient(k, s.atk) + 50) * 10 / 10000;
            // The quotient is cut before it is multiplied. Mag 30, mnd 10 and w 10 give 100 / 40 =
            // 2, then 2 * 30 + 20 = 80, and 24 in the end. Once the two sum to more than 100 the
            // quotient is 0 and just the 20 remains.
            case WeaponFormulaTypes.SpMag: return w * s.mag * (Quotient(100, e.mnd + s.mag) * s.mag + 20) * 10 / 10000;
            // Each part is cut by itself: spd 51, atk 100, level 50 and dex 30 make 25 + 100 + 25
            // + 7 = 157, and w 10 turns that into 78.
            case WeaponFormulaTypes.AtkSpdDex: return w * (s.spd / 2 + s.atk + unit.Lv * s.spd / 100 + s.dex / 4) * 100 / 2000;
            case WeaponFormulaTypes.MagSpdDex: return w * (s.spd / 2 + s.mag + unit.Lv * s.spd / 100 + s.dex / 4) * 100 / 2000;
            case WeaponFormulaTypes.AtkDexLuk: return w * (s.dex / 2 + s.atk + s.luk / 2) * 100 / 2000;
            case WeaponFormulaTypes.MagDexLuk: return w * (s.dex / 2 + s.mag + s.luk / 2) * 100 / 2000;
            case WeaponFormulaTypes.Luk: return w * s.luk * 10 / 100;
            case WeaponFormulaTypes.Dex: return w * s.dex * 10 / 100;
            case WeaponFormulaTypes.Spd: return w * s.spd * 10 / 100;
            case WeaponFormulaTypes.Cri: return w * s.cri * 10 / 100;
            case WeaponFormulaTypes.Def: return w * s.def * 10 / 100;
            case WeaponFormulaTypes.Mnd: return w * s.mnd * 10 / 100;
            // With luk 50, a draw of 3 and atk 100 this is 3 * 16 + 100 = 148, times 5 is 740, and
            // w 10 gives 74.
            case WeaponFormulaTypes.AtkRndLuk: return w * ((DrawLuck(unit.Lv) * (s.luk / 3) + s.atk) * 100 / 20) / 100;
            case WeaponFormulaTypes.MagRndLuk: return w * ((DrawLuck(unit.Lv) * (s.luk / 3) + s.mag) * 100 / 20) / 100;
            case WeaponFormulaTypes.AtkEAt: return w * (2 * s.atk - e.atk) * 10 / 100;
            case WeaponFormulaTypes.MagEMg: return w * (2 * s.mag - e.mag) * 10 / 100;
            case WeaponFormulaTypes.AtkDefEDf: return w * (s.atk + s.def - e.def) * 10 / 100;
            case WeaponFormulaTypes.MagMndEMd: return w * (s.mag + s.mnd - e.mnd) * 10 / 100;
            case WeaponFormulaTypes.LukELk: return w * (2 * s.luk - e.luk) * 10 / 100;
            // Grows with the hp lost. A loss of 30 million times 100 no longer fits an int, so the
            // product is formed as long and cast back last.
            case WeaponFormulaTypes.MHp: return (int)(w * ((unit.MaximumStatus.param.hp - s.hp) * 100L / 10) / 100); // bosses have millions
            case WeaponFormulaTypes.EAt: return e.atk * 100 * w / 1000;
            case WeaponFormulaTypes.EMg: return e.mag * 100 * w / 1000;
            case WeaponFormulaTypes.EDx: return e.dex * 100 * w / 1000;
            case WeaponFormulaTypes.ESp2: return e.spd * e.spd * w / 100;
            // A charge time of 300 gives 800; with atk 100 and w 10 the result is 10 * 8000 / 1000
            // = 80.
            case WeaponFormulaTypes.CtUpEAt: return w * (Eager() * s.atk / 10) / 1000;
            case WeaponFormulaTypes.CtUpEMg: return w * (Eager() * s.mag / 10) / 1000;
            case WeaponFormulaTypes.CtLoEAt: return w * (Sluggish() * s.atk / 10) / 1000;
            case WeaponFormulaTypes.CtLoEMg: return w * (Sluggish() * s.mag / 10) / 1000;
            case WeaponFormulaTypes.DefMnd: return w * (s.def + s.mnd) * 5 / 100;
            // A formula not listed leaves the weapon out and gives the plain atk.
            default: return s.atk;
        }

        // Rises with the defender's charge time and never falls below 500, which is also the value
        // without a defender.
        int Eager() => Math.Max((defender?.ChargeTime ?? 0) + 500, 500);
        // Falls as the charge time rises, from 1500 at zero to 500 at 1000, and stays there.
        int Sluggish() => Math.Max(1500 - (defender?.ChargeTime ?? 0), 500);
        static int Quotient(int value, int divisor) => divisor == 0 ? 0 : value / divisor;
    }

    private int DrawLuck(int level)
    {
        // One step for every ten levels begun: level 10 gives 1, level 11 gives 2, level 85 gives
        // 9, and the draw is from 1 to that number. The Max below keeps level 0 from a remainder
        // by zero.
        int steps = (level + 9) / 10;
        return (int)(GetRandom() % (uint)Math.Max(steps, 1)) + 1;
    }

    public int CalcAtkPointSkill(Unit attacker, Unit? defender, SkillData skill, LogSkill? log)
    {
        int point = CalcAtkPointSkillBase(attacker, defender, skill);
        if (skill.IsCollabo)
        {
            // Both partners hit as one with the mean of their points, cut down: 100 and 151 give
            // 125. If no partner is found, the attacker's own point stands.
            if (attacker.GetUnitUseCollaboSkill(skill, false) is { } partner) point = (point + CalcAtkPointSkillBase(partner, defender, skill)) / 2;
            else DebugUtility.LogWarning("BattleCore/CalcAtkPointSkill collabo unit not found! " +
                                         $"unit_iname={attacker.UnitParam.iname}, skill_iname={skill.SkillParam.iname}");
        }
        int value = SkillParam.CalcSkillEffectValue(skill.EffectCalcType, GetSkillEffectValue(attacker, defender!, skill, log), point);
        // Half of the hp left is added before the bonuses, so they raise it too.
        if (skill.IsSuicide()) value += attacker.CurrentStatus.param.hp / 2;
        // Leaves before BonusAgainst, so the element fields of the log are not written for such an
        // attack.
        if (value == 0) return 0;

        int bonus = GetAtkBonusForAttackDetailType(attacker, skill);
        if (defender is not null) bonus += BonusAgainst(attacker, defender, skill, log);
        if (IsCombinationAttack(skill)) bonus += mHelperUnits.Count * Fix.CombinationRate;
        // The bonus is in percent: 1234 with 25 adds 308 and gives 1542, and -100 brings it to 0.
        // The long keeps the product from overflowing.
        return value + (int)((long)value * bonus * 100 / 10000);
    }

    public int GetAtkBonusForAttackDetailType(Unit attacker, SkillData skill)
    {
        int bonus = skill.IsReactionSkill() ? attacker.CurrentStatus[BattleBonus.ReactionAttack] : 0;
        BattleBonus? type = skill.AttackDetailType switch
        {
            AttackDetailTypes.None => BattleBonus.NoDivAttack,
            AttackDetailTypes.Slash => BattleBonus.SlashAttack,
            AttackDetailTypes.Stab => BattleBonus.PierceAttack,
            AttackDetailTypes.Blow => BattleBonus.BlowAttack,
            AttackDetailTypes.Shot => BattleBonus.ShotAttack,
            AttackDetailTypes.Magic => BattleBonus.MagicAttack,
            AttackDetailTypes.Jump => BattleBonus.JumpAttack,
            _ => null,
        };
        // The quest's own rate joins in for the listed types; any other type keeps just the
        // reaction part.
        return type is { } own ? bonus + attacker.CurrentStatus[own] + mQuestParam!.GetAtkTypeMag(skill.AttackDetailType) : bonus;
    }

    private static FixParam Fix => GameManager.Instance.MasterParam.FixParam;

    /// <summary>
    /// Falls below zero when the defender resists more than the attacker brings, and then lowers
    /// the bonus.
    /// </summary>
    private static int Versus(Unit attacker, Unit defender, EnchantTypes type) =>
        attacker.CurrentStatus.enchant_assist[type] - defender.CurrentStatus.enchant_resist[type];

    private int BonusAgainst(Unit attacker, Unit defender, SkillData skill, LogSkill? log)
    {
        int bonus = Versus(attacker, defender, skill.IsAreaSkill() ? EnchantTypes.AreaAttack : EnchantTypes.SingleAttack);
        bonus += ElementBonus(attacker, defender, skill, log) + TagBonus(attacker, defender, skill);
        if (skill.IsEnableHeightParamAdjust()) bonus += ByHeight(attacker, defender, Fix.HighGridAtkRate, Fix.DownGridAtkRate);
        if (defender.IsJump) bonus += skill.JumpSpcAtkRate;
        // The side comes first, so a unit with both flags gets the side bonus alone.
        if (attacker.IsUnitFlag(EUnitFlag.SideAttack)) bonus += Versus(attacker, defender, EnchantTypes.SideAttack);
        else if (attacker.IsUnitFlag(EUnitFlag.BackAttack)) bonus += Versus(attacker, defender, EnchantTypes.BackAttack);
        if (defender.IsUnitCondition(EUnitCondition.Freeze)) bonus += Fix.CondFreezeRate;
        return bonus;
    }

    /// <summary>
    /// Compares the heights of the two cells: from 3 to 1 counts as above, from 1 to 3 as below.
    /// Equal heights, or a unit without a cell, give 0.
    /// </summary>
    private int ByHeight(Unit attacker, Unit defender, int above, int below) =>
        GetUnitGridPosition(attacker) is not { } from || GetUnitGridPosition(defender) is not { } to ? 0 : (from.height - to.height) switch
        {
            >= 1 => above,
            < 0 => below,
            _ => 0,
        };

    private static int ElementBonus(Unit attacker, Unit defender, SkillData skill, LogSkill? log)
    {
        int rate = 0, sign = 0, special = 0;
        if (!skill.IsIgnoreElement())
        {
            // The unit's element and the skill's are met separately. If both are the one the
            // defender is weak to, WeakUpRate counts twice and sign becomes -2.
            var (own, aimed, at) = (attacker.Element, skill.ElementType, defender.Element);
            if (own != EElement.None)
            {
                rate += attacker.CurrentStatus.element_assist[own];
                Meet(own);
            }
            if (aimed != EElement.None)
            {
                rate += skill.ElementValue;
                Meet(aimed);
                if (aimed == UnitParam.GetWeakElement(at))
                {
                    special = skill.ElementSpcAtkRate;
                    // The offset needs the ESA types to stand in the same order as the elements,
                    // with element 1 falling on ESA_Fire.
                    if (at != EElement.None && !defender.IsDisableUnitCondition(DisableEsa(at)))
                        special += Versus(attacker, defender, EnchantTypes.ESA_Fire + (int)at - 1);
                }
            }
            // Resistance is taken off once, for the skill's element if it has one, otherwise for
            // the unit's.
            var used = aimed != EElement.None ? aimed : own;
            if (used != EElement.None) rate -= defender.CurrentStatus.element_resist[used];

            void Meet(EElement element)
            {
                if (element == UnitParam.GetWeakElement(at)) (rate, sign) = (rate + Fix.WeakUpRate, sign - 1);
                else if (element == UnitParam.GetResistElement(at)) (rate, sign) = (rate + Fix.ResistDownRate, sign + 1);
            }
        }
        // The log gets the rate without the special part, which goes into the returned value
        // alone. A skill that ignores elements writes zeros.
        if (log?.FindTarget(defender) is { } entry) (entry.element_effect_rate, entry.element_effect_resist) = (rate, sign);
        return rate + special;
    }

    /// <summary>
    /// The caller has ruled out None, so the last arm is reached for the remaining element.
    /// </summary>
    private static EUnitCondition DisableEsa(EElement element) => element switch
    {
        EElement.Fire => EUnitCondition.DisableEsaFire,
        EElement.Water => EUnitCondition.DisableEsaWater,
        EElement.Wind => EUnitCondition.DisableEsaWind,
        EElement.Thunder => EUnitCondition.DisableEsaThunder,
        EElement.Shine => EUnitCondition.DisableEsaShine,
        _ => EUnitCondition.DisableEsaDark,
    };

    // Skills, weapons and units can be made to fight those of a certain kind.
    private static int TagBonus(Unit attacker, Unit defender, SkillData skill)
    {
        string[] tags = defender.GetTags() ?? [], ownTags = attacker.GetTags() ?? [];
        int bonus = OfSkill(skill.SkillParam);
        // Passive skills are found through the buffs they have attached and are counted once per
        // attached buff.
        foreach (var buff in attacker.BuffAttachments)
            if (buff.skill is { } passive && passive.IsPassiveSkill()) bonus += OfSkill(passive.SkillParam);
        // The attacker's strength is looked up by the defender's tags, the defender's protection
        // by the attacker's. A tag without an entry adds 0.
        foreach (string tag in tags) bonus += attacker.CurrentStatus.tokkou.SearchTagMax(tag)?.value ?? 0;
        foreach (string tag in ownTags) bonus -= defender.CurrentStatus.tokubou.SearchTagMax(tag)?.value ?? 0;
        // Equipped arms count for normal attacks and not for other skills. The selected skin is
        // checked along with them, and an empty slot fails the pattern.
        if (skill.IsNormalAttack() && attacker.Job is { } job)
            foreach (var weapon in (job.ArtifactDatas ?? []).Append(job.GetSelectedSkinData()))
                if (weapon is { ArtifactParam.type: ArtifactTypes.Arms, BattleEffectSkill.SkillParam: { } effect }) bonus += OfSkill(effect);
        if (skill.GetDependStateSpcEffParam() is { } state && state.IsSatisfyCondition(defender)) bonus += state.InvSaRate;
        if (skill.GetDependStateSpcEffParamSelf() is { } own && own.IsSatisfyCondition(attacker)) bonus += own.InvSaRate;
        return bonus;

        // A skill without a tag, or whose tag the defender lacks, gives 0. On a match its own
        // tk_rate is used, and if that is 0 the general rate.
        int OfSkill(SkillParam param) => string.IsNullOrEmpty(param.tokkou) || !tags.Contains(param.tokkou)
            ? 0
            : param.tk_rate != 0 ? param.tk_rate : Fix.TokkouDamageRate;
    }
}
