namespace VIDA;

/// <summary>On the window of what a boss left: a victory over one that comes back can be told to others.</summary>
public class MapEventResult : Component
{
    public GameObject? GoShare;

    protected override void Start() => GameUtility.SetGameObjectActive(GoShare, MapEvents.ModeOf(SceneBattle.Instance.OrNull()?.CurrentQuest) is { IsLapBoss: true });
}

/// <summary>The beaten boss and its round, to be shared.</summary>
public class MapEventShare : Component
{
    public RawImage? Picture;
    public Label? Words;

    protected override void Start()
    {
        var quest = SceneBattle.Instance.OrNull()?.CurrentQuest;
        int? round = quest is { IsGenesis: true } ? GenesisBossInfo.LapBossBattleData?.Round : AdvanceBossInfo.LapBossBattleData?.Round;
        if (MapEvents.ModeOf(quest)?.BossUnitParam is { } boss) Picture!.Texture = AssetManager.Load<Texture2D>(AssetPath.UnitSkinImage(boss, null, null));
        GameUtility.SetText(Words, LocalizedText.Get("sys.EVENT_BOSS_BEATEN", quest?.name, round));
    }
}
