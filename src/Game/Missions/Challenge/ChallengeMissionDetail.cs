using static VIDA.TrophyConditionTypes;

namespace VIDA;

/// <summary>A window on the bound challenge: what it pays, and the way to where it can be tried.</summary>
[Pin(PIN_OPEN, "Open", PinTypes.Input, 0)]
[Shortcut(PIN_CANCEL, "キャンセル", MissionPlace.Nowhere)]
public partial class ChallengeMissionDetail : Screen
{
    public const int PIN_OPEN = 0, PIN_CANCEL = 100;

    public Transform? RewardItemHolder;
    public GameObject? RewardItemTemplate;
    public Button? ButtonCancel, ButtonTry;
    public Label? CloseButtonText;

    private TrophyParam? Mission => DataSource.FindDataOfClass<TrophyParam>(GameObject, null);

    public static bool IsChallengeable(TrophyParam trophy) => trophy is { DispType: not TrophyDispType.HideChallenge, Objectives: [var goal, ..] } && HasPlace(goal.type);

    /// <summary>Has the screens of units open on the one that the mission names.</summary>
    public static void SetGoToUnitListState(TrophyParam trophy) => SetGoToUnitListState(trophy.Objectives[0].sval is [var unit] ? unit : null);

    public static void SetGoToUnitListState(string? unit) =>
        GlobalVars.UnitDataForUnitList = string.IsNullOrEmpty(unit) ? null : GameManager.Instance.Player.FindUnitDataByUnitID(unit);

    public static string[]? SplitSvalByComma(TrophyParam trophy) => trophy.Objectives[0].sval_base is { Length: > 0 } value ? value.Split(',') : null;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_OPEN) GameObject.SetActive(true);
    }

    public void OnCancel() => Fire(PIN_CANCEL);

    public void OnTry()
    {
        if (Mission is { } trophy) new MissionShortcuts(this, MissionShortcuts.Manner.ChallengeDetail).Follow(trophy);
        else OnCancel();
    }

    public void UpdateReward(TrophyParam? trophy)
    {
        RewardItemTemplate.ClearCopies();
        if (trophy == null) return;
        GameUtility.SetGameObjectActive(ButtonTry, IsChallengeable(trophy));
        GameUtility.SetText(CloseButtonText, LocalizedText.Get(IsChallengeable(trophy) ? "sys.CMD_CANCEL" : "sys.BTN_CLOSE"));
        RewardItemTemplate.Repeat(ChallengeReward.AllOf(trophy), static (row, reward) => row.Get<ChallengeMissionRewardItem>()?.Show(reward), RewardItemHolder);
    }

    internal static bool HasPlace(TrophyConditionTypes kind) => kind is not
        (killenemy or getitem or vip or stamina or card or review or followtwitter or dravoid or logincount or external_link or external_link_achieved or followfb);

    protected override void Awake() => GameUtility.SetGameObjectActive(RewardItemTemplate, false);

    protected override void OnEnable()
    {
        UpdateReward(Mission);
        GameParameter.UpdateAll(GameObject);
    }

    protected override void Start()
    {
        Enabled = ButtonCancel && ButtonTry;
        if (!Enabled) return;
        ButtonCancel!.Clicked.Add(OnCancel);
        ButtonTry!.Clicked.Add(OnTry);
    }
}
