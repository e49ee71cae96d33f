/*
 * Fills a skill record from its JSON row and looks up its texts. The copying steps run first, and
 * CopyFields leads because the flag and ranked-value steps test the type, shield and damage fields
 * that it sets. The three adjusting steps then overwrite combinations of effect, shape and target
 * that the battle rules do not use as written. Texts come last, since their keys are built from
 * iname. UpdateReplaceSkill is a separate pass that needs the finished list, because it links
 * records to each other.
 */
namespace VIDA;

public partial class SkillParam
{
    /// <summary>
    /// Texts are looked up only after a successful read, so a null row returns false without
    /// touching any text.
    /// </summary>
    public bool Deserialize(string language, JSON_SkillParam? json)
    {
        var read = Deserialize(json);
        if (read) localizeFields(language);
        return read;
    }

    /// <summary>
    /// Without a language, name, expr and MapEffectDesc keep the raw strings of the row.
    /// </summary>
    public bool Deserialize(JSON_SkillParam? json)
    {
        if (json == null) return false;
        CopyFields(json);
        CopyFlags(json);
        CopyRankedValues(json);
        CopyReplacements(json);
        // The adjustments work on copied values and their order counts: AdjustTarget can set scope
        // back to 0 after AdjustShape has raised it to 1 for a laser.
        AdjustEffect();
        AdjustShape();
        AdjustTarget();
        return true;
    }

    /// <summary>
    /// Builds only the lookup keys and loads no text. The keys derive from iname, so iname must be
    /// set before this runs.
    /// </summary>
    public void init()
    {
        localizedNameID = typeof(SkillParam).GenerateLocalizedID(iname, "NAME");
        localizedExprID = typeof(SkillParam).GenerateLocalizedID(iname, "EXPR");
        localizedMapEffID = typeof(SkillParam).GenerateLocalizedID(iname, "MAPEFF");
        localizedDescID = typeof(SkillParam).GenerateLocalizedID(iname, "CONCEPT_TXT");
    }

    /// <summary>
    /// Replaces the strings that CopyFields took from the row. It can be called again with another
    /// language, because the keys do not depend on the language.
    /// </summary>
    public void localizeFields(string language)
    {
        init();
        name = MasterText.Get(language, localizedNameID);
        expr = MasterText.Get(language, localizedExprID);
        MapEffectDesc = MasterText.Get(language, localizedMapEffID);
        // This lookup also reports whether the text exists, so a skill without one gets an empty
        // string instead of whatever the lookup returned.
        string more = MasterText.Get(language, localizedDescID, out bool hasMore);
        localizedDesc = hasMore ? more : "";
    }

    /// <summary>Tells every replacement skill which skill it stands in for. Run once over the whole list.</summary>
    public static void UpdateReplaceSkill(List<SkillParam> sp_lists)
    {
        foreach (var skill in sp_lists)
        {
            // The two lists are read in step: the skill at changes[i] stands in for the one at
            // targets[i]. Lists of different lengths cannot be paired and are passed over.
            var (targets, changes) = (skill.ReplaceTargetIdLists, skill.ReplaceChangeIdLists);
            if (targets == null || changes == null || targets.Count != changes.Count) continue;
            for (var i = 0; i < changes.Count; i++)
            {
                var change = sp_lists.Find(s => s.iname == changes[i]);
                var target = sp_lists.Find(s => s.iname == targets[i]);
                // The first link wins. If one skill maps X to Y and a later one maps Z to Y, Y
                // keeps X. Ids that are not in the list are ignored.
                if (change != null && target != null && string.IsNullOrEmpty(change.ReplacedTargetId))
                    change.ReplacedTargetId = target.iname;
            }
        }
    }

