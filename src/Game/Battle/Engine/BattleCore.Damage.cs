namespace VIDA;

public sealed partial class BattleCore
{
    /// <summary>What the hits of one skill on one unit come to.</summary>
    private sealed class Blow
    {
        public int Damage;
        public int Absorbed;
        public bool Critical;
        public bool WeakPoint;
        public bool Avoided;
        public bool PerfectlyAvoided;
        public int Gems;
        public int Drain;
        public int GainedGems;
    }

    /// <summary>Lets a skill hurt one unit. A forecast works out the same numbers and changes nothing.</summary>
    public void DamageSkill(Unit self, Unit target, SkillData skill, LogSkill log)
    {
        if (skill.EffectType is not (SkillEffectTypes.Attack or SkillEffectTypes.ReflectReactionDamage or SkillEffectTypes.RateDamage or
            SkillEffectTypes.RateDamageCurrent))
            return;
        bool predict = IsBattleFlag(EBattleFlag.PredictResult);
        int hits = Math.Max(target.ProtectDamageCount + 1, 1); // who covers several allies is hit for each of them
        var blow = new Blow();
        for (int i = 0; i < hits; i++) blow.Damage += CalcHit(self, target, skill, log, blow, predict);
        DivideBlow(self, target, skill, hits, blow);

        int hp = skill.IsJewelAttack() ? 0 : blow.Damage, dropped = 0;
        bool guts = false;
        if (!predict && blow.Avoided)
        {
            hp = 0;
            blow.Gems = 0;
            blow.Drain = 0;
            blow.GainedGems = 0;
            blow.Critical = false;
        }
        else if (!predict)
        {
            if (blow.Drain > 0 && target.Side == EUnitSide.Enemy) CountHeal(self, blow.Drain);
            if (target.ManipulateBreakList(skill)) SetSkillManipulateBreakEffect(skill, target);
            if (TurnAside(self, target, skill, hp, blow.Damage)) (hp, blow.Gems, blow.Drain, blow.GainedGems) = (0, 0, 0, 0);
            ApplyDamage(target, skill, hp, blow.Gems);
            if (blow.Drain > 0) Heal(self, blow.Drain);
            AddGems(self, blow.GainedGems);
            if (CheckGuts(target))
            {
                target.Heal(1);
                guts = true;
            }
            dropped = CalcGainedGems(self, target, skill, hp, blow.Critical, blow.WeakPoint);
            if (target.IsPartyMember && !self.IsPartyMember) mIsDamageTakenCurrentSkill = true;
            if (mQuestParam is { type: QuestTypes.RankMatch }) Audience.Struck?.Invoke(self, hp);
            GimmickEventDamageCount(self, target);
            GimmickEventHpLower(target);
        }
        log.Hit(self, target, hp, blow.Gems, dropgems: dropped, is_critical: blow.Critical, is_avoid: blow.Avoided,
            is_combination: IsCombinationAttack(skill), is_guts: guts, absorbed: blow.Absorbed, is_pf_avoid: blow.PerfectlyAvoided,
            critical_rate: GetCriticalRate(self, target, skill), avoid_rate: GetAvoidRate(self, target, skill));
        if (blow.Drain != 0 || blow.GainedGems != 0)
            log.ToSelfSkillEffect(hp_heal: blow.Drain, mp_heal: blow.GainedGems);
        self.SetUnitFlag(EUnitFlag.BackAttack | EUnitFlag.SideAttack, false);
    }

    public void HealSkill(Unit self, Unit target, SkillData skill, LogSkill log)
    {
        bool barred = target.IsBeyondHealing;
        int heal = barred ? 0 : self.CalcParamRecover(CalcHeal(self, target, skill, log));
        ExecuteHeal(self, target, heal, 0, log);
    }

    /// <summary>Heals the user once for each hit that struck somebody critically.</summary>
    public void CriticalHeal(Unit? self, SkillData? skill, int maxhit, LogSkill? log)
    {
        if (log is null || skill is null || self is null || maxhit < 1 || IsBattleFlag(EBattleFlag.PredictResult)) return;
        if (self.IsBeyondHealing) return;
        int count = Enumerable.Range(0, maxhit).Count(i => log.targets.Exists(entry => i < entry.hits.Count && entry.hits[i].is_critical));
        var heals = self.BattleSkills.Where(static own => own.IsPassiveSkill()).Prepend(skill)
            .Select(static own => own.SkillCriticalHeal).OfType<SkillCriticalHealParam>().ToArray();
        if (count == 0 || heals.Length == 0) return;
        int heal = Math.Max(heals.Max(param => CalcCriticalHealValue(self, param)), 0);
        CountHeal(self, count * heal);
        Heal(self, count * heal);
        for (int i = 0; i < count; i++) log.ToSelfSkillEffect(hp_heal: heal);
    }

