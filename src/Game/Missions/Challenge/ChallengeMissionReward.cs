/*
 * Presents the reward of the trophy named in GlobalVars.SelectedChallengeMissionTrophy. Start
 * looks it up, picks the panels for a root or a child, fires the matching pin and has UpdateReward
 * build icons and message. The continue pin then ends the screen for a child, while a root first
 * gets a message listing its rewards. After the last page AllClear is fired instead of Done, and
 * the next continue ends the screen.
 */
using System.Collections;
using System.Text;

namespace VIDA;

/// <summary>Shows what the challenge that was just claimed pays; for a whole page, a list follows.</summary>
[Pin(Refresh, "更新", PinTypes.Input, 0)]
[Pin(Continue, "継続", PinTypes.Input, 1)]
[Pin(IsChild, "ミッション報酬", PinTypes.Output, 1)]
[Pin(IsRoot, "コンプリート報酬", PinTypes.Output, 2)]
[Pin(Done, "完了", PinTypes.Output, 3)]
[Pin(AllClear, "全ミッションコンプリート", PinTypes.Output, 5)]
public class ChallengeMissionReward : Screen
{
    public const int Refresh = 0, Done = 1, IsChild = 2, IsRoot = 3, Continue = 4, AllClear = 5;
    private const string LastPage = "CHALLENGE_06";

    public GameObject? PanelNormal, PanelComplete, NormalText, NormalTextEff;
    public GameObject? RewardHolder;
    public GameObject? ItemTemplate, ExpTemplate, GoldTemplate, StaminaTemplate, ConceptCardTemplate, UnitTemplate;
    public Label? TextMessage;
    public GridLayout? GridLayout;
    public int MaxCellSize = 150, MinCellSize = 100;

    /// <summary>
    /// Makes the next continue fire Done rather than open the list again.
    /// </summary>
    private bool isAllMissionCompleteMessageShown;
    private TrophyParam? mTrophy;

    private ChallengeIcons Templates => new(ItemTemplate, UnitTemplate, GoldTemplate, ExpTemplate, StaminaTemplate, ConceptCardTemplate);

    public override void Activated(int pinID)
    {
        if (pinID != Continue) return;
        // The pattern also matches a null trophy, so a screen without one ends at once.
        if (isAllMissionCompleteMessageShown || mTrophy is not { IsChallengeMissionRoot: true }) Fire(Done);
        else StartTask(showRewardMessage(mTrophy));
    }

    /// <summary>
    /// Each call reports the rewards to analytics and adds new icons without removing earlier ones,
    /// so call it once per claim.
    /// </summary>
    public void UpdateReward(TrophyParam trophy)
    {
        var rewards = ChallengeReward.AllOf(trophy).ToList();
        rewards.ForEach(static reward => reward.Report());
        // A concept card gets an icon even when its record is missing, an item doesn't. ToList
        // matters: AddIcon creates objects, and a lazy query would create them again for the count
        // and for the loop.
        var icons = rewards.Where(static reward => reward.IsKnown || reward.Kind == TrophyRewardPriority.ConceptCard).Select(AddIcon).OfType<GameObject>().ToList();
        bool large = SetRewardCellSize(GridLayout, icons.Count);
        foreach (var icon in icons) icon.Get<ChallengeMissionRewardIconSelection>()?.SetLarge(large);
        // The choice goes by all rewards, not by the icons made. Two or more give the general
        // text. A single known item or card is named. Gold, experience, stamina, coins and units
        // take the third case, and no reward or an unknown one gives an empty text.
        GameUtility.SetText(TextMessage, rewards switch
        {
            [_, _, ..] => LocalizedText.Get("sys.CHALLENGE_MSG_REWARD_SOME"),
            [{ IsKnown: true, IsUnit: false, Iname: not null } thing] => thing.Text("sys.CHALLENGE_MSG_REWARD_ITEM", "sys.CHALLENGE_MSG_REWARD_CONCEPT_CARD"),
            [{ IsKnown: true } other] => LocalizedText.Get("sys.CHALLENGE_MSG_REWARD_OTHER", other.UnitText("sys.CHALLENGE_DETAIL_REWARD_UNIT_BR") ?? other.Text()),
            _ => "",
        });
    }

