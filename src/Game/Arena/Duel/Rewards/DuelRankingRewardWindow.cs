/*
 * Lists the rewards for each band of ranks, in one scroll list for the day and one for the season.
 * On init the window takes the selected season from DuelTop, loads the icon maker and adds a copy
 * of the row template for each band that names a reward. The row then looks up that reward set,
 * makes its icons and writes the range. A missing or finished season shows a message instead and
 * leads home.
 */
namespace VIDA;

/// <summary>What each range of ranks earns in a day and in the season.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input, 1)]
[Pin(PIN_INPUT_RESET_SCROLL_POS, "スクロール位置リセット", PinTypes.Input, 10)]
[Pin(PIN_OUTPUT_ERROR_GO_HOME, "ホームに戻すべきエラー", PinTypes.Output, 101)]
public class DuelRankingRewardWindow : Screen
{
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_RESET_SCROLL_POS = 10, PIN_OUTPUT_ERROR_GO_HOME = 101;

    public DuelRankingRewardContent? mRewardTemplate;
    public ScrollView? mDailyScrollRect, mSeasonScrollRect;
    public GameObject? mMISC;
    public string REWARD_ICON_PREFAB_PATH = "";

    public override void Activated(int pinID)
    {
        // Puts both lists back to the top. A list that isn't set is skipped.
        if (pinID == PIN_INPUT_RESET_SCROLL_POS) Array.ForEach([mDailyScrollRect, mSeasonScrollRect], static list => list.OrNull()?.NormalizedPosition = new(0, 1));
        if (pinID != PIN_INPUT_INIT) return;
        if (DuelTop.Instance?.SelectDuelSeasonParam is not { } season || season.IsSeasonOutPeriod())
        {
            // The pin fires from the message's callback, so the player isn't sent home before
            // answering it.
            UIUtility.SystemMessage(LocalizedText.Get("sys.DUEL_OUTOFDATE"), _ => Fire(PIN_OUTPUT_ERROR_GO_HOME));
            return;
        }
        if (!mRewardTemplate || DuelRewardIconTemplate.Load(REWARD_ICON_PREFAB_PATH, mMISC) is not { } icons) return;
        // Pairs each table with its list. A season without one of the tables leaves that list
        // empty and still fills the other.
        foreach (var (table, list) in new[] { (season.GetRankingReward_Daily(), mDailyScrollRect), (season.GetRankingReward_Season(), mSeasonScrollRect) })
            foreach (var band in (table?.Rewards ?? []).Where(band => list && !string.IsNullOrEmpty(band.Reward)))
                mRewardTemplate!.AddCopy(band, list!.Content).Setup(band, icons);
    }
}

public class DuelRankingRewardContent : Component
{
    public Transform? mIcon_Root;

    /// <summary>Medals, and last the plain plate for numbers.</summary>
    public ImageArray? mRankingImages;
    public Label? mRankingSingleTxt, mRankingMultiStartTxt, mRankingMultiEndTxt;
    public GameObject? mRankingSingleRoot, mRankingMultiRoot, mRankingMultiEndSub;

    public void Setup(DuelRankingReward band, DuelRewardIconTemplate icons)
    {
        // Band and reward set are joined by name. An unknown name ends the setup before icons or
        // range are touched.
        if (GameManager.Instance.DuelRewardParams?.FirstOrDefault(set => set.Iname == band.Reward) is not { } found) return;
        foreach (var (type, iname, num) in found.Rewards) icons.CreateInstance(type, iname, num, mIcon_Root!);
        SetRanking(band.Min, band.Max);
    }

    /// <param name="max">0 leaves the range open.</param>
    public void SetRanking(int min, int max)
    {
        if (!mRankingImages) return;
        int plain = mRankingImages!.Images.Length;
        // Only a single rank that has its own picture gets a medal. With four images, ranks 1 to 3
        // use indexes 0 to 2, while rank 4 or a band of 2 to 10 uses the plain plate at index 3.
        bool medal = min == max && min < plain;
        // Ranks count from 1 and images from 0. The lower bound keeps the index from going
        // negative when there are no images.
        mRankingImages.ImageIndex = Math.Max((medal ? min : plain) - 1, 0);
        GameUtility.SetGameObjectActive(mRankingSingleRoot, min == max && !medal);
        // An open band such as 11 to 0 counts as a range too. Its end is hidden below, so the 0
        // isn't seen.
        GameUtility.SetGameObjectActive(mRankingMultiRoot, min != max);
        GameUtility.SetGameObjectActive(mRankingMultiEndSub, max >= 1);
        GameUtility.SetGameObjectActive(mRankingMultiEndTxt, max >= 1);
        GameUtility.SetText(mRankingSingleTxt, min);
        GameUtility.SetText(mRankingMultiStartTxt, min);
        GameUtility.SetText(mRankingMultiEndTxt, max);
    }
}