    /// <summary>
    /// Enum casts do not check the number, so one without a named member is not rejected here. Such
    /// a calculation type, for example, ends in the default case of CalcSkillEffectValue, which
    /// returns the skill value alone.
    /// </summary>
    private void CopyFields(JSON_SkillParam json)
    {
        iname = json.iname;
        name = json.name;
        expr = json.expr;
        motion = json.motnm;
        effect = json.effnm;
        defend_effect = json.effdef;
        weapon = json.weapon;
        tokkou = json.tktag;
        tk_rate = json.tkrate;
        type = (ESkillType)json.type;
        timing = (ESkillTiming)json.timing;
        condition = (ESkillCondition)json.cond;
        lvcap = json.cap;
        cost = json.cost;
        count = json.count;
        rate = json.rate;
        back_defrate = json.bdb;
        side_defrate = json.sdb;
        ignore_defense_rate = json.idr;
        line_type = (ELineType)json.line;
        select_range = (ESelectType)json.sran;
        range_min = json.rangemin;
        range_max = json.range;
        select_scope = (ESelectType)json.ssco;
        scope = json.scope;
        effect_height = json.eff_h;
        hp_cost = json.hp_cost;
        random_hit_rate = json.rhit;
        cast_type = (ECastTypes)json.ct_type;
        target = (ESkillTarget)json.target;
        effect_type = (SkillEffectTypes)json.eff_type;
        effect_calc = (SkillParamCalcTypes)json.eff_calc;
        element_type = (EElement)json.elem;
        attack_type = (AttackTypes)json.atk_type;
        attack_detail = (AttackDetailTypes)json.atk_det;
        reaction_damage_type = (DamageTypes)json.react_d_type;
        buff_effect_iname = json.buffeff;
        target_buff_iname = json.t_buff;
        target_cond_iname = json.t_cond;
        self_buff_iname = json.s_buff;
        self_cond_iname = json.s_cond;
        shield_type = (ShieldTypes)json.shield_type;
        shield_damage_type = (DamageTypes)json.shield_d_type;
        job = json.job;
        ComboNum = json.combo_num;
        JewelDamageType = (JewelDamageTypes)json.jdtype;
        JewelDamageValue = json.jdv;
        DuplicateCount = json.dupli;
        SceneName = json.scn;
        SceneNameBigUnit = json.scn_bu;
        CollaboMainId = json.cs_main_id;
        CollaboHeight = json.cs_height;
        KnockBackRate = json.kb_rate;
        KnockBackVal = json.kb_val;
        KnockBackDir = (eKnockBackDir)json.kb_dir;
        KnockBackDs = (eKnockBackDs)json.kb_ds;
        DamageDispType = (eDamageDispType)json.dmg_dt;
        TeleportType = (eTeleportType)json.tl_type;
        TeleportTarget = (ESkillTarget)json.tl_target;
        TeleportHeight = json.tl_height;
        CollaboVoiceId = json.cs_voice;
        CollaboVoicePlayDelayFrame = json.cs_vp_df;
        TrickId = json.tr_id;
        TrickSetType = (eTrickSetType)json.tr_set;
        BreakObjId = json.bo_id;
        MapEffectDesc = json.me_desc;
        WeatherRate = json.wth_rate;
        WeatherId = json.wth_id;
        ElementSpcAtkRate = json.elem_tk;
        MaxDamageValue = json.max_dmg;
        CutInConceptCardId = json.ci_cc_id;
        JudgeHpVal = json.jhp_val;
        JudgeHpCalc = (SkillParamCalcTypes)json.jhp_calc;
        AcFromAbilId = json.ac_fr_ab_id;
        AcToAbilId = json.ac_to_ab_id;
        AcTurn = json.ac_turn;
        EffectHitTargetNumRate = json.eff_htnrate;
        AbsorbAndGive = (eAbsorbAndGive)json.aag;
        TargetEx = (eSkillTargetEx)json.target_ex;
        JumpSpcAtkRate = json.jmp_tk;
        TeleportSkillPos = (eTeleportSkillPos)json.tsk_pos;
        DynamicTransformUnitId = json.dtu_id;
        SkillMotionId = json.sm_id;
        DependStateSpcEffId = json.dsse_id;
        DependStateSpcEffSelfId = json.dsse_self_id;
        ForcedTargetingTurn = json.ft_turn;
        ProtectSkillId = json.protect_iname;
        SkillAdditionalId = json.sa_iname;
        SkillAntiShieldId = json.sas_iname;
        SkillRevivalId = json.revival_iname;
        SkillAutoHpJudgeId = json.auto_hpskill;
        mSkillCriticalHealId = json.sch_iname;
        SkillDuplicateResetId = json.dupli_reset;
        SkillManipulateId = json.manipulate;
        SkillManipulatePierceId = json.mani_pierce;

        // Kept within 0 to 100, so a row asking for 150 counts as 100.
        hp_cost_rate = Math.Clamp(json.hp_cost_rate, 0, 100);
        // The row gives the loss and the field holds what remains. The sign is dropped, so 30 and
        // -30 both give 70, and 0 gives the full 100.
        ComboDamageRate = 100 - Math.Abs(json.combo_rate);
        effect_hprate = ToShort(json.eff_hprate);
        effect_mprate = ToShort(json.eff_mprate);
        effect_enemy_mprate = ToShort(json.eff_en_mprate);
        effect_dead_rate = ToShort(json.eff_durate);
        effect_lvrate = ToShort(json.eff_lvrate);
        absorb_damage_rate = ToShort(json.abs_d_rate);
        TeleportIsMove = json.tl_is_mov != 0;
        // A missing array stays null while an empty one becomes an empty list, so the two remain
        // distinguishable to readers of the field.
        reaction_det_lists = json.react_dets?.Select(d => (AttackDetailTypes)d).ToList();
    }

