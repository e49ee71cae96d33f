namespace VIDA;

/// <summary>At home, the way to the world raid says how long it still lasts.</summary>
public class WorldRaidHomeButton : EverySecond
{
    public Label? TextObj;

    public override void Refresh()
    {
        bool isOpen = GameManager.Instance.Player.CheckUnlock(UnlockTargets.WorldRaid) && WorldRaidManager.IsWithinChallenge();
        GameUtility.SetText(TextObj, isOpen ? ContestParts.TimeLeft("sys.WORLDRAID_LEFT_", WorldRaidManager.GetCurrentWorldRaidParam()!.ChallengeEndAt - TimeManager.ServerTime) : "");
    }

    protected override void Start() => Refresh();
}
