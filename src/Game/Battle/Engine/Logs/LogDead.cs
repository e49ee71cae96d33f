/*
 * Lists the units that died and the units that landed, in the order in which Add was called.
 * LogDead splits them by cause: DeathSentence goes to list_sentence, Damage and Poison to
 * list_normal.
 */
namespace VIDA;

public enum DeadTypes
{
    Damage = 0,
    Poison = 1,
    DeathSentence = 2,
}

public sealed class LogDead : BattleLog
{
    public List<Param> list_normal = [];

    /// <summary>Units whose sentence ran out; they die in another way.</summary>
    public List<Param> list_sentence = [];

    public void Add(Unit unit, DeadTypes type, bool isRevival) =>
        (type == DeadTypes.DeathSentence ? list_sentence : list_normal).Add(new Param { self = unit, type = type, isRevival = isRevival });

    /// <summary>
    /// A value type, so a changed copy must be written back to its list.
    /// </summary>
    public struct Param
    {
        public Unit self;
        public DeadTypes type;
        public bool isRevival;
    }
}

/// <summary>Units that had jumped come down.</summary>
public sealed class LogFall : BattleLog
{
    public List<Param> mLists = [];
    public bool mIsPlayDamageMotion;

    public void Add(Unit unit, Grid? landing) => mLists.Add(new Param { mSelf = unit, mLanding = landing });

    public struct Param
    {
        public Unit mSelf;
        public Grid? mLanding;
    }
}