    private void CopyFlags(JSON_SkillParam json)
    {
        // SetFlag only turns bits on, so without this reset a record that is read a second time
        // would keep flags from the earlier row.
        mFlags = 0;
        SetFlag(eSkillFlags.EnableChangeRange, json.chran);
        SetFlag(eSkillFlags.PierceAttack, json.pierce);
        SetFlag(eSkillFlags.SelfTargetSelect, json.sonoba);
        SetFlag(eSkillFlags.ExecuteCutin, json.cutin);
        SetFlag(eSkillFlags.ExecuteInBattle, json.isbtl);
        SetFlag(eSkillFlags.EnableHeightRangeBonus, json.hbonus);
        SetFlag(eSkillFlags.EnableHeightParamAdjust, json.ehpa);
        SetFlag(eSkillFlags.EnableUnitLockTarget, json.utgt);
        SetFlag(eSkillFlags.CastBreak, json.ctbreak);
        SetFlag(eSkillFlags.JewelAttack, json.mpatk);
        SetFlag(eSkillFlags.ForceHit, json.fhit);
        SetFlag(eSkillFlags.Suicide, json.suicide);
        SetFlag(eSkillFlags.SubActuate, json.sub_actuate);
        SetFlag(eSkillFlags.FixedDamage, json.is_fixed);
        SetFlag(eSkillFlags.ForceUnitLock, json.f_ulock);
        SetFlag(eSkillFlags.AllDamageReaction, json.ad_react);
        SetFlag(eSkillFlags.IgnoreElement, json.ig_elem);
        SetFlag(eSkillFlags.PrevApply, json.is_pre_apply);
        SetFlag(eSkillFlags.JudgeHpOver, json.jhp_over);
        SetFlag(eSkillFlags.MhmDamage, json.is_mhm_dmg);
        SetFlag(eSkillFlags.AcSelf, json.ac_is_self);
        SetFlag(eSkillFlags.AcReset, json.ac_is_reset);
        SetFlag(eSkillFlags.HitTargetNumDiv, json.is_htndiv);
        SetFlag(eSkillFlags.NoChargeCalcCT, json.is_no_ccc);
        SetFlag(eSkillFlags.JumpBreak, json.jmpbreak);
        SetFlag(eSkillFlags.ObstReaction, json.is_ob_react);
        SetFlag(eSkillFlags.NoUsedJewelBuff, json.is_no_ujb);
        SetFlag(eSkillFlags.AiNoAutoTiming, json.is_ai_noautotiming);
        SetFlag(eSkillFlags.Critical, json.is_cri);
        SetFlag(eSkillFlags.JewelAbsorb, json.jdabs);
        SetFlag(eSkillFlags.MpUseAfter, json.is_mp_use_after);
        SetFlag(eSkillFlags.ProtectIgnore, json.protect_ignore);
        SetFlag(eSkillFlags.IsNoUseForArena, json.is_nu_ar);
        SetFlag(eSkillFlags.IsNoDispInvalid, json.is_invalid);
        SetFlag(eSkillFlags.PreemptBuffRemove, json.pre_buffdel);
        SetFlag(eSkillFlags.IsForceBomb, json.is_fbomb);
        // The reset flag is taken only from skills that really have a shield, under the same
        // condition by which CopyRankedValues fills the shield's turns and value.
        if (shield_type != ShieldTypes.None && shield_damage_type != DamageTypes.None)
            SetFlag(eSkillFlags.ShieldReset, json.shield_reset);
    }

