/*
 * Sorts a unit's skills into the lists of mSkillMap from which the machine chooses. InitSkillMap
 * empties the map, sets its owner and action, and calls RefreshUseSkillMap, which passes the
 * skills to EntryUseSkill. That method asks CheckUseSkill whether the skill is wanted and ListFor
 * where it belongs, and ArrangeSkillLists finally puts the lists in the order of the unit's
 * priorities. Some checks draw a percentage, so a repeated refresh may admit other skills.
 * ReflectEnableInvalidSkill must have run for the current quest, since CheckUseSkill reads the
 * flag it sets.
 */
namespace VIDA;

/// <summary>Which skills the machine is willing to use in a turn, by kind.</summary>
public sealed partial class BattleCore
{
    /// <summary>
    /// Conditions that IsFailCondSkillUseEnemies never reports as a threat, so a skill guarding
    /// only against these is not worth using.
    /// </summary>
    private const EUnitCondition Welcome = EUnitCondition.DisableKnockback | EUnitCondition.DisableBuff | EUnitCondition.DisableDebuff |
                                           EUnitCondition.AutoHeal | EUnitCondition.GoodSleep | EUnitCondition.AutoJewel;

    /// <summary>
    /// The owner and the action must be set before the refresh, because WantsSkills reads the
    /// action from the map.
    /// </summary>
    public void InitSkillMap(Unit self)
    {
        mSkillMap.Clear();
        mSkillMap.owner = self;
        mSkillMap.SetAction(self.GetCurrentAIAction());
        // Active abilities give all their skills; other abilities give only those that are not
        // used by hand.
        foreach (var ability in self.BattleAbilitys)
            mSkillMap.allSkills.AddRange((ability.Skills ?? []).Where(skill => ability.AbilityType == EAbilityType.Active || skill.Timing != ESkillTiming.Used));
        if (self.GetAttackSkill() is { } attack) mSkillMap.allSkills.Add(attack);
        if (self.AIForceSkill is { } forced) mSkillMap.allSkills.Add(forced);
        RefreshUseSkillMap(self, false);
    }

    /// <summary>
    /// With is_add_act the lists are emptied and filled anew, and a plan of actions may then hand
    /// over to free choice.
    /// </summary>
    public void RefreshUseSkillMap(Unit self, bool is_add_act = false)
    {
        if (is_add_act) mSkillMap.ClearSkillLists();
        if (MayUseSkills(self) && WantsSkills(self, is_add_act, out bool surely))
        {
            // Below gems_border no ordinary skill is entered, but the forced skill and the normal
            // attack still are.
            if (self.Gems >= (self.AI?.gems_border ?? 0))
                foreach (var skill in self.BattleSkills.ToArray()) EntryUseSkill(self, self.GetSkillForUseCount(skill.SkillID!, 0) ?? skill, false, surely);
            EntryUseSkill(self, self.AIForceSkill, true, surely);
        }
        else surely = false;
        // The normal attack is offered even when skills are barred. If a forced skill was entered,
        // the attack joins it in forceSkillList and skips the checks of CheckUseSkill.
        EntryUseSkill(self, self.GetAttackSkill(), mSkillMap.forceSkillList.Count > 0, surely);
        // Comes last because it looks at whether exeSkills has been filled.
        ArrangeSkillLists(self);
    }

    /// <summary>
    /// Returns true only if the skill went into a list. A forced skill skips the tests of
    /// willingness, but must still be usable and of the right type and timing.
    /// </summary>
    public bool EntryUseSkill(Unit self, SkillData? skill, bool forced, bool is_no_add_rate)
    {
        if (skill is null || skill.SkillType is not (ESkillType.Attack or ESkillType.Skill or ESkillType.Item) || skill.Timing != ESkillTiming.Used) return false;
        if (skill.EffectType == SkillEffectTypes.Throw || skill.IsSetBreakObjSkill() || !self.CheckEnableUseSkill(skill, false)) return false;
        if (forced)
        {
            mSkillMap.forceSkillList.Add(skill);
            return true;
        }
        if (!CheckUseSkill(self, skill, is_no_add_rate) || ListFor(skill) is not { } list) return false;
        list.Add(skill);
        return true;
    }

    /// <summary>
    /// Decides whether the machine wants the skill, not whether it can pay for or aim it. The order
    /// matters: the player's ban comes first, and precalculated quests look at nothing but the
    /// skill's parameters after it.
    /// </summary>
    public bool CheckUseSkill(Unit? self, SkillData? skill, bool is_no_add_rate)
    {
        if (self is null || skill is null) return false;
        var quest = mQuestParam;
        if (mIsEnableInvalidSkill && self.IsEnableInvalidSkillSetting(quest?.type ?? QuestTypes.None) && !IsCanUseAutoSkill(self, skill)) return false;
        if (quest is { IsPreCalcResult: true })
            return quest.type == QuestTypes.Arena ? IsArenaUseSkillForSkillParam(skill.SkillParam) : IsUseSkillForSkillParam(skill.SkillParam);
        // Passes without a draw, so a normal attack cannot be lost to chance here.
        if (skill.IsNormalAttack()) return true;
        if (skill.IsDamagedSkill())
        {
            // A raging unit keeps its damaging skills, while all other kinds fall to the test
            // below.
            if (skill.IsJewelAttack() && HasAi(self, AIFlags.DisableJewelAttack)) return false;
        }
        else if (self.GetRageTarget() is not null || !IsWorthwhile(self, skill)) return false;

        // The two rates work in opposite directions. With a draw of 30, a party member's rate of
        // 40 holds the skill back, while a UseRate of 40 lets another unit use it.
        if (self.IsPartyMember) return IsUseSkillForSkillParam(skill.SkillParam);
        if (skill.UseCondition is { type: not 0, unlock: false }) return false;
        return is_no_add_rate || DrawPercent() < skill.UseRate;
    }

