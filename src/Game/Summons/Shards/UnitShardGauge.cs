namespace VIDA;

/// <summary>
/// Shows how far new shards would carry a unit: the gauge fills level by level, a star lights for each, and a job that opens is
/// named. Nothing is spent here. For a unit that the player hasn't got, the gauge shows the way to having it.
/// </summary>
public abstract partial class UnitShardGauge : Widget
{
    public const string GachaShardAwakeText = "sys.GACHA_TEXT_SHARD_AWAKE";

    private const string TRIGGER_SHARDGAUGE_CLOSE = "close", TRIGGER_JOBOPEN_START = "jobopen_start";
    private const string TRIGGER_JOBOPEN_END = "jobopen_end", TRIGGER_JOBOPEN_CLOSE = "jobopen_close";
    private const int StarsInGroup = 5;

    private static readonly string[] DefaultGaugeUpAnimSoundList = ["SE_1027", "SE_1028", "SE_1029", "SE_1030", "SE_1031"];

    public float WaitGaugeActionStarted = 1, WaitGaugeActioned = 1, WaitRebirthStarActioned = 1, WaitRebirthTextActioned = 1;

    /// <summary>The seconds that one run of the gauge takes.</summary>
    public float ShardAnimSpan = 1;

    public string[] GaugeUpAnimSoundList = [];
    public GameObject? rebirthstar_root, rebirthstar_template, Rebirthtext_root;
    public RawImage? unit_img, unit_icon;
    public Image? element_icon;
    public Label? ShardName, JobName, JobComment, ShardNext, ShardCurrent;
    public Slider? ShardGauge;

    private readonly List<GameObject> mRebirthStars = [];
    private StateMachine<UnitShardGauge>? mState;
    private List<ShardFill> fills = [];
    private List<JobSetParam> lockedJobs = [];
    private int fillIndex, shown;
    private bool mClicked, mNotUnlockUnit = true;

    public bool IsRunningAnimator { get; private set; } = true;

    /// <summary>Where these shards begin, after those that came before them in the same summon.</summary>
    public int StartAwakeLv { get; private set; }

    public int NowAwakeLv { get; private set; }

    public int AwakeLvCap { get; private set; }

    public bool IsReachingAwakelv => !mNotUnlockUnit && StartAwakeLv >= AwakeLvCap;

    public bool IsReachingUnlockUnit { get; private set; }

    /// <summary>The shards of one kind among the results before this one; -1 without a kind.</summary>
    public static int GetPastShard(int index, string? piece) => string.IsNullOrEmpty(piece) ? -1
        : GachaResultData.drops.Take(index).Where(drop => drop.item is { type: EItemType.UnitPiece } item && item.iname == piece).Sum(static drop => drop.num);

    /// <param name="index">The place of these shards among the results of the last summon.</param>
    public void Refresh(UnitParam? unit, string name, int awakeLv, int shards, int index)
    {
        if (unit is null) return;
        var owned = Hub.Player.FindUnitDataByUnitID(unit.iname);
        int earlier = Math.Max(GetPastShard(index, unit.piece), 0), unlock = unit.GetUnlockNeedPieces();
        (mNotUnlockUnit, AwakeLvCap) = (owned is null, owned?.GetAwakeLevelCap() ?? 0);
        IsReachingUnlockUnit = owned is null && earlier + shards >= unlock;
        if (owned is null)
        {
            (StartAwakeLv, fills) = (0, [new(0, Math.Min(earlier, unlock), Math.Min(earlier + shards, unlock), unlock)]);
        }
        else
        {
            var before = ShardFill.Pour(awakeLv, 0, earlier, AwakeLvCap, Hub.MasterParam.GetAwakeNeedPieces);
            StartAwakeLv = before.Count > 0 ? before[^1].Reached : awakeLv;
            fills = ShardFill.Pour(StartAwakeLv, before is [.., { IsFull: false } part] ? part.To : 0, shards, AwakeLvCap, Hub.MasterParam.GetAwakeNeedPieces);
        }
        lockedJobs = owned is null ? [] : [.. (unit.jobsets ?? []).Select(Hub.MasterParam.GetJobSetParam)
            .Where((set, i) => set?.lock_awakelv > StartAwakeLv && owned.GetJobData(i)?.IsActivated != true).OfType<JobSetParam>()];
        (NowAwakeLv, fillIndex, IsRunningAnimator) = (StartAwakeLv, 0, true);
        ShowUnit(unit, owned, name);
        MakeStars();
        if (fills.Count > 0) ShowCount(fills[0], fills[0].From);
    }

    public void OnClicked() => mClicked = true;

    public void Restart()
    {
        fillIndex = 0;
        NowAwakeLv = StartAwakeLv;
        IsRunningAnimator = true;
        mClicked = false;
        mState ??= new(this);
        if (fills.Count > 0) Go<State_WaitGaugeActionStarted>();
        else Go<State_WaitEndUnitShard>();
    }

    protected override void Start()
    {
        if (mState is null) Restart();
    }

    protected override void Update() => mState?.Update();

    private void ShowUnit(UnitParam unit, UnitData? owned, string name)
    {
        Hub.ApplyTextureAsync(unit_img, AssetPath.UnitImage(unit, unit.GetJobId(0)));
        Hub.ApplyTextureAsync(unit_icon, AssetPath.UnitIconSmall(unit, unit.GetJobId(0)));
        element_icon.OrNull()?.Sprite = GameSettings.Instance.Elements_IconSmall.ElementAtOrDefault((int)(owned?.Element ?? unit.element));
        GameUtility.SetText(ShardName, name);
        GameUtility.SetGameObjectActive(Rebirthtext_root, false);
    }

    private void MakeStars()
    {
        GameUtility.DestroyGameObjects(mRebirthStars);
        mRebirthStars.Clear();
        if (!rebirthstar_template || !rebirthstar_root) return;
        rebirthstar_template!.SetActive(false);
        for (int i = 0; i < AwakeLvCap / StarsInGroup; i++)
        {
            mRebirthStars.Add(Objects.Copy(rebirthstar_template, rebirthstar_root!.Transform));
            mRebirthStars[i].SetActive(true);
        }
        LightStars();
    }

    private GameObject? GroupOf(int level) => mRebirthStars.ElementAtOrDefault(level / StarsInGroup)?.Transform.Find("Rebirth_star_anim")?.GameObject;

    private void LightStars()
    {
        for (int level = 0; level < AwakeLvCap; level++)
            GameUtility.SetGameObjectActive(GroupOf(level)?.Transform.Find($"Rebirthstar_0{level % StarsInGroup + 1}"), level < NowAwakeLv);
    }

    private void ShowCount(ShardFill fill, float count)
    {
        shown = (int)count;
        GameUtility.SetText(ShardCurrent, shown);
        GameUtility.SetText(ShardNext, fill.Need);
        ShardGauge.OrNull()?.Value = count / Math.Max(fill.Need, 1);
    }
}

/// <summary>The gauge in the show of a summon.</summary>
public class GachaUnitShard : UnitShardGauge;

/// <summary>The gauge of a unit that came as a reward, and was there already.</summary>
public class GetUnitShard : UnitShardGauge;
