namespace VIDA;

/// <summary>A trap on a cell of the running battle's map. A cell holds one at most.</summary>
public partial class TrickData
{
    // Traps that run out, or go with their cell, are left out of a new list: whoever goes through the old one still has them. A single one leaves the list itself.
    [field: ThreadStatic] private static List<TrickData> mTrickDataLists { get => field ??= []; set; }

    private TrickParam? mTrickParam;
    private BuffEffect? mBuffEffect;
    private CondEffect? mCondEffect;
    private bool mValid;
    private Unit? mCreateUnit;
    private int mRank = 1;
    private int mRankCap = 1;
    private int mGridX;
    private int mGridY;
    private int mRestActionCount;
    private int mCreateClock;
    private string? mTag;

    public TrickParam TrickParam => mTrickParam!;
    public BuffEffect? BuffEffect => mBuffEffect;
    public CondEffect? CondEffect => mCondEffect;
    public bool Valid => mValid;

    /// <summary>Who laid it; nobody for those that belong to the map.</summary>
    public Unit? CreateUnit => mCreateUnit;
    public int Rank => mRank;
    public int RankCap => mRankCap;
    public int GridX => mGridX;
    public int GridY => mGridY;
    public int RestActionCount => mRestActionCount;
    public int CreateClock => mCreateClock;
    public string? Tag => mTag;

    internal EUnitSide Side => mCreateUnit?.Side ?? EUnitSide.Enemy;

    private static BattleCore? Battle => BattleCore.Current;

    public static List<TrickData> GetEffectAll() => mTrickDataLists;

    public static void ClearEffect() => mTrickDataLists.Clear();

    /// <summary>Lays a trap in place of the one that was there, unless that one cannot be replaced.</summary>
    public static TrickData? EntryEffect(string? iname, int grid_x, int grid_y, string? tag, Unit? creator = null, int create_clock = 0, int rank = 1, int rankcap = 1)
    {
        if (string.IsNullOrEmpty(iname) || GameManager.Instance.MasterParam.GetTrickParam(iname) is not { } param) return null;
        if (SearchEffect(grid_x, grid_y) is { } old)
        {
            if (old.TrickParam.IsNoOverWrite) return null;
            RemoveEffect(old);
        }
        var master = GameManager.Instance.MasterParam;
        int cap = Math.Max(rankcap, 1);
        var trick = new TrickData
        {
            mTrickParam = param, mRankCap = cap, mRank = Math.Min(rank, cap), mCreateUnit = creator, mGridX = grid_x, mGridY = grid_y, mTag = tag,
            mRestActionCount = param.ActionCount, mCreateClock = create_clock, mValid = true,
        };
        if (!string.IsNullOrEmpty(param.BuffId)) trick.mBuffEffect = BuffEffect.CreateBuffEffect(master.GetBuffEffectParam(param.BuffId), trick.mRank, cap);
        if (!string.IsNullOrEmpty(param.CondId)) trick.mCondEffect = CondEffect.CreateCondEffect(master.GetCondEffectParam(param.CondId), trick.mRank, cap);
        mTrickDataLists.Add(trick);
        return trick;
    }

    public static TrickData? SuspendEffect(string? iname, int grid_x, int grid_y, string? tag, Unit? creator, int create_clock, int rank, int rankcap, int rest_count)
    {
        var trick = EntryEffect(iname, grid_x, grid_y, tag, creator, create_clock, rank, rankcap);
        if (trick is not null) trick.mRestActionCount = rest_count;
        return trick;
    }

    public static TrickData? SearchEffect(int grid_x, int grid_y, bool is_reinforcement = false) =>
        mTrickDataLists.Find(trick => trick.mValid && trick.mGridX == grid_x && trick.mGridY == grid_y) is { } found &&
        (!is_reinforcement || found.TrickParam.IsReinforcement) ? found : null;

    /// <summary>Whether a trap lies anywhere under the unit.</summary>
    public static bool IsOnEffect(Unit unit, bool is_reinforcement = false) =>
        unit.Footprint().Any(cell => SearchEffect(unit.x + cell.X, unit.y + cell.Y, is_reinforcement) is not null);

    /// <summary>Drops the traps whose time is over.</summary>
    public static bool CheckClock(int now_clock) =>
        KeepOnly(trick => trick.TrickParam.ValidClock == 0 || trick.mCreateClock + trick.TrickParam.ValidClock >= now_clock);

    public static bool RemoveEffect(TrickData? trick)
    {
        if (trick is null || !mTrickDataLists.Contains(trick)) return false;
        Battle?.GimmickEventTrickKillCount(trick);
        return mTrickDataLists.Remove(trick);
    }

    public static void RemoveEffect(int grid_x, int grid_y)
    {
        var there = mTrickDataLists.FindAll(trick => trick.mGridX == grid_x && trick.mGridY == grid_y);
        foreach (var trick in there) Battle?.GimmickEventTrickKillCount(trick);
        KeepOnly(trick => !there.Contains(trick));
    }

    private static bool KeepOnly(Predicate<TrickData> stays)
    {
        if (mTrickDataLists.TrueForAll(stays)) return false;
        mTrickDataLists = mTrickDataLists.FindAll(stays);
        return true;
    }

    /// <summary>Whether the player at this machine sees it.</summary>
    public bool IsVisualized() => TrickParam.VisualType switch
    {
        eTrickVisualType.NONE => false,
        eTrickVisualType.PLAYER => GameManager.Instance.AudienceMode || mCreateUnit is { Side: EUnitSide.Player },
        _ => true,
    };
}