    /// <summary>
    /// The rate is the chance of not using the skill: 0 lets it through for any draw from 0 up. A
    /// missing parameter means no.
    /// </summary>
    public bool IsUseSkillForSkillParam(SkillParam? skill) => skill is not null && DrawPercent() >= skill.rate;

    /// <summary>
    /// Unlike IsUseSkillForSkillParam, a missing parameter means yes, and nothing is drawn.
    /// </summary>
    public bool IsArenaUseSkillForSkillParam(SkillParam? skill) => skill is null || mQuestParam?.type != QuestTypes.Arena || !skill.IsNoUseForArena();

    /// <summary>
    /// The unit itself counts too, and so do breakable objects that it may target, even on the
    /// enemy's side.
    /// </summary>
    public int GetHealUnitCount(Unit self) => mUnits.Count(unit => !unit.IsDead && unit.IsEntry && !unit.IsSub &&
        (!CheckEnemySide(self, unit) || unit.IsGimmick && IsTargetBreakUnit(self, unit)) && NeedsHealing(self, unit));

    public int GetFailCondSelfSideUnitCount(Unit self, EUnitCondition condition) => mUnits.Count(unit =>
        IsFighting(unit) && !CheckEnemySide(self, unit) && unit.IsUnitCondition(condition));

    /// <summary>Whether an enemy can inflict the condition, as far as the first such skill tells.</summary>
    public bool IsFailCondSkillUseEnemies(Unit self, EUnitCondition condition) => (condition & Welcome) == 0 && (
        from enemy in mUnits
        where IsFighting(enemy) && enemy.IsEnableSkillCondition(true) && CheckEnemySide(self, enemy)
        from skill in enemy.BattleSkills
        where enemy.IsPartyMember || skill.UseRate != 0 && skill.UseCondition is null or { type: 0 } or { unlock: true }
        let param = skill.GetCondEffect()?.param
        where param?.conditions is not null && CondEffectParam.IsFailCondition(param.type)
        select param.conditions.Contains(condition)).FirstOrDefault();

    /// <summary>
    /// Units that have not entered or are substitutes count as well, unlike in IsFighting.
    /// </summary>
    public int GetAliveUnitCount(Unit self) => mUnits.Count(unit => !unit.IsDead && !unit.IsGimmick && unit.Side == self.Side);

    /// <summary>Some quests let the machine use every skill, whatever the player forbade.</summary>
    public void ReflectEnableInvalidSkill() => mIsEnableInvalidSkill = GameSettings.Instance.Quest.InvalidSkillIgnoreQuestTypes is not { } ignored ||
        mQuestParam is not null && !ignored.Contains(mQuestParam.type);

    private static bool IsFighting(Unit unit) => !unit.IsSub && unit.IsEntry && !unit.IsDead && !unit.IsGimmick;

    /// <summary>
    /// A unit without AI settings has no flags set.
    /// </summary>
    private static bool HasAi(Unit unit, AIFlags flag) => unit.AI?.CheckFlag(flag) == true;

    private static bool NeedsHealing(Unit self, Unit unit)
    {
        // The long values keep the products from overflowing. With heal_border 50 and 200 full HP,
        // 100 HP needs healing and 101 does not; without AI settings any loss of HP does.
        var (now, full) = ((long)unit.CurrentStatus.param.hp, (long)unit.MaximumStatus.param.hp);
        return self.AI is { } ai ? full * ai.heal_border >= now * 100 : now != full;
    }

    private bool MayUseSkills(Unit self)
    {
        if (!self.IsEnableSkillCondition(false) || CheckDisableAbilities(self) || HasAi(self, AIFlags.DisableSkill)) return false;
        // The supplies are asked only for units in auto mode, in quests that allow auto battle.
        if (!mQuestParam!.CheckAllowedAutoBattle() || !self.IsEnableAutoMode()) return true;
        return mQuestParam.IsRankMatch || Supplies.MayAutoUseSkills(self);
    }