    /// <summary>
    /// Optional pairs are left null when the skill lacks the feature, and CalcCurrentRankValue
    /// turns a null pair into 0.
    /// </summary>
    private void CopyRankedValues(JSON_SkillParam json)
    {
        effect_rate = Ranked(json.eff_rate_ini, json.eff_rate_max);
        effect_value = Ranked(json.eff_val_ini, json.eff_val_max);
        effect_range = Ranked(json.eff_range_ini, json.eff_range_max);
        // Casting time needs both the active skill type and a speed other than zero at one end.
        // Everything else gets null, which is how a skill that is not cast is told apart.
        cast_speed = type == ESkillType.Skill && (json.ct_spd_ini != 0 || json.ct_spd_max != 0)
            ? Ranked(json.ct_spd_ini, json.ct_spd_max)
            : null;

        // The amounts alone decide. A row with a rate of 50 but amounts of 0 and 0 leaves the rate
        // unset too, as there would be nothing to apply.
        if (json.ct_val_ini != 0 || json.ct_val_max != 0)
        {
            control_ct_rate = Ranked(json.ct_rate_ini, json.ct_rate_max);
            control_ct_value = Ranked(json.ct_val_ini, json.ct_val_max);
            control_ct_calc = (SkillParamCalcTypes)json.ct_calc;
        }
        if (shield_type != ShieldTypes.None && shield_damage_type != DamageTypes.None)
        {
            shield_turn = Ranked(json.shield_turn_ini, json.shield_turn_max);
            shield_value = Ranked(json.shield_ini, json.shield_max);
        }
        // Reactions and shields share these fields, so either damage type is enough to fill them.
        if (reaction_damage_type != DamageTypes.None || shield_damage_type != DamageTypes.None)
        {
            control_damage_rate = Ranked(json.ctrl_d_rate_ini, json.ctrl_d_rate_max);
            control_damage_value = Ranked(json.ctrl_d_ini, json.ctrl_d_max);
            control_damage_calc = (SkillParamCalcTypes)json.ctrl_d_calc;
        }
    }

    /// <summary>
    /// Both pairs of lists go through the same check, so code that walks them by a common index can
    /// rely on equal lengths whenever both are present.
    /// </summary>
    private void CopyReplacements(JSON_SkillParam json)
    {
        (ReplaceTargetIdLists, ReplaceChangeIdLists) = Parallel(json.rp_tgt_ids, json.rp_chg_ids);
        (AbilityReplaceTargetIdLists, AbilityReplaceChangeIdLists) = Parallel(json.ab_rp_tgt_ids, json.ab_rp_chg_ids);

        // Lists that do not match are useless, but their presence is still asked for.
        static (List<string>?, List<string>?) Parallel(string[]? targets, string[]? changes)
        {
            // Changes without targets are dropped altogether.
            if (targets == null) return (null, null);
            // Targets without changes keep their list beside a null one, which UpdateReplaceSkill
            // skips.
            if (changes == null) return ([.. targets], null);
            // Two targets against one change give two empty lists, not null, so a null test still
            // tells that the row named replacements.
            return targets.Length == changes.Length ? ([.. targets], [.. changes]) : ([], []);
        }
    }

