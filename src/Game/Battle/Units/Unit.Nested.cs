/*
 * Gives a unit the small records it carries through a battle, such as loot, shields, cover,
 * maximum damage and forced targets. They are mutable holders with almost no logic, so the rules
 * for their numbers lie in the unit's methods that walk the lists of them. UpdateManipulateTurn
 * shows the pattern: it lowers the counters in place, then removes the entries that have run out.
 */
namespace VIDA;

public partial class Unit
{
    /// <summary>What can be won from a unit: an item or a card.</summary>
    public partial class DropItem
    {
        public ItemParam? itemParam;
        public ConceptCardParam? conceptCardParam;
        public int num;
        public bool is_secret;
    }

    public partial class UnitDrop
    {
        public List<DropItem> items = [];
        public int exp;
        public int gems;
        public int gold;
        public bool gained;
    }

    public partial class UnitSteal
    {
        public List<DropItem> items = [];
        public int gold;
        public bool is_item_steeled;
        public bool is_gold_steeled;
    }

    public partial class UnitShield
    {
        public ShieldTypes shieldType;
        public DamageTypes damageType;
        public int hp;
        public int hpMax;
        public int turn;
        public int turnMax;
        public int damage_rate;
        public int damage_value;
        public SkillParam? skill_param;
        public bool is_efficacy;
        public bool is_ignore_efficacy;
    }

    /// <summary>Cover that one unit gives another, seen from either side.</summary>
    public partial class UnitProtect
    {
        public Unit target;
        public int value;
        public DamageTypes damageType;
        public ProtectTypes type;
        public int range;
        public int height;
        public bool eternal;
        public bool passive;
        public string skillIname;
    }

    public partial class UnitManipulate
    {
        /// <summary>
        /// Counts turns when type is ProtectTypes.Turn and eternal is false: UpdateManipulateTurn
        /// takes off one, stopping at 0, and drops the entry below 1. An entry with 2 thus survives
        /// one update and goes at the second.
        /// </summary>
        public int value;
        public ManipulateTypes manipulate;
        public DamageTypes damageType;
        public ProtectTypes type;
        public int ratio;
        /// <summary>
        /// Stops the countdown but not the removal, which looks at value alone, so an eternal entry
        /// also needs a value of at least 1.
        /// </summary>
        public bool eternal;
        public string skillIname;
        public string effect;
        public int element;
        public bool passive;
    }

    /// <summary>Damage to the unit's maximum of HP or gems.</summary>
    public partial class UnitMhmDamage
    {
        public eTypeMhmDamage mType;
        public int mDamage;

        public UnitMhmDamage()
        {
        }

        public UnitMhmDamage(eTypeMhmDamage type, int damage) => (mType, mDamage) = (type, damage);

        /// <summary>
        /// Writes into the argument and leaves this record as it is; both fields of the other are
        /// overwritten.
        /// </summary>
        public void CopyTo(UnitMhmDamage other) => (other.mType, other.mDamage) = (mType, mDamage);
    }

    public partial class UnitInsp(ArtifactData artifact, int slotNo, bool valid, int checkCtr)
    {
        public ArtifactData mArtifact = artifact;
        public int mSlotNo = slotNo;
        public bool mValid = valid;
        public int mCheckCtr = checkCtr;
    }

    public partial class UnitForcedTargeting
    {
        public Unit mUnit;
        public int mTurn;

        public UnitForcedTargeting()
        {
        }

        public UnitForcedTargeting(Unit unit, int turn) => (mUnit, mTurn) = (unit, turn);
    }

    public partial class UnitRevival
    {
        public string iname;
        public int cnt;
        public bool isadd;
    }

    public partial class UnitAutoHpJudge
    {
        public string skillId;
        public List<string> usedSkills = [];
    }

    public enum eAcType
    {
        /// <summary>
        /// Zero, so a field of this type that nobody has set reads as UNKNOWN.
        /// </summary>
        UNKNOWN = 0,
        NEW = 1,
        CANCEL = 2,
        BACK = 3,
        ADD = 4,
    }
}