    // A plan of actions takes the place of free choice, until it hands over.
    private bool WantsSkills(Unit self, bool again, out bool surely)
    {
        surely = false;
        if (!self.IsAIActionTable()) return true;
        if (mSkillMap.GetAction() is not { } action) return false;
        // On the first pass, or if the action does not hand over, only an action of type 2 lets
        // skills in.
        if (!again || action.noExecAct is not (eAIActionNoExecAct.AI or eAIActionNoExecAct.USE_PROB_AND_AI)) return (int)action.type == 2;
        // With AI the UseRate draw is skipped; with USE_PROB_AND_AI it still applies.
        surely = action.noExecAct == eAIActionNoExecAct.AI;
        return true;
    }

    /// <summary>
    /// The first match wins, so a damaging skill that also inflicts a condition goes to
    /// damageSkills. Null means that the machine has no use for the skill.
    /// </summary>
    private List<SkillData>? ListFor(SkillData skill)
    {
        var map = mSkillMap;
        if (skill.IsDamagedSkill()) return map.damageSkills;
        if (skill.IsHealSkill()) return map.healSkills;
        if (skill.IsSupportSkill()) return map.supportSkills;
        return skill.EffectType switch
        {
            SkillEffectTypes.CureCondition => map.cureConditionSkills,
            SkillEffectTypes.FailCondition => map.failConditionSkills,
            SkillEffectTypes.DisableCondition => map.disableConditionSkills,
            SkillEffectTypes.DynamicTransformUnit => map.transformSkills,
            SkillEffectTypes.Protect => map.protectSkills,
            _ when skill.IsForcedTargeting => map.protectSkills,
            SkillEffectTypes.DamageManipulate => map.manipulateSkills,
            _ => skill.TeleportType != eTeleportType.None ? map.exeSkills : null,
        };
    }

    private void ArrangeSkillLists(Unit self)
    {
        var map = mSkillMap;
        // Without category priorities only damageSkills are offered, whatever the other lists
        // hold.
        if (self.AI?.SkillCategoryPriorities is not { } order)
        {
            map.useSkillLists.Add(map.damageSkills);
            return;
        }
        foreach (var category in order)
        {
            // A unit told to buff only itself skips support while a buff of its own is still
            // active.
            if (category == SkillCategory.Support && self.AI.CheckFlag(AIFlags.SelfBuffOnly) && HasOwnBuff(self)) continue;
            List<SkillData> list = category switch
            {
                SkillCategory.Damage => map.damageSkills,
                SkillCategory.Heal => GetHealUnitCount(self) > 0 ? map.healSkills : [],
                SkillCategory.Support => map.supportSkills,
                SkillCategory.CureCondition => map.cureConditionSkills,
                SkillCategory.FailCondition => map.failConditionSkills,
                SkillCategory.DisableCondition => map.disableConditionSkills,
                SkillCategory.Transform => map.transformSkills,
                SkillCategory.Protect => map.protectSkills,
                SkillCategory.Manipulate => map.manipulateSkills,
                _ => [],
            };
            // A category named twice adds its list only once, so its first place in the order
            // counts.
            if (!map.useSkillLists.Contains(list)) map.useSkillLists.Add(list);
        }
        // These skills have no category of their own, so they are tried after all the others.
        if (map.exeSkills.Count > 0) map.useSkillLists.Add(map.exeSkills);
    }

    /// <summary>
    /// Passive buffs do not count, nor do those from automatic skills marked by IsAiNoAutoTiming.
    /// </summary>
    private static bool HasOwnBuff(Unit self) => self.BuffAttachments.Exists(buff => !buff.IsPassive && buff.BuffType == BuffTypes.Buff && buff.user == self &&
        !(buff.skill is { Timing: ESkillTiming.Auto } skill && skill.IsAiNoAutoTiming()));

    private bool IsWorthwhile(Unit self, SkillData skill)
    {
        // Whether anyone needs the healing is tested later, when ArrangeSkillLists picks the
        // lists.
        if (skill.IsHealSkill()) return true;
        if (skill.IsSupportSkill())
        {
            int hp = self.AI?.DisableSupportActionHpBorder ?? 0, members = self.AI?.DisableSupportActionMemberBorder ?? 0;
            // A border of 0 is switched off, and with both off support is always worthwhile.
            if (hp == 0 && members == 0) return true;
            int full = self.MaximumStatus.param.hp;
            int rate = full == 0 ? 100 : (int)((long)self.CurrentStatus.param.hp * 100 / full);
            // Passing one border is enough. With hp 30 and members 2, a unit at 25% HP may still
            // support while three of its side live, but not with two.
            return hp != 0 && hp < rate || members != 0 && members < GetAliveUnitCount(self);
        }
        return skill.EffectType switch
        {
            SkillEffectTypes.CureCondition => Names(ConditionEffectTypes.CureCondition, condition => GetFailCondSelfSideUnitCount(self, condition) > 0),
            SkillEffectTypes.DisableCondition => Names(ConditionEffectTypes.DisableCondition, condition => IsFailCondSkillUseEnemies(self, condition)),
            _ => true,
        };

        // One needed condition among those listed is enough; a skill whose condition effect is
        // missing or of another type is refused.
        bool Names(ConditionEffectTypes type, Predicate<EUnitCondition> needed) =>
            skill.GetCondEffect()?.param is { } param && param.type == type && param.conditions is { } listed && Array.Exists(listed, needed);
    }
}
