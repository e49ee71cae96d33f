namespace VIDA;

// Battle and its results.
public static partial class GlobalVars
{
    public static GlobalVar<bool> BtlIDStatus = new();
    public static GlobalVar<long> ContinueBtlID = new();
    public static BattleCore.Record ContinueBtlRecord;
    public static Unit? MainTarget;
    public static Unit? SubTarget;
    public static GlobalVar<int> PlayerExpOld = new();
    public static GlobalVar<int> PlayerExpNew = new();
    [ThreadStatic] public static int MaxDamageInBattle;
    [ThreadStatic] public static int MaxHpInBattle;
    [ThreadStatic] public static int MaxLevelInBattle;

    /// <summary>Lists of units show names; otherwise jobs stand in their place.</summary>
    public static bool ShowUnitNames = true;
    public static long mDropTableGeneratedUnixTime;

    /// <summary>What quests drop is looked up as of this moment, so that it can't change while the player chooses.</summary>
    public static void SetDropTableGeneratedTime() => mDropTableGeneratedUnixTime = Network.GetServerTime();

    public static DateTime GetDropTableGeneratedDateTime() => TimeManager.FromUnixTime(mDropTableGeneratedUnixTime);

    public static long GetDropTableGeneratedUnixTime() => mDropTableGeneratedUnixTime;
}
