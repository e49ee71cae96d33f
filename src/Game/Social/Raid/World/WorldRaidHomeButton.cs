namespace VIDA;

/// <summary>At home, the way to the world raid says how long it still lasts.</summary>
public class WorldRaidHomeButton : Component
{
    public Label? TextObj;

    private float mWait;

    protected override void Update()
    {
        if ((mWait -= Clock.UnscaledDelta) > 0) return;
        mWait = 1;
        bool isOpen = GameManager.Instance.Player.CheckUnlock(UnlockTargets.WorldRaid) && WorldRaidManager.IsWithinChallenge();
        GameUtility.SetText(TextObj, isOpen ? ContestParts.TimeLeft("sys.WORLDRAID_LEFT_", WorldRaidManager.GetCurrentWorldRaidParam()!.ChallengeEndAt - TimeManager.ServerTime) : "");
    }
}
