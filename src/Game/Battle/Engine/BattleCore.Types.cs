namespace VIDA;

public sealed partial class BattleCore
{
    /// <summary>States of the battle, as bit numbers.</summary>
    public enum EBattleFlag
    {
        Initialized = 0,
        MapStart = 1,
        UnitStart = 2,
        MapCommand = 3,

        /// <summary>A skill is being carried out.</summary>
        Battle = 4,

        /// <summary>A forecast: numbers are worked out, but nothing changes and nothing is logged.</summary>
        PredictResult = 5,

        /// <summary>The AI weighs what it could do.</summary>
        ComputeAI = 6,
        IsNotClearPrevBuff = 7,
        IsUseSkill = 8,
        IsAutoHpJudge = 9,
    }

    public enum RESUME_STATE
    {
        NONE = 0,
        REQUEST = 1,
        WAIT = 2,
    }

    /// <summary>Steps of a battle that is worked out without being shown.</summary>
    public enum eArenaCalcType
    {
        UNKNOWN = 0,
        MAP_START = 1,
        UNIT_START = 2,
        AI = 3,
        UNIT_END = 4,
        CAST_SKILL_START = 5,
        CAST_SKILL_END = 6,
        MAP_END = 7,
    }

    /// <summary>How often a skill was used and killed, for the quest's missions.</summary>
    public sealed class SkillExecLog
    {
        public string skill_iname;
        public int use_count;
        public int kill_count;
    }

    /// <summary>An item or card that was won.</summary>
    public sealed class DropItemParam
    {
        private readonly ItemParam? mItemParam;
        private readonly ConceptCardParam? mConceptCardParam;
        public bool mIsSecret;

        public DropItemParam(ItemParam item) => mItemParam = item;
        public DropItemParam(ConceptCardParam card) => mConceptCardParam = card;

        public ItemParam? itemParam => mItemParam;
        public ConceptCardParam? conceptCardParam => mConceptCardParam;
        public bool IsItem => mItemParam is not null;
        public bool IsConceptCard => mConceptCardParam is not null;
        public string Name => mItemParam?.name ?? mConceptCardParam?.name ?? "";
        public string Iname => mItemParam?.iname ?? mConceptCardParam?.iname ?? "";
    }

    /// <summary>The forecast of a command.</summary>
    public sealed class CommandResult
    {
        public Unit self;
        public SkillData skill;
        public UnitResult self_effect;
        public List<UnitResult> targets;
        public List<UnitResult> reactions;

        /// <summary>Who takes the blow in whose place.</summary>
        public Dictionary<Unit, Unit> covers = [];

        /// <summary>It would heal at once and do nothing else, and nobody is hurt.</summary>
        public bool IsHealingWasted => skill.OnlyHeals && !skill.IsCastSkill() &&
            targets?.TrueForAll(static entry => entry.mp_heal == 0 && entry.ct_change == 0 && entry.unit.GetCurrentHP() >= entry.unit.GetMaximumHP()) == true;
    }

    public sealed class UnitResult
    {
        public Unit? react_unit;
        public Unit unit;
        public int hp_damage;
        public int mp_damage;
        public int hp_heal;
        public int mp_heal;

        /// <summary>How many equal blows the damage consists of, each of which may miss.</summary>
        public int blows = 1;

        /// <summary>How much luck may take from the damage, or add to it.</summary>
        public int luck;

        /// <summary>What a bar shows as lost. While luck may still save the unit, a little is left.</summary>
        public int ShownLoss => unit.GetCurrentHP() is > 1 and var hp && hp_damage >= hp && hp_damage - luck < hp ? (int)hp - 1 : hp_damage;
        public int avoid;
        public int critical;
        public int reaction;
        public List<LogSkill.Target.CondHit> cond_hit_lists = [];

        /// <summary>How much sooner the unit's next turn comes, or later below 0.</summary>
        public int ct_change;

        /// <summary>In percent.</summary>
        public int ct_chance;
    }

    /// <summary>What one way to use a skill would bring, as the AI measures it.</summary>
    public sealed class SkillResult
    {
        public SkillData? skill;
        public Grid? movpos;
        public Grid? usepos;
        public LogSkill? log;
        public bool locked;
        public int score_prio;
        public int ftgt_prio;
        public int unit_prio;
        public int cost_jewel;
        public int gain_jewel;
        public int heal;
        public int heal_num;
        public int cure_num;
        public int fail_num;
        public int disable_num;
        public int cond_prio;
        public int buff;
        public int buff_num;
        public int buff_prio;
        public int buff_dup;
        public int unit_damage_t;
        public int unit_damage;
        public int unit_dead_num;
        public int ext_damage;
        public int ext_dead_num;
        public int nockback_prio;
        public int distance;
        public int teleport;
        public int ct;
        public int fail_trick;
        public int good_trick;
        public int heal_trick;
        public int protect_prio;
        public int manipulate_prio;
    }
}
