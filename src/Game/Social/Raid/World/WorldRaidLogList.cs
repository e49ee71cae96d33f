namespace VIDA;

/// <summary>The latest blows, the newest on top. Those that the player has not seen yet come in one by one, and old ones fade.</summary>
public class WorldRaidLogList : Widget
{
    private const float CreateLogInterval = 1.2f;

    public WorldRaidLogItem? Template;

    /// <summary>How strongly each row shows, from the top.</summary>
    public float[] AlphaList = [1, 0.85f, 0.7f, 0.5f];

    private readonly Queue<JSON_WorldRaidLogData> mLogData = [];
    private readonly List<WorldRaidLogItem> mDisplayLogData = [];
    private int mNewest;
    private float mCreateLogTime;

    /// <param name="logs">The newest first.</param>
    public void SetUpLogData(JSON_WorldRaidLogData[] logs)
    {
        int seen = PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_KEY_WORLD_RAID_LOG_ID);
        bool isFirst = mNewest == 0 && (seen == 0 || !Array.Exists(logs, log => log.log_id <= seen)); // an empty list would say that nobody fights
        foreach (var log in logs.Reverse().Where(log => log.log_id > mNewest).ToList())
        {
            mNewest = log.log_id;
            if (isFirst || log.log_id <= seen) CreateLogData(log);
            else mLogData.Enqueue(log);
        }
        if (mNewest > 0) PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_WORLD_RAID_LOG_ID, mNewest);
    }

    protected override void Update()
    {
        if (mLogData.Count == 0 || (mCreateLogTime += Clock.Delta) < CreateLogInterval) return;
        mCreateLogTime = 0;
        CreateLogData(mLogData.Dequeue());
    }

    private void CreateLogData(JSON_WorldRaidLogData log)
    {
        mDisplayLogData.Insert(0, Template!.AddCopy(row =>
        {
            row.SetUp(log);
            row.Transform.SiblingIndex = 0;
        }));
        foreach (var old in mDisplayLogData.Skip(AlphaList.Length)) Objects.Destroy(old.GameObject);
        mDisplayLogData.RemoveRange(Math.Min(AlphaList.Length, mDisplayLogData.Count), Math.Max(mDisplayLogData.Count - AlphaList.Length, 0));
        foreach (var (row, alpha) in mDisplayLogData.Zip(AlphaList)) row.CanvasGroup!.Alpha = alpha;
    }
}

/// <summary>A blow: who struck it, which boss, and how hard.</summary>
public class WorldRaidLogItem : Component
{
    public Label? Text;
    public RawImage? BossIcon;
    public CanvasGroup? CanvasGroup;

    public void SetUp(JSON_WorldRaidLogData log)
    {
        var boss = WorldRaidBossParam.GetParam(log.boss_iname);
        GameUtility.SetText(Text, LocalizedText.Get("sys.WORLDRAID_BLOW", log.player_name, Written.Number(log.damage), boss?.Name ?? ""));
        if (BossIcon && boss?.UnitParam is { } unit) BossIcon!.Texture = AssetManager.Load<Texture2D>(AssetPath.UnitIconSmall(unit, null));
    }
}
