namespace VIDA;

/// <summary>
/// The master record of a skill: attacks, active and passive skills, reactions and what items do. What depends on the
/// rank at which somebody holds it is computed by <see cref="SkillData"/>.
/// </summary>
public partial class SkillParam
{
    /// <summary>Forced targeting of this many turns has no end.</summary>
    public const int FORCED_TARGETING_ETERNAL = 99;

    public static readonly int MAX_PARAMTYPES = Enum.GetNames<ParamTypes>().Length;

    // Identity and texts
    public string localizedNameID;
    public string localizedExprID;
    public string localizedMapEffID;
    public string localizedDescID;
    public string localizedDesc;
    public string iname;
    public string name;
    public string expr;
    public string motion;
    public string effect;
    public string defend_effect;
    public string weapon;
    public string tokkou;
    public int tk_rate; // special attack against units that bear the tag

    // Kind, costs and ranges
    public ESkillType type;
    public ESkillTiming timing;
    public ESkillCondition condition;
    public int lvcap; // 0: the cap of the owner applies
    public int cost;
    public int count; // 0: no limit
    public int rate;
    public int back_defrate;
    public int side_defrate;
    public int ignore_defense_rate;
    public ELineType line_type;
    public ESelectType select_range;
    public int range_min;
    public int range_max;
    public ESelectType select_scope;
    public int scope;
    public int effect_height;
    public int hp_cost_rate;
    public int hp_cost; // percent of maximum HP
    public int random_hit_rate;
    public ECastTypes cast_type;
    public SkillRankUpValueShort? cast_speed; // only skills that are cast have one
    public ESkillTarget target;

    // Effect
    public SkillEffectTypes effect_type;
    public SkillRankUpValueShort effect_rate;
    public SkillRankUpValue effect_value;
    public SkillRankUpValueShort effect_range;
    public SkillParamCalcTypes effect_calc;
    public short effect_hprate;
    public short effect_mprate;
    public short effect_enemy_mprate;
    public short effect_dead_rate;
    public short effect_lvrate;
    public short absorb_damage_rate;
    public EElement element_type;
    public AttackTypes attack_type;
    public AttackDetailTypes attack_detail;
    public DamageTypes reaction_damage_type;
    public List<AttackDetailTypes>? reaction_det_lists; // none: answers every kind of attack
    public SkillRankUpValueShort? control_damage_rate;
    public SkillRankUpValueShort? control_damage_value;
    public SkillParamCalcTypes control_damage_calc;
    public SkillRankUpValueShort? control_ct_rate;
    public SkillRankUpValueShort? control_ct_value;
    public SkillParamCalcTypes control_ct_calc;
    public string buff_effect_iname;
    public string target_buff_iname;
    public string target_cond_iname;
    public string self_buff_iname;
    public string self_cond_iname;
    public ShieldTypes shield_type;
    public DamageTypes shield_damage_type;
    public SkillRankUpValueShort? shield_turn;
    public SkillRankUpValue? shield_value;

    // Further battle data and presentation
    public string job;
    public int ComboNum;
    public int ComboDamageRate; // percent of the damage that each hit keeps
    public JewelDamageTypes JewelDamageType;
    public int JewelDamageValue;
    public int DuplicateCount;
    public string SceneName;
    public string SceneNameBigUnit;
    public string CollaboMainId;
    public int CollaboHeight;
    public int KnockBackRate;
    public int KnockBackVal;
    public eKnockBackDir KnockBackDir;
    public eKnockBackDs KnockBackDs;
    public eDamageDispType DamageDispType;
    public eTeleportType TeleportType;
    public ESkillTarget TeleportTarget;
    public int TeleportHeight;
    public bool TeleportIsMove;
    public List<string>? ReplaceTargetIdLists;
    public List<string>? ReplaceChangeIdLists; // parallel to the list before
    public List<string>? AbilityReplaceTargetIdLists;
    public List<string>? AbilityReplaceChangeIdLists; // parallel to the list before
    public string CollaboVoiceId;
    public int CollaboVoicePlayDelayFrame;
    public string ReplacedTargetId; // the skill that this one stands in for
    public string TrickId;
    public eTrickSetType TrickSetType;
    public string BreakObjId;
    public string MapEffectDesc;
    public int WeatherRate;
    public string WeatherId;
    public int ElementSpcAtkRate;
    public int MaxDamageValue;
    public string CutInConceptCardId;
    public int JudgeHpVal;
    public SkillParamCalcTypes JudgeHpCalc;
    public string AcFromAbilId;
    public string AcToAbilId;
    public int AcTurn;
    public int EffectHitTargetNumRate;
    public eAbsorbAndGive AbsorbAndGive;
    public eSkillTargetEx TargetEx;
    public int JumpSpcAtkRate;
    public eTeleportSkillPos TeleportSkillPos;
    public string DynamicTransformUnitId;
    public string SkillMotionId;
    public string DependStateSpcEffId;
    public string DependStateSpcEffSelfId;
    public int ForcedTargetingTurn;

    // Records that add behaviour which only some skills have, see the properties of their names.
    public string ProtectSkillId;
    public string SkillAdditionalId;
    public string SkillAntiShieldId;
    public string SkillRevivalId;
    public string SkillAutoHpJudgeId;
    private string mSkillCriticalHealId;
    public string SkillDuplicateResetId;
    public string SkillManipulateId;
    public string SkillManipulatePierceId;

    private long mFlags;

    public string ConceptDesc => localizedDesc;
    public string SkillCriticalHealId => mSkillCriticalHealId;
}
