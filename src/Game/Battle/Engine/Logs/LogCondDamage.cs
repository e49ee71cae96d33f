/*
 * Two records of damage outside the plain hit. LogCondDamage holds what a condition did to a unit,
 * with shares in DamageList. LogDamageManipulate collects an entry with each AddManipulate call,
 * but has room for a single reflection, which SetReflectDamage fills.
 */
namespace VIDA;

public sealed class LogCondDamage : BattleLog
{
    public Unit self;
    public EUnitCondition condition;
    public int damage;
    public Grid? dead_grid;

    /// <summary>The damage, by the unit that caused it.</summary>
    public List<Data> DamageList = [];

    public sealed class Data
    {
        private readonly Unit? mFrom;
        private int mDamage;

        public Data()
        {
        }

        /// <summary>
        /// The causing unit is fixed here, while the damage can still grow through AddDamage.
        /// </summary>
        public Data(Unit? from, int damage) => (mFrom, mDamage) = (from, damage);

        public Unit? From => mFrom;
        public int Damage => mDamage;

        /// <summary>
        /// Changes this share alone; the damage field of the log is separate and has to be kept in
        /// step by the caller.
        /// </summary>
        public void AddDamage(int n) => mDamage += n;
    }
}

/// <summary>Damage that units threw back or took in, and such powers that broke.</summary>
public sealed class LogDamageManipulate : BattleLog
{
    public Unit? reflectSelf;
    public List<Unit> reflectTargets = [];
    public int reflectDamage;
    public List<Data> list = [];
    public bool reflectGuts;
    public Grid? reflectDeadGrid;

    public void AddManipulate(Unit? self, Unit target, ManipulateTypes type, int damage, string effect, bool isBreak, Grid? deadGrid,
        ManipulateTypes effectType) => list.Add(new Data
        {
            mSelf = self,
            mTarget = target,
            mType = type,
            mDamage = damage,
            mEffect = effect,
            isBreak = isBreak,
            mDeadGrid = deadGrid,
            mEffectType = effectType,
        });

    /// <summary>
    /// Keeps the caller's list itself, so later changes to it show here. A second call replaces the
    /// first reflection.
    /// </summary>
    public void SetReflectDamage(Unit self, List<Unit> targets, int damage, bool isGuts, Grid? deadGrid)
    {
        reflectSelf = self;
        reflectTargets = targets;
        reflectDamage = damage;
        reflectGuts = isGuts;
        reflectDeadGrid = deadGrid;
    }

    /// <summary>
    /// A struct: an entry read from the list is a copy, and changing it leaves the list as it was.
    /// </summary>
    public struct Data
    {
        public Unit? mSelf;
        public Unit mTarget;
        public int mDamage;
        public Grid? mDeadGrid;
        public ManipulateTypes mType;
        public string mEffect;
        public bool isBreak;
        public ManipulateTypes mEffectType;
    }
}
