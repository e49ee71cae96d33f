/*
 * Fills and opens the window for the treasure that TrophyStarMissionParam.Selected points to, so
 * the choice has to be stored before PIN_IN_INIT fires. Init binds the contents, then sets the
 * text and the button by whether the treasure is received, ready or out of reach.
 */
namespace VIDA;

/// <summary>What the chosen treasure holds, and whether it can be opened.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input, 1)]
public class TrophyStarMissionReward : Screen
{
    public const int PIN_IN_INIT = 1;

    public GameObject? Window;
    public GameObject? GoBindObject;
    public RewardWindowTrophy? RewardWindowTrophyComponent;
    public Label? TextBody;
    public Button? ButtonReceive;
    public Label? TextButton;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_INIT) Init();
    }

    protected override void Awake() => GameUtility.SetGameObjectActive(Window, false);

    private void Init()
    {
        var (track, index) = TrophyStarMissionParam.Selected;
        // An index of -1, one past the end, or a reward that isn't in the master data ends here,
        // before Window is opened.
        if (track?.TsmParam?.StarSetList.ElementAtOrDefault(index) is not { TsmReward: { } contents } set) return;
        // Bound before the reward window is refreshed, so that the refresh finds the new contents.
        DataSource.Bind(GoBindObject.OrNull() ?? Transform.Parent!.GameObject, contents.ToRewardData(), true);
        RewardWindowTrophyComponent.OrNull()?.Refresh();

        bool isReceived = track.IsReceived(index), isReached = track.StarNum >= set.RequireStar;
        GameUtility.SetText(TextBody, isReceived
            ? LocalizedText.Get("sys.TROPHY_STAR_MISSION_STARREWARD_RECEIVED")
            : LocalizedText.Get("sys.TROPHY_STAR_MISSION_STARREWARD_TEXT", set.RequireStar));
        // Received goes before reached. For a treasure of 5 stars, 3 stars give a dead button
        // marked UNACHIEVED and 5 a live one marked OK; once received it is dead again.
        GameUtility.SetButtonIntaractable(ButtonReceive, !isReceived && isReached);
        GameUtility.SetText(TextButton, LocalizedText.Get("sys.TROPHY_STAR_MISSION_STARREWARD_BTN_" + (isReceived ? "RECEIVED" : isReached ? "OK" : "UNACHIEVED")));
        GameUtility.SetGameObjectActive(Window, true);
    }
}
