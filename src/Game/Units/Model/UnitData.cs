namespace VIDA;

/// <summary>
/// A unit as a player owns it, or as another player, an offer or a battle shows it: its growth, its jobs with their equipment
/// and abilities, its cards, runes and doors, and the status that all of these give.
/// </summary>
public partial class UnitData
{
    public const int MAX_JOB = 4;
    public const int MAX_MASTER_ABILITY = 1;
    public const int MAX_JOB_ABILITY = 5;
    public const int MAX_EQUIP_ABILITY = 5;
    public const int MAX_USED_ABILITY = 11;
    public const int COMBAT_POWER_SPD_MUL_VALUE = 5;
    public const int COMBAT_POWER_HP_DIV_VALUE = 10;

    internal long mUniqueID;
    internal UnitParam mUnitParam;
    private BaseStatus mStatus = new();
    private bool mFavorite;

    /// <summary>When the unit was last read, in seconds since the program started. Screens notice by it that they are stale.</summary>
    public float LastSyncTime;

    public TemporaryFlags TempFlags;
    public UnitBadgeTypes BadgeState;

    public string? UnitID => mUnitParam?.iname;
    public long UniqueID => mUniqueID;
    public UnitParam UnitParam => mUnitParam;
    public BaseStatus Status => mStatus;
    public string SexPrefix => mUnitParam.SexPrefix;
    public bool IsRiding => CurrentJob?.Param is { IsRiding: true };
    public bool IsMyUnit => GameManager.Instance.Player.Units?.Exists(unit => unit.mUniqueID == mUniqueID) == true;

    /// <summary>Treasure and gems stand on the map as units too.</summary>
    public bool IsIntoUnit => mUnitParam is { IsStopped: true };

    public bool IsFavorite
    {
        get => mFavorite;
        set => mFavorite = value;
    }

    private static MasterParam Master => GameManager.Instance.MasterParam;

    public void SetUniqueID(long uniqueID) => mUniqueID = uniqueID;

    public void UpdateSyncTime() => LastSyncTime = Clock.Real;

    /// <summary>Ends the unit's use.</summary>
    public void Release() => (mJobs, mStatus) = (null, null!);

    public bool IsSameUnit(string? unit_iname) => !string.IsNullOrEmpty(unit_iname) && Master.GetUnitSameGroup(unit_iname) != null;

    public override string ToString() => $"{mUnitParam?.name}({nameof(UnitData)})";

    // Orders of lists: the highest first.

    public static int CompareTo_Iname(UnitData unit1, UnitData unit2) => string.CompareOrdinal(unit2.UnitID, unit1.UnitID);

    public static int CompareTo_Lv(UnitData unit1, UnitData unit2) => unit2.mLv - unit1.mLv;

    public static int CompareTo_Rarity(UnitData unit1, UnitData unit2) => unit2.mRarity - unit1.mRarity;

    public static int CompareTo_RarityInit(UnitData unit1, UnitData unit2) => unit2.mUnitParam.rare - unit1.mUnitParam.rare;

    public static int CompareTo_RarityMax(UnitData unit1, UnitData unit2) => unit2.mUnitParam.raremax - unit1.mUnitParam.raremax;
}
