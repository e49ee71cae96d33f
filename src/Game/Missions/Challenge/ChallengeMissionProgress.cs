/*
 * Shows the challenge of topmost priority and offers what can be done with it. Refresh binds the
 * trophy and its counter to the panel's object, and the button handlers read the trophy back from
 * there through Mission. Awake wires the buttons; help and detail fire an output pin through
 * ShowOverlay, which also stops Update from closing the panel on a tap. Enabling and disabling the
 * panel send global events that hide and show the challenge icon, so one stands in for the other.
 */
using System.Globalization;

namespace VIDA;

/// <summary>At home: the one challenge that the player should look at now.</summary>
[Pin(PIN_OPEN, "Open", PinTypes.Input, 0)]
[Pin(PIN_CLOSE, "Close", PinTypes.Input, 1)]
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input, 2)]
[Pin(PIN_SHOW_PANEL, "パネル表示", PinTypes.Output, 10)]
[Pin(PIN_SHOW_HELP, "ヘルプ表示", PinTypes.Output, 11)]
[Shortcut(PIN_CANCEL, "キャンセル", MissionPlace.Nowhere)]
public partial class ChallengeMissionProgress : Screen
{
    public const int PIN_OPEN = 0, PIN_CLOSE = 1, PIN_REFRESH = 2, PIN_SHOW_PANEL = 10, PIN_SHOW_HELP = 11, PIN_CANCEL = 100;
    public const string EVENT_CHALLENGE_ICON_SHOW = "CHALLENGE_ICON_SHOW", EVENT_CHALLENGE_ICON_HIDE = "CHALLENGE_ICON_HIDE";

    public Button? ButtonHelp, ButtonDetail, ButtonTry, ButtonReward;
    public RawImage? ImageItem, ImageExp, ImageGold, ImageAp;
    public Label? TextReward;
    public Image? HelpIcon;
    public GameObject? ItemIcon, ConceptCard, UnitIcon;

    /// <summary>A tap beside the panel hides it.</summary>
    public bool IsBGTouchHide;

    /// <summary>
    /// Set by ShowOverlay and cleared by Refresh alone, so taps beside the panel stay without
    /// effect until the refresh or open pin arrives.
    /// </summary>
    private bool mShowingOverlay;

    private TrophyParam? Mission => DataSource.FindDataOfClass<TrophyParam>(GameObject, null);

    public override void Activated(int pinID)
    {
        if (pinID is PIN_OPEN or PIN_REFRESH) Refresh();
        if (pinID == PIN_CLOSE) GameObject.SetActive(false);
    }

    public void Refresh()
    {
        mShowingOverlay = false;
        // With no trophy left, the bindings and the active state stay as they were, so an open pin
        // doesn't bring up a hidden panel.
        if (ChallengeMission.GetTopMostPriorityTrophy() is not { } trophy) return;
        var state = ChallengeMission.GetTrophyCounter(trophy);
        DataSource.Bind(GameObject, trophy);
        DataSource.Bind(GameObject, state);
        // The pattern fails on a null or empty category list, and the icon then keeps its binding.
        if (HelpIcon && GameManager.Instance.MasterParam.mChallengeCategory is [var first, ..]) DataSource.Bind(HelpIcon!.GameObject, first);
        RefreshRewardIcon(trophy);
        GameObject.SetActive(true);
        // Comes after all the bindings, including the item bound by RefreshRewardIcon, so that the
        // displays read the new data.
        GameParameter.UpdateAll(GameObject);

        // A root counts as claimable whatever its counter says. Claimable leaves just the reward
        // button; otherwise detail and help show, and try joins them if the trophy is
        // challengeable.
        bool isClaimable = trophy.IsChallengeMissionRoot || state.IsCompleted;
        GameUtility.SetGameObjectActive(ButtonTry, !isClaimable && ChallengeMissionDetail.IsChallengeable(trophy));
        GameUtility.SetGameObjectActive(ButtonDetail, !isClaimable);
        GameUtility.SetGameObjectActive(ButtonHelp, !isClaimable);
        GameUtility.SetGameObjectActive(ButtonReward, isClaimable);
    }

    public void RefreshRewardIcon(TrophyParam trophy)
    {
        var reward = ChallengeReward.FirstOf(trophy);
        // On for items, coins, gold, experience and stamina; off for units, concept cards and a
        // missing reward, since the pattern fails on null.
        GameUtility.SetGameObjectActive(ItemIcon, reward is { IsUnit: false, Kind: not TrophyRewardPriority.ConceptCard });
        new ChallengeIcons(Of(ImageItem), UnitIcon, Of(ImageGold), Of(ImageExp), Of(ImageAp), ConceptCard).ShowOnly(reward);
        GameUtility.SetText(TextReward, reward == null ? "" : "× " + reward.AmountText());
        DataSource.Bind(GameObject, reward?.ItemParam);

        static GameObject? Of(RawImage? picture) => picture.OrNull()?.GameObject;
    }

    public void OnClickDetail() => ShowOverlay(PIN_SHOW_PANEL);

    public void OnClickHelp()
    {
        if (Mission is not { } trophy) return;
        // A nonzero help number is used as it is. Zero falls back to a text keyed by the first
        // objective's type, so such a trophy needs at least one objective. The variable is set
        // before the pin fires, so that what the pin starts can read it.
        FlowNode_Variable.Set("HELP_MENU_ID", trophy.help != 0
            ? trophy.help.ToString(CultureInfo.InvariantCulture)
            : LocalizedText.Get("sys.CHALLENGE_HELP_" + trophy.Objectives[0].type.ToString().ToUpperInvariant()));
        ShowOverlay(PIN_SHOW_HELP);
    }

    public void OnClickTry()
    {
        if (Mission is { } trophy) new MissionShortcuts(this, MissionShortcuts.Manner.ChallengePanel).Follow(trophy);
        else Fire(PIN_CANCEL);
    }

    public bool IsIncludeObject(GameObject o) => o.InParents<ChallengeMissionProgress>() == this;

    protected override void Awake()
    {
        ButtonTry.OrNull()?.Clicked.Add(OnClickTry);
        ButtonDetail.OrNull()?.Clicked.Add(OnClickDetail);
        ButtonHelp.OrNull()?.Clicked.Add(OnClickHelp);
        ButtonReward.OrNull()?.Clicked.Add(OnClickDetail);
    }

    protected override void OnEnable() => GlobalEvent.Invoke(EVENT_CHALLENGE_ICON_HIDE, this);

    protected override void OnDisable() => GlobalEvent.Invoke(EVENT_CHALLENGE_ICON_SHOW, this);

    protected override void Update()
    {
        // Closing takes two hit tests. The topmost object at the panel's own position must belong
        // to the panel, and the one under the tap must not. A tap that hits nothing leaves the
        // panel open.
        if (!IsBGTouchHide || mShowingOverlay || !DeviceInput.Down(0) || GameManager.Instance.IsTutorial) return;
        // While something covers the panel, a tap is meant for that.
        if (TopAt(new(Transform.Position.X, Transform.Position.Y)) is not { } cover || !IsIncludeObject(cover)) return;
        if (TopAt(DeviceInput.Position) is { } touched && !IsIncludeObject(touched)) GameObject.SetActive(false);
    }

    private static GameObject? TopAt(Vector2 point) => EventSystem.Current?.TopAt(point);

    private void ShowOverlay(int pin)
    {
        Fire(pin);
        // Set after firing, so a Refresh that runs during Fire can't clear it.
        mShowingOverlay = true;
    }
}
