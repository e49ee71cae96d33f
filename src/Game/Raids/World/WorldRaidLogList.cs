namespace VIDA;

/// <summary>The latest blows, the newest on top. Those that the player has not seen yet come in one by one, and old ones fade.</summary>
public class WorldRaidLogList : Widget
{
    private const float CreateLogInterval = 1.2f;

    public WorldRaidLogItem? TemplateLogData;

    /// <summary>How strongly each row shows, from the top.</summary>
    public float[] AlphaList = [1, 0.85f, 0.7f, 0.5f];
    private readonly Queue<WorldRaidLogData> mLogData = [];
    private readonly List<WorldRaidLogItem> mDisplayLogData = [];
    private int mNewest;
    private float mCreateLogTime;

    /// <summary>Once the last boss is out, blows at the others are old news.</summary>
    public void SetUpLogData()
    {
        int seen = PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_KEY_WORLD_RAID_LOG_ID);
        var logs = WorldRaidManager.GetLogData();
        if (logs.Count == 0) return;
        var news = logs.FindAll(log => log.LogId > mNewest && (!WorldRaidManager.IsChallengeLastBoss() || log.BossInfo is { IsLastBoss: true }));
        foreach (var log in news)
        {
            if (log.LogId <= seen || mDisplayLogData.Count == 0) CreateLogData(log); // an empty list would say that nobody fights
            else mLogData.Enqueue(log);
        }
        mNewest = logs[^1].LogId;
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_WORLD_RAID_LOG_ID, mNewest);
    }

    protected override void Update()
    {
        if (mLogData.Count == 0 || (mCreateLogTime += Clock.Delta) < CreateLogInterval) return;
        mCreateLogTime = 0;
        CreateLogData(mLogData.Dequeue());
    }

    private void CreateLogData(WorldRaidLogData log)
    {
        mDisplayLogData.Insert(0, TemplateLogData!.AddCopy(row =>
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

    public void SetUp(WorldRaidLogData log)
    {
        var boss = log.BossInfo?.BossParam;
        GameUtility.SetText(Text, LocalizedText.Get("sys.WORLDRAID_BLOW", log.PlayerName, Written.Number(log.Damage), boss?.Name ?? ""));
        if (BossIcon && boss?.UnitParam is { } unit) BossIcon!.Texture = AssetManager.Load<Texture2D>(AssetPath.UnitIconSmall(unit, null));
    }
}