    /// <summary>Notes damage to a world boss, the largest first.</summary>
    public bool AddDamageList(Unit unit, Unit target, int damage)
    {
        if (!IsWorldRaid || !unit.IsPartyMember || !target.IsRaidBoss) return false;
        mDamageList.Insert(mDamageList.FindLastIndex(known => known >= damage) + 1, damage);
        if (mDamageList.Count > mDamageListMax) mDamageList.RemoveAt(mDamageList.Count - 1);
        return true;
    }

    /// <summary>Wakes the hurt unit and those whom it calls.</summary>
    public void NotifyDamagedActionStart(Unit attacker, Unit defender)
    {
        if (IsBattleFlag(EBattleFlag.PredictResult) || !CheckEnemySide(attacker, defender)) return;
        if (defender.IsUnitFlag(EUnitFlag.DamagedActionStart)) Wake(defender);
        foreach (string name in defender.NotifyUniqueNames ?? [])
        {
            var neutral = mUnits.Where(static unit => unit.Side == EUnitSide.Neutral);
            IEnumerable<Unit?> called = name switch
            {
                "pall" => mPlayer,
                "eall" => Enemys ?? [],
                "nall" => neutral,
                "all" => Everybody.Concat(neutral),
                _ => mUnits.Where(unit => unit.UniqueName == name).Take(1).Select(DtuFindActUnit),
            };
            foreach (var unit in called.ToArray())
                if (unit is not null) Wake(unit);
        }

        static void Wake(Unit unit)
        {
            unit.SetUnitFlag(EUnitFlag.DamagedActionStart, false);
            unit.SetUnitFlag(EUnitFlag.Searched, true);
        }
    }

    private int CalcHit(Unit self, Unit target, SkillData skill, LogSkill log, Blow blow, bool predict)
    {
        long damage = CalcBaseDamage(self, target, skill, log, blow, predict);
        damage = damage * skill.SkillParam.ComboDamageRate / 100;
        int value = (int)damage;
        DamageControlSkill(self, target, skill, ref value, log);
        value = (int)ScaleByQuest(target, value);
        int targets = log.targets.Count;
        if (skill.IsFixedDamage())
        {
            value = skill.EffectValue;
            int rate = skill.SkillParam.EffectHitTargetNumRate;
            if (targets >= 2 && rate != 0) value += (int)((long)value * (rate * (targets - 1)) * 100 / 10000);
        }
        if (skill.SkillParam.IsHitTargetNumDiv() && targets >= 2) value /= targets;
        if (self.IsUnitCondition(EUnitCondition.Slip) && skill.IsPhysicalAttack())
            value = GameUtility.CalcAddRateRoundUp(value, FixParam.CondSlipAttackRate);
        if (skill.MaxDamageValue != 0) value = Math.Min(value, skill.MaxDamageValue);
        value = Math.Max(value, 1);

        bool perfect = CheckPerfectAvoidSkill(self, target, skill, log);
        if (perfect) log.FindTarget(target)?.SetPerfectAvoid(true);
        blow.PerfectlyAvoided |= perfect;
        blow.Avoided = perfect || CheckAvoid(self, target, skill);
        value = GetResistDamageForMhmDamage(self, target, skill, value);
        if (value >= 1 && (!blow.Avoided || predict) && skill.DamageAbsorbRate <= 0 && !skill.IsJewelAttack())
            value = PassShields(target, skill, log, value, blow, predict);
        return value;
    }

    private long CalcBaseDamage(Unit self, Unit target, SkillData skill, LogSkill log, Blow blow, bool predict)
    {
        switch (skill.EffectType)
        {
            case SkillEffectTypes.Attack:
                return CalcAttack(self, target, skill, log, blow, predict);
            case SkillEffectTypes.ReflectReactionDamage:
                return log.reflect is { } reflect
                    ? SkillParam.CalcSkillEffectValue(skill.EffectCalcType, GetSkillEffectValue(self, target, skill, log), reflect.damage)
                    : 0;
            default:
                var status = skill.EffectType == SkillEffectTypes.RateDamage ? target.MaximumStatus : target.CurrentStatus;
                long value = GetSkillEffectValue(self, target, skill, log);
                return (skill.IsJewelAttack() ? status.param.mp : status.param.hp) * value * 100 / 10000;
        }
    }

    private int CalcAttack(Unit self, Unit target, SkillData skill, LogSkill log, Blow blow, bool predict)
    {
        if (!target.IsBreakObj)
        {
            if (CheckBackAttack(self, target, skill) && !target.IsDisableUnitCondition(EUnitCondition.DisableBackAttack))
                self.SetUnitFlag(EUnitFlag.BackAttack, true);
            else if (CheckSideAttack(self, target, skill) && !target.IsDisableUnitCondition(EUnitCondition.DisableSideAttack))
                self.SetUnitFlag(EUnitFlag.SideAttack, true);
        }
        int damage = GetDamageSkill(self, target, skill, log);
        if (!IsCombinationAttack(skill) && (skill.IsNormalAttack() || skill.SkillParam.IsCritical))
        {
            blow.Critical = CheckCritical(self, target, skill);
            if (blow.Critical)
            {
                uint rand = GetRandom(); // drawn by forecasts too, so that both go on alike
                if (!predict) damage = GetCriticalDamage(self, damage, rand);
            }
        }
        if (skill.IsJewelAttack()) return damage;
        blow.WeakPoint = CheckWeakPoint(self, target, skill);
        GetYuragiDamage(ref damage);
        return damage;
    }

