namespace VIDA;

/// <summary>At home, the way to the world raid says how long it still lasts.</summary>
public class WorldRaidHomeButton : EverySecond
{
    public Label? TextObj;

    public override void Refresh()
    {
        GameUtility.SetText(TextObj, GameManager.Instance.Player.CheckUnlock(UnlockTargets.WorldRaid) ? WorldRaidManager.GetRemainTimeText() : "");
    }

    protected override void Start() => Refresh();
}

/// <summary>Tells whether a raid runs that the player hasn't looked at yet, and that still has its last boss.</summary>
[NodeType("WorldRaid/CheckHomeWorldRaid")]
[Pin(CHECK_START, "演出発生確認", PinTypes.Input, 1), Pin(CHECK_TRUE, "演出発生", PinTypes.Output, 101), Pin(CHECK_FALSE, "発生しない", PinTypes.Output, 102)]
public class FlowNode_CheckHomeWorldRaid : FlowNode
{
    public const int CHECK_START = 1, CHECK_TRUE = 101, CHECK_FALSE = 102;

    public override void OnActivate(int pinID)
    {
        if (pinID != CHECK_START) return;
        bool isNews = GameManager.Instance.Player.CheckUnlock(UnlockTargets.WorldRaid) && WorldRaidManager.IsWithinChallenge()
            && WorldRaidNoticeData.Load(WorldRaidManager.GetCurrentWorldRaidParam()) is { IsNeedNotice_Home: true }
            && HomeWindow.Current?.LastBossStatus != HomeWindow.WorldRaidLastBossStatus.Dead;
        ActivateOutputLinks(isNews ? CHECK_TRUE : CHECK_FALSE);
    }
}
