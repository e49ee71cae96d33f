namespace VIDA;

/// <summary>One battlefield: its cells and what its placement file says about units, traps and the ways to win.</summary>
public partial class BattleMap
{
    public const int MOV_MAX = 99;
    public const int MAX_GRID_WIDTH = 20;
    public const int MAX_GRID_HEIGHT = 20;
    public const int MAX_GRID_MOVING = 16;

    /// <summary>Units of height in one floor.</summary>
    public const int MAP_FLOOR_HEIGHT = 2;

    /// <summary>The four neighbours: +x, +y, -x, -y.</summary>
    public static readonly int[,] ADJ_OFFSETS = { { 1, 0 }, { 0, 1 }, { -1, 0 }, { 0, -1 } };

    public string MapSceneName;
    public string BattleSceneName;
    public string EventSceneName;
    public string BGMName;

    private List<UnitSetting>? mPartyUnitSettings;
    private readonly List<UnitSubSetting> mPartyUnitSubSettings = [];
    private List<NPCSetting>? mNPCUnitSettings;
    private List<UnitSetting>? mArenaUnitSettings;
    private readonly QuestMonitorCondition mWinMonitorCondition = new();
    private readonly QuestMonitorCondition mLoseMonitorCondition = new();
    private List<JSON_GimmickEvent>? mGimmickEvents;
    private readonly List<TrickSetting> mTrickSettings = [];
    private InfinitySpawnManager? mInfinitySpawnMgr;
    private BattleCore mBattle;
    private int mWidth;
    private int mHeight;
    private Grid[,] mGrid = new Grid[0, 0];
    private BattleMapRoot? mRoot;

    /// <summary>What the server drew for the map's random enemies. Set it before <see cref="Initialize"/>.</summary>
    public RandDeckResult[]? mRandDeckResult;

    public List<UnitSetting>? PartyUnitSettings => mPartyUnitSettings;
    public List<UnitSubSetting> PartyUnitSubSettings => mPartyUnitSubSettings;
    public List<NPCSetting>? NPCUnitSettings => mNPCUnitSettings;
    public List<UnitSetting>? ArenaUnitSettings => mArenaUnitSettings;
    public QuestMonitorCondition WinMonitorCondition => mWinMonitorCondition;
    public QuestMonitorCondition LoseMonitorCondition => mLoseMonitorCondition;
    public List<JSON_GimmickEvent>? GimmickEvents => mGimmickEvents;
    public List<TrickSetting> TrickSettings => mTrickSettings;
    public InfinitySpawnManager? InfinitySpawnMgr => mInfinitySpawnMgr;

    public int Width => mWidth;
    public int Height => mHeight;
    public int GridCount => mWidth * mHeight;

    public Grid? this[int x, int y] => (uint)x < (uint)mWidth && (uint)y < (uint)mHeight ? mGrid[x, y] : null;

    /// <summary>A cell by its number, counted row by row.</summary>
    public Grid? this[int index] => index >= 0 && mWidth > 0 ? this[index % mWidth, index / mWidth] : null;

    /// <summary>Loads the cells and the placements that a map record names.</summary>
    public bool Initialize(BattleCore battle, MapParam param)
    {
        mBattle = battle;
        (MapSceneName, BattleSceneName, EventSceneName, BGMName) =
            (param.mapSceneName, param.battleSceneName, param.eventSceneName, param.bgmName);
        mWinMonitorCondition.Clear();
        mLoseMonitorCondition.Clear();
        if (string.IsNullOrEmpty(param.mapSceneName)) return Fail("not found mapdata.");

        string path = AssetPath.LocalMap(param.mapSceneName);
        if (battle.Supplies.LoadMap(path) is not { } cells) return Fail("Failed to load " + path);
        if (Parse<JSON_Map>(cells) is not { grid: { } grid } json || grid.Length != json.w * json.h) return Fail("Failed to load " + path);
        Deserialize(json);

        path = AssetPath.LocalMap(param.mapSetName);
        if (battle.Supplies.LoadMap(path) is not { } text) return Fail($"マップ配置情報\"{path}\"に存在しない");
        if (Parse<JSON_MapUnit>(text) is not { } set) return Fail($"マップ配置情報\"{path}\"のパースに失敗");
        if (set.enemy is null && set.arena is null) return Fail($"敵ユニットの配置情報がマップ配置情報\"{path}\"に存在しない");
        Place(set);
        return true;

        static bool Fail(string why)
        {
            DebugUtility.LogError(why);
            return false;
        }
    }

    /// <summary>Builds the cells. Throws when their number does not fit the map's size.</summary>
    public bool Deserialize(JSON_Map json)
    {
        if (json.grid.Length != json.w * json.h) throw new InvalidDataException("Grid size does not match width x height");
        (mWidth, mHeight) = (json.w, json.h);
        mGrid = new Grid[mWidth, mHeight];
        for (int y = 0; y < mHeight; y++)
        {
            for (int x = 0; x < mWidth; x++)
            {
                var cell = json.grid[y * mWidth + x];
                var grid = new Grid { x = x, y = y, height = cell.h, tile = cell.tile };
                grid.geo = GameManager.Instance.MasterParam.GetGeoParam(cell.tile);
                if (grid.geo is not null) (grid.cost, grid.enter) = (grid.geo.cost, cell.enter);
                mGrid[x, y] = grid;
            }
        }
        mRoot = new BattleMapRoot();
        mRoot.Initialize(mWidth, mHeight, mGrid);
        ResetMoveRoutes();
        return true;
    }

    public void Release()
    {
        Array.Clear(mCheckGrids);
        mMoveRoutes.Clear();
        mMoveStep = 0;
        mRoot?.Release();
        mRoot = null;
        mGrid = new Grid[0, 0];
        mWidth = mHeight = 0;
    }

    private static T? Parse<T>(string text) where T : class, new()
    {
        try
        {
            return Jx.JSONParser.parseJSONObject<T>(text);
        }
        catch (Jx.JSONParser.JSONException)
        {
            return null;
        }
    }

    private void Place(JSON_MapUnit set)
    {
        if (set.party is not null) mPartyUnitSettings = [.. set.party.Select(static p => new UnitSetting(p))];
        if (set.party_subs is not null) mPartyUnitSubSettings.AddRange(set.party_subs.Select(static p => new UnitSubSetting(p)));
        if (set.tricks is not null) mTrickSettings.AddRange(set.tricks.Select(static t => new TrickSetting(t)));
        if (set.inf_spawn is { Length: > 0 })
        {
            mInfinitySpawnMgr = new InfinitySpawnManager(mBattle);
            mInfinitySpawnMgr.Init(set);
        }
        if (set.enemy is not null)
        {
            // Placements that don't fit the draw leave the map without enemies; the error is logged there.
            set.enemy = set.ReplacedRandEnemy(mRandDeckResult, delete_rand_symbol: true);
            if (set.enemy is not null) mNPCUnitSettings = [.. set.enemy.Select(static e => new NPCSetting(e))];
        }
        if (set.arena is not null) mArenaUnitSettings = [.. set.arena.Select(UnitSetting.ForArena)];
        set.w_cond?.CopyTo(mWinMonitorCondition);
        set.l_cond?.CopyTo(mLoseMonitorCondition);
        if (set.gs is not null) mGimmickEvents = [.. set.gs];
    }
}