    private long ScaleByQuest(Unit target, long damage)
    {
        if (mQuestParam is not { } quest) return damage;
        var (rate, most) = target.Side == EUnitSide.Enemy ? (quest.DamageRateEn, quest.DamageUpprEn) : (quest.DamageRatePl, quest.DamageUpprPl);
        damage += damage * rate / 100;
        return most == 0 ? damage : Math.Min(damage, most);
    }

    private int PassShields(Unit target, SkillData skill, LogSkill log, int damage, Blow blow, bool predict)
    {
        if (target.Shields.Count > 0 && !IsIgnoreAntiShield(skill))
        {
            int before = damage;
            var entry = log.FindTarget(target);
            if (skill.IsPhysicalAttack()) Pass(DamageTypes.PhyDamage);
            if (skill.IsMagicalAttack()) Pass(DamageTypes.MagDamage);
            Pass(DamageTypes.TotalDamage);
            blow.Absorbed += before - damage;

            void Pass(DamageTypes type) => target.CalcShieldDamage(type, ref damage, !predict, skill.AttackDetailType, CurrentRand!, entry);
        }
        if (mQuestParam is not { } quest) return damage;
        if (skill.IsPhysicalAttack()) damage = (int)Math.Max((long)damage * quest.PhysBonus / 100, 0);
        else if (skill.IsMagicalAttack()) damage = (int)Math.Max((long)damage * quest.MagBonus / 100, 0);
        return damage;
    }

    /// <summary>Works out what else a blow takes and gives: gems, and HP for the attacker.</summary>
    private static void DivideBlow(Unit self, Unit target, SkillData skill, int hits, Blow blow)
    {
        int drained = skill.DamageAbsorbRate >= 1 ? (int)((long)blow.Damage * skill.DamageAbsorbRate * 100 / 10000) : 0;
        if (skill.IsJewelAttack())
        {
            (blow.Gems, blow.GainedGems) = (blow.Damage, drained);
            return;
        }
        if (drained != 0 && !self.IsUnitCondition(EUnitCondition.DisableHeal)) blow.Drain = self.CalcParamRecover(drained);
        if (blow.Avoided) return;
        blow.Gems = skill.SkillParam.JewelDamageType switch
        {
            JewelDamageTypes.Fixed => skill.SkillParam.JewelDamageValue * hits,
            JewelDamageTypes.Scale => skill.SkillParam.JewelDamageValue * target.MaximumStatus.param.mp / 100,
            JewelDamageTypes.Calc => 2 * Sqrt(blow.Damage),
            _ => 0,
        };
        if (skill.SkillParam.IsJewelAbsorb) blow.GainedGems = blow.Gems;
    }

    /// <summary>Lets the target's power turn the damage aside, if it has one.</summary>
    private bool TurnAside(Unit self, Unit target, SkillData skill, int hp, int damage)
    {
        if (target.GetSkillManipulateActivate(skill, hp) is not { } power) return false;
        int amount = (int)((long)damage * power.ratio / 100);
        if (amount <= 0 && damage >= 1) amount = 1;
        var type = skill.IsMagicalAttack() ? DamageTypes.MagDamage : skill.IsPhysicalAttack() ? DamageTypes.PhyDamage : DamageTypes.None;
        bool breaks = power is { type: ProtectTypes.UseCount, value: < 2 };
        return AddSkillManipulate(self, target, power, amount, 0, power.manipulate, type, (int)skill.ElementType, power.effect, breaks);
    }

    private void ApplyDamage(Unit target, SkillData skill, int hp, int gems)
    {
        if (!skill.IsMhmDamage())
        {
            target.Damage(hp);
            SubGems(target, gems);
            return;
        }
        if (hp > 0)
        {
            target.AddMhmDamage(Unit.eTypeMhmDamage.HP, hp);
            target.ReflectMhmDamage(Unit.eTypeMhmDamage.HP, hp, true);
            target.Damage(0);
        }
        if (gems <= 0) return;
        target.AddMhmDamage(Unit.eTypeMhmDamage.MP, gems);
        target.ReflectMhmDamage(Unit.eTypeMhmDamage.MP, gems, false);
    }

    private void CountHeal(Unit unit, int heal)
    {
        if (unit.IsPartyMember) mTotalHeal += Math.Min(unit.CurrentStatus.param.hp + heal, unit.MaximumStatus.param.hp) - unit.CurrentStatus.param.hp;
    }
}