    private void AdjustEffect()
    {
        // Damage needs an attack type, so these four effects fall back to a physical attack. This
        // runs before the change to Buff below, so an automatic attack without a type ends as a
        // Buff that still carries PhyAttack.
        if (effect_type is SkillEffectTypes.Attack or SkillEffectTypes.ReflectReactionDamage or SkillEffectTypes.RateDamage
                or SkillEffectTypes.RateDamageCurrent
            && attack_type == AttackTypes.None)
            attack_type = AttackTypes.PhyAttack;

        // Skills that start by themselves never attack.
        if (timing == ESkillTiming.Auto && effect_type == SkillEffectTypes.Attack) effect_type = SkillEffectTypes.Buff;
    }

    /// <summary>
    /// Settles scope and select_scope from the effect and the range. The laser branches come after
    /// the effect test and may override it: a Throw with a plain laser range ends with a laser area
    /// and scope 1, not a cross of 0.
    /// </summary>
    private void AdjustShape()
    {
        if (effect_type is SkillEffectTypes.Teleport or SkillEffectTypes.Changing or SkillEffectTypes.Throw)
        {
            scope = 0;
            select_scope = ESelectType.Cross;
        }

        // A ray hits what it is aimed along, so area and range share one shape.
        if (IsWideLaser(select_range))
        {
            // The width of these shapes lies in the shape itself, so scope becomes exactly 1
            // whatever the row says.
            select_scope = select_range;
            scope = 1;
        }
        else if (select_range == ESelectType.Laser)
        {
            // A plain laser keeps a larger scope: 0 becomes 1, but 3 stays 3.
            select_scope = ESelectType.Laser;
            scope = Math.Max(scope, 1);
        }
        else if (IsWideLaser(select_scope))
        {
            // Here only the area is a wide laser. The range keeps its own shape and just the size
            // is fixed.
            scope = 1;
        }

        static bool IsWideLaser(ESelectType shape) => shape != ESelectType.Laser && IsTypeLaser(shape);
    }

    private void AdjustTarget()
    {
        // A teleport that already aims at a cell without a unit needs no change.
        if (TeleportType != eTeleportType.None && target != ESkillTarget.GridNoUnit)
        {
            if (TeleportType == eTeleportType.BeforeSkill)
            {
                // Moving before the skill rules out casting and an area, so both are removed,
                // including the scope that AdjustShape may have set.
                cast_speed = null;
                scope = 0;
            }
            else
            {
                target = ESkillTarget.GridNoUnit;
            }
        }
        // ValidGrid is kept for setting tricks only. This also catches a BeforeSkill teleport,
        // whose target the branch above leaves as it was.
        if (target == ESkillTarget.ValidGrid && effect_type != SkillEffectTypes.SetTrick) target = ESkillTarget.GridNoUnit;
    }

    /// <summary>
    /// The enum's number is the bit position, so renumbering eSkillFlags moves the bits. The shift
    /// must start from 1L: with a plain int, flag 33 would wrap round to bit 1.
    /// </summary>
    private void SetFlag(eSkillFlags flag, int value)
    {
        if (value != 0) mFlags |= 1L << (int)flag;
    }

    /// <summary>
    /// Limits instead of cutting off bits: 40000 becomes 32767, where a bare cast would give
    /// -25536.
    /// </summary>
    private static short ToShort(int value) => (short)Math.Clamp(value, short.MinValue, short.MaxValue);

    /// <summary>
    /// The argument types choose between this overload and the int one below, so the type of the
    /// JSON numbers must suit the field that receives the pair.
    /// </summary>
    private static SkillRankUpValueShort Ranked(short ini, short max) => new() { ini = ini, max = max };

    private static SkillRankUpValue Ranked(int ini, int max) => new() { ini = ini, max = max };
}