    /// <summary>Large cells while they fit on one line; says whether they do.</summary>
    public bool SetRewardCellSize(GridLayout? grid, int count)
    {
        if (!grid || count < 0) return false;
        // With cells of 150, three icons, padding of 10 on each side and spacing of 20, this is 10
        // + 450 + 40 + 10 = 510, so a width of 510 still gets large cells and 509 doesn't.
        // Math.Max keeps the spacing from going negative for no icons.
        float needed = grid!.Padding.Left + count * MaxCellSize + Math.Max(count - 1, 0) * grid.Spacing.X + grid.Padding.Right;
        bool fits = ((RectTransform)grid.Transform).Rect.Width >= needed;
        grid.CellSize = new(fits ? MaxCellSize : MinCellSize);
        return fits;
    }

    public static string GetAllRewardText(TrophyParam trophy)
    {
        var text = new StringBuilder();
        // False sorts before true and the sort is stable, so items come first and the rest keep
        // their order: gold, item A, item B, card becomes item A, item B, gold, card.
        var rewards = ChallengeReward.AllOf(trophy).OrderBy(static reward => reward.Kind != TrophyRewardPriority.Item).ToList();
        foreach (var reward in rewards)
        {
            if (reward.IsKnown) text.Append(LineOf(reward)).Append('\n');
            else if (reward.Kind == TrophyRewardPriority.ConceptCard) DebugUtility.LogError("GetConceptCardParam == null");
        }
        // The note about pieces appears once, however many rewards are pieces.
        if (rewards.Exists(IsPieces)) text.Append('\n').Append(LocalizedText.Get("sys.CHALLENGE_REWARD_NOTE")).Append('\n');
        return text.ToString();

        static bool IsPieces(ChallengeReward reward) => reward.ItemParam?.type == EItemType.UnitPiece;

        static string LineOf(ChallengeReward reward) => reward.UnitText() is { } unit
            ? LocalizedText.Get("sys.CHALLENGE_DETAIL_REWARD_GET", unit)
            : reward.Text(IsPieces(reward) ? "sys.CHALLENGE_REWARD_PIECE" : "sys.CHALLENGE_DETAIL_REWARD", "sys.CHALLENGE_REWARD_CONCEPT_CARD", grouped: false);
    }

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(PanelNormal, false);
        GameUtility.SetGameObjectActive(PanelComplete, false);
        // Templates stay hidden; AddIcon copies them and ShowOn activates the copy.
        Templates.ShowOnly(null);
    }

    protected override void Start()
    {
        // Without a message label no trophy is looked up, and the component disables itself as it
        // does for an unknown name.
        if (TextMessage && GlobalVars.SelectedChallengeMissionTrophy is { Length: > 0 } iname) mTrophy = ChallengeMission.GetTrophy(iname);
        Enabled = mTrophy != null;
        if (mTrophy == null) return;
        bool isRoot = mTrophy.IsChallengeMissionRoot;
        GameUtility.SetGameObjectActive(PanelNormal, true);
        GameUtility.SetGameObjectActive(PanelComplete, isRoot);
        GameUtility.SetGameObjectActive(NormalText, !isRoot);
        GameUtility.SetGameObjectActive(NormalTextEff, !isRoot);
        Fire(isRoot ? IsRoot : IsChild);
        UpdateReward(mTrophy);
    }

    private GameObject? AddIcon(ChallengeReward reward)
    {
        // A kind whose template isn't set gives no icon and doesn't count towards the cell size.
        if (Templates.For(reward).OrNull() is not { } template) return null;
        var icon = Objects.Copy(template, RewardHolder!.Transform);
        reward.ShowOn(icon);
        GameUtility.SetText(icon.InChildren<ItemAmount>()?.Amount, reward.AmountText(grouped: false));
        return icon;
    }

    private IEnumerator showRewardMessage(TrophyParam root)
    {
        bool isRead = false;
        // The callback ends the wait below, so the closing pin isn't fired until the message has
        // been answered.
        UIUtility.SystemMessage(LocalizedText.Get("sys.CHALLENGE_REWARD_TITLE"), GetAllRewardText(root), _ => isRead = true);
        while (!isRead) yield return null;
        isAllMissionCompleteMessageShown = root.iname == LastPage;
        if (isAllMissionCompleteMessageShown) TextMessage!.Text = LocalizedText.Get("sys.CHALLENGE_MSG_ALL_CLEAR");
        Fire(isAllMissionCompleteMessageShown ? AllClear : Done);
    }
}
