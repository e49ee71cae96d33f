namespace VIDA;

public sealed partial class BattleCore
{
    /// <summary>Damage of the current skill that a unit turned aside.</summary>
    public sealed class SkillManipulateTarget
    {
        public Unit? self;
        public Unit? target;
        public ManipulateTypes manipulateType;
        public DamageTypes damageType;

        /// <summary>The number of elements stands for any.</summary>
        public int elem = 7;
        public int damage;
        public int dropgems;
        public string effect = "";
        public bool isBreak;
        public Unit.UnitManipulate? unitManipulate;

        public bool IsManipulate => self is not null && target is not null && damage != 0;
    }

    /// <summary>What one unit turned aside in all.</summary>
    private sealed class ManipulateCalcData
    {
        public Unit self;
        public Unit target;
        public int value;
        public SkillManipulateTarget manipulate;
    }
}
