/*
 * Hands ranking results from the server's reply to the window that shows them. SetReward stores
 * them in static fields, the root's input pins tell the flow whether there is something to show,
 * and the window takes a result out as it fills itself. Taking removes it, so it is shown once.
 * The fields are emptied when the root is destroyed, so the window has to be initialised before
 * that.
 */
namespace VIDA;

/// <summary>Keeps the results of yesterday and of the last season until they were shown.</summary>
[Pin(PIN_INPUT_CHECK_DAILY_REWARD, "デイリー報酬チェック", PinTypes.Input, 10)]
[Pin(PIN_INPUT_CHECK_SEASON_REWARD, "シーズン報酬チェック", PinTypes.Input, 20)]
[Pin(PIN_OUTPUT_DAILY_REWARD_YES, "デイリー報酬あり", PinTypes.Output, 110)]
[Pin(PIN_OUTPUT_SEASON_REWARD_YES, "シーズン報酬あり", PinTypes.Output, 120)]
[Pin(PIN_OUTPUT_DAILY_REWARD_NO, "デイリー報酬なし", PinTypes.Output, 130)]
[Pin(PIN_OUTPUT_SEASON_REWARD_NO, "シーズン報酬なし", PinTypes.Output, 140)]
public class DuelRankingRewardReceiveRoot : Screen
{
    public const int PIN_INPUT_CHECK_DAILY_REWARD = 10, PIN_INPUT_CHECK_SEASON_REWARD = 20;
    public const int PIN_OUTPUT_DAILY_REWARD_YES = 110, PIN_OUTPUT_SEASON_REWARD_YES = 120, PIN_OUTPUT_DAILY_REWARD_NO = 130, PIN_OUTPUT_SEASON_REWARD_NO = 140;

    /// <summary>
    /// Static, because SetReward and the window reach the results without holding the root.
    /// </summary>
    private static JSON_DuelDailyRankingRewardData? mDaily;
    private static JSON_DuelSeasonRankingRewardData? mSeason;

    /// <summary>
    /// Worth showing if the rank is within the limit or there are rewards. Without data both
    /// comparisons with null are false, so the answer is no.
    /// </summary>
    public static bool IsExist_DailyRankingReward => mDaily?.my_rank < DuelTop.Rules.DuelDailyRankingViewMax || mDaily?.reward is { Length: > 0 };
    public static bool IsExist_SeasonRankingReward => mSeason?.my_rank < DuelTop.Rules.DuelSeasonRankingViewMax || mSeason?.reward is { Length: > 0 };

    /// <summary>
    /// A null argument keeps what is already stored, so a reply with only one of the two results
    /// doesn't wipe the other.
    /// </summary>
    public static void SetReward(JSON_DuelDailyRankingRewardData? daily, JSON_DuelSeasonRankingRewardData? season) => (mDaily, mSeason) = (daily ?? mDaily, season ?? mSeason);

    /// <summary>
    /// Reads and empties the field in one step, so a second call gets null. Data that isn't worth
    /// showing stays where it is.
    /// </summary>
    public static JSON_DuelDailyRankingRewardData? GetAndRemove_DailyRankingReward() => IsExist_DailyRankingReward ? Interlocked.Exchange(ref mDaily, null) : null;

    public static JSON_DuelSeasonRankingRewardData? GetAndRemove_SeasonRankingReward() => IsExist_SeasonRankingReward ? Interlocked.Exchange(ref mSeason, null) : null;

    public void CheckDailyReward() => Fire(IsExist_DailyRankingReward ? PIN_OUTPUT_DAILY_REWARD_YES : PIN_OUTPUT_DAILY_REWARD_NO);

    public void CheckSeasonReward() => Fire(IsExist_SeasonRankingReward ? PIN_OUTPUT_SEASON_REWARD_YES : PIN_OUTPUT_SEASON_REWARD_NO);

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_CHECK_DAILY_REWARD) CheckDailyReward();
        else if (pinID == PIN_INPUT_CHECK_SEASON_REWARD) CheckSeasonReward();
    }

    /// <summary>
    /// Static fields outlive the screen, so without this an unseen result would turn up the next
    /// time the root is opened.
    /// </summary>
    protected override void OnDestroy() => (mDaily, mSeason) = (null, null);
}

/// <summary>Shows one of those results.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input, 10)]
public class DuelRankingRewardReceiveWindow : Screen
{
    public const int PIN_INPUT_INIT = 10;

    /// <summary>
    /// With None, initialising loads the icons but takes and shows no result.
    /// </summary>
    public eType mType;
    public Label? mRankText, mPointText, mRewardDateText;
    public GameObject? mRewardRoot, mDuelRankingViewIn, mDuelRankingViewOut, mMISC;
    public string REWARD_ICON_PREFAB_PATH = "";

    public enum eType { None, Daily, Season }

    public override void Activated(int pinID)
    {
        // The icons are loaded before a result is taken. If that fails, the result stays stored
        // and isn't lost unseen.
        if (pinID != PIN_INPUT_INIT || DuelRewardIconTemplate.Load(REWARD_ICON_PREFAB_PATH, mMISC) is not { } icons) return;
        if (mType == eType.Daily && DuelRankingRewardReceiveRoot.GetAndRemove_DailyRankingReward() is { } day)
        {
            var date = GameUtility.UnixtimeToLocalTime(day.date);
            GameUtility.SetText(mRewardDateText, LocalizedText.Get("sys.DUEL_REWARDRECEIVE_DATE_FORMAT", date.Month, date.Day));
            Fill(day.my_rank, day.my_rank_point, day.reward ?? [], DuelTop.Rules.DuelDailyRankingViewMax, day.date > 0);
        }
        else if (mType == eType.Season && DuelRankingRewardReceiveRoot.GetAndRemove_SeasonRankingReward() is { } season)
            Fill(season.my_rank, season.my_rank_point, season.reward ?? [], DuelTop.Rules.DuelSeasonRankingViewMax, true);

        // Shared by both kinds of result. The limit decides which of two views is on: with a limit
        // of 100, rank 100 shows the inner view and rank 101 the outer one.
        void Fill(int rank, string points, JSON_DuelRewardData[] rewards, int listed, bool dated)
        {
            GameUtility.SetGameObjectActive(mDuelRankingViewIn, rank <= listed);
            GameUtility.SetGameObjectActive(mDuelRankingViewOut, rank > listed);
            // The date tells when rewards were earned, so it is hidden when there are none or when
            // the day has no timestamp.
            GameUtility.SetGameObjectActive(mRewardDateText, dated && rewards.Length > 0);
            GameUtility.SetText(mRankText, rank);
            // Points arrive as text and are parsed first, so that they are written in the same
            // form as on the other duel screens.
            GameUtility.SetText(mPointText, DuelPoints.Shown(DuelPoints.Parse(points)));
            foreach (var reward in rewards.Where(static reward => reward != null)) icons.Show(reward, mRewardRoot!.Transform);
        }
    }
}
