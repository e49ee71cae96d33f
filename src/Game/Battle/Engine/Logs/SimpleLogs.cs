/*
 * Small records that differ mainly by their class, many with no data at all. They can be made
 * empty through BattleLogServer.Log, and the caller then fills in the fields. None of them
 * overrides Serialize, so taking one off the ring adds nothing to the report.
 */
namespace VIDA;

public sealed class LogError : BattleLog
{
    public int code;
    public string text;
}

/// <summary>
/// Carries nothing; its type and its place among the records are the whole message.
/// </summary>
public sealed class LogTurnStart : BattleLog;

/// <summary>A unit comes onto the map, in another's place when there is one to leave.</summary>
public sealed class LogUnitEntry : BattleLog
{
    /// <summary>
    /// Unset after construction, as are the other unit fields here, so it must be filled before the
    /// record is read.
    /// </summary>
    public Unit self;
    public Unit? kill_unit;
}

public sealed class LogUnitWithdraw : BattleLog
{
    public Unit self;
}

public sealed class LogCancelTransform : BattleLog
{
    public Unit self;
    public Unit next_unit;
    public DynamicTransformUnitParam dtu;
}

public sealed class LogInspiration : BattleLog
{
    public Unit self;
}

public sealed class LogUnitStart : BattleLog;

/// <summary>The unit whose turn it is may give a command.</summary>
public sealed class LogMapCommand : BattleLog;

public sealed class LogMapWait : BattleLog
{
    public Unit self;
}

/// <summary>One step of a move.</summary>
public sealed class LogMapMove : BattleLog
{
    public Unit self;
    public int ex;
    public int ey;
    public EUnitDirection dir;
    /// <summary>
    /// False unless the caller sets it.
    /// </summary>
    public bool auto;
}

public sealed class LogMapEvent : BattleLog
{
    public Unit self;
    public Unit target;
    public EEventType type;
    public EEventGimmick gimmick;
    public int heal;
    /// <summary>
    /// Both sets exist from the start, so IsBuffEffect works on a record that was given no buffs.
    /// </summary>
    public BuffBit buff = new();
    public BuffBit debuff = new();

    /// <summary>
    /// Either kind is enough.
    /// </summary>
    public bool IsBuffEffect() => buff.CheckEffect() || debuff.CheckEffect();
}

public sealed class LogMapTrick : BattleLog
{
    public TrickData TrickData;
    /// <summary>
    /// Starts empty; one record can hold the results for several units.
    /// </summary>
    public List<TargetInfo> TargetInfoLists = [];

    public sealed class TargetInfo
    {
        public Unit Target;
        public bool IsEffective;
        public int Heal;
        public int Damage;
        /// <summary>
        /// Bits, so several conditions fit in one value, and 0 stands for none.
        /// </summary>
        public EUnitCondition FailCondition;
        public EUnitCondition CureCondition;
        public Grid? KnockBackGrid;
    }
}

public sealed class LogWeather : BattleLog
{
    /// <summary>
    /// Weather and skill may each be null, so check both before use.
    /// </summary>
    public WeatherData? WeatherData;
    public SkillData? SkillData;
}

public sealed class LogCast : BattleLog
{
    public Unit self;
    public int dx;
    public int dy;
    public ECastTypes type;
}

public sealed class LogGetTreasure : BattleLog
{
    public Unit self;
    public bool is_camera_move;
}

public sealed class LogRevive : BattleLog
{
    public Unit self;
    public int hp;
}

public sealed class LogDamage : BattleLog
{
    public Unit self;
    public int damage;
}

public sealed class LogAutoHeal : BattleLog
{
    public Unit self;
    /// <summary>
    /// Tells whether value counts HP or jewels; a record that leaves it alone means Hp, the member
    /// with value 0.
    /// </summary>
    public HealType type;
    public int value;
    public int beforeHp;
    public int beforeMp;

    /// <summary>They may have run out before this shows.</summary>
    public EUnitCondition causes;

    public enum HealType
    {
        Hp = 0,
        Jewel = 1,
    }
}

public sealed class LogFailCondition : BattleLog
{
    public Unit self;
    /// <summary>
    /// Null when no unit is named as the cause.
    /// </summary>
    public Unit? source;
    public EUnitCondition condition;
}

/// <summary>
/// Names the unit and the condition but, unlike LogFailCondition, has no field for a source.
/// </summary>
public sealed class LogCureCondition : BattleLog
{
    public Unit self;
    public EUnitCondition condition;
}

/// <summary>
/// With LogCastSkillEnd it forms a pair of bare marks, which can be told apart by type alone.
/// </summary>
public sealed class LogCastSkillStart : BattleLog;

public sealed class LogCastSkillEnd : BattleLog;

public sealed class LogUnitEnd : BattleLog
{
    public Unit self;
}

public sealed class LogOrdealChangeNext : BattleLog;

public sealed class LogDelay : BattleLog
{
    /// <summary>
    /// Floating point, where the other numbers in these records are whole.
    /// </summary>
    public float timer;
}

public sealed class LogMapEnd : BattleLog;

public sealed class LogConnect : BattleLog;

/// <summary>Clients wait for each other before the next turn.</summary>
public sealed class LogSync : BattleLog
{
    /// <summary>
    /// Set from the start, so a record made without a name does not hold null.
    /// </summary>
    public string name = "";
}
