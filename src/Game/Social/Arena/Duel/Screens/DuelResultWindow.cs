/*
 * Plays the result of a duel step by step. Setup must store the result before pin 10 arrives, as
 * Init fills the labels and reward icons from it. Pins 10 to 40 each begin a step and reset its
 * clock, Update drives the running step, and pin 11, the tap, goes to Next. End reports a finished
 * step through its output, on which the graph can begin the next one. The result is static and is
 * dropped when the window is destroyed.
 */
namespace VIDA;

/// <summary>What a duel has brought, in steps that its graph begins: points, rank and rewards. A tap hurries a step, or ends it.</summary>
[Pin(10, "初期化", PinTypes.Input, 10)]
[Pin(11, "演出を進める", PinTypes.Input, 11)]
[Pin(20, "ポイント内訳表示", PinTypes.Input, 20)]
[Pin(30, "ランクアップ演出", PinTypes.Input, 30)]
[Pin(40, "報酬表示", PinTypes.Input, 40)]
[Pin(100, "初期化完了", PinTypes.Output, 100)]
[Pin(110, "ポイント内訳表示完了", PinTypes.Output, 110)]
[Pin(120, "ランクアップ演出完了", PinTypes.Output, 120)]
[Pin(130, "報酬表示完了", PinTypes.Output, 130)]
public class DuelResultWindow : Screen
{
    /// <summary>
    /// Static, so that it can be handed over before the window exists.
    /// </summary>
    private static DuelBattleResultData? DuelResultData;
    private static Action? mServerSyncTrophyExec;

    public float RANKUP_TIME, RANKUP_TEXT_DELAY, RANKUP_EFFECT_DELAY, REWARD_ICON_DISP_DELAY, CLOSE_BTN_DISP_DELAY;
    public string REWARD_ICON_PREFAB_PATH = "";
    public GameObject? mUnitImageTemplate, mRankRoot, mRankTitleRoot, mRankingUpEffect, mRewardParentTemplate, mMISC;
    public GameObject? mResultWin, mResultLose, mChainWinRoot, mCloseButton;
    public Label? mRanking, mRankingUp, mChainWinText, mPoint_Base, mPoint_BonusUnit, mPoint_ChainWin, mPoint_RestAct, mPoint_EnemyRank, mPoint_Total;
    public Animator? mAnimator, mRankupValueAnimator;

    /// <summary>
    /// In the order in which they appear; ShowRewards works out each delay from the index.
    /// </summary>
    private readonly List<GameObject> mCreatedRewardIcons = [];
    private Step mStep;
    /// <summary>
    /// Seconds since the step began, advanced only by CountRank and ShowRewards.
    /// </summary>
    private float mSinceStep;

    private enum Step { Idle, Opening, Points, Rank, Rewards }

    /// <summary>
    /// A smaller number is the better rank: from 12 to 8 is a rise, from 8 to 12 is not. A rise
    /// that ends below the places shown in the ranking does not count.
    /// </summary>
    private static bool IsRankUp => DuelResultData is { } result && result.AfterRank < result.BeforeRank && result.AfterRank <= DuelTop.Rules.DuelSeasonRankingViewMax;

    /// <param name="sync">Takes over the progress of missions, once the window is there to tell of it.</param>
    public static void Setup(JSON_DuelBattleResultData? json, JSON_DuelRewardDetailData? rewards, bool is_win, Action? sync)
    {
        // Without a result, neither it nor sync is stored, and what was set before stays.
        if (json is null) return;
        (DuelResultData, mServerSyncTrophyExec) = (new DuelBattleResultData(), sync);
        DuelResultData.Deserialize(json, rewards, is_win);
    }

    public override void Activated(int pinID)
    {
        // A tap is not a step: it must change neither mStep nor the clock here, as Next decides by
        // them.
        if (pinID == 11)
        {
            Next();
            return;
        }
        (mStep, mSinceStep) = (pinID switch { 10 => Step.Opening, 20 => Step.Points, 30 => Step.Rank, 40 => Step.Rewards, _ => mStep }, 0);
        // If an animator is missing, the rank step ends at once, because CountRank uses both of
        // them unchecked.
        if (pinID == 10) Init();
        else if (pinID == 20 && DuelResultData is { } result) mAnimator.OrNull()?.SetBool(PointsMotion(result), true);
        else if (pinID == 30 && (!mAnimator || !mRankupValueAnimator)) End(120);
    }

    protected override void OnDestroy() => (DuelResultData, mServerSyncTrophyExec) = (null, null);

    protected override void Update()
    {
        // Rewards appear even while the animator plays; the other steps wait for its motion. Only
        // the opening ends by itself. Points, and a rank that has not risen, stay until a tap.
        if (mStep == Step.Rewards) ShowRewards();
        else if (mAnimator.IsPlaying()) return;
        else if (mStep == Step.Opening) End(100);
        else if (mStep == Step.Rank && IsRankUp) CountRank();
    }

    /// <summary>
    /// Picks the motion by which bonuses are above zero. With 5 bonus unit points and 0 for the
    /// chain it is "next_point_edit".
    /// </summary>
    private static string PointsMotion(DuelBattleResultData result) => (result.Point_BonusUnit, result.Point_ChainWin) switch
    {
        ( >= 1, >= 1) => "next_point",
        ( >= 1, _) => "next_point_edit",
        (_, >= 1) => "next_point_chain",
        _ => "next_point_none",
    };

    private void End(int pin)
    {
        // The step is left before the output fires, since the graph may begin the next step from
        // within Fire. Rewards stays, so that Update keeps the icons and the close button shown.
        if (mStep != Step.Rewards) mStep = Step.Idle;
        Fire(pin);
    }

    private void Next()
    {
        // The count is over once the rank up effect is active.
        bool counting = mStep == Step.Rank && IsRankUp && mRankingUpEffect && !mRankingUpEffect!.Active;
        if (counting || mAnimator.IsPlaying())
        {
            mAnimator.SkipToEnd();
            // Outside the count, a tap only brings the running motion to its end; another is
            // needed to leave the step.
            if (!counting) return;
            // Puts the clock past all three delays. With 0.5, 2 and 1 it becomes 3.5, and
            // CountRank, which takes off the first, gets 3 and passes both of its limits.
            mSinceStep = RANKUP_TEXT_DELAY + RANKUP_TIME + RANKUP_EFFECT_DELAY;
            // CountRank holds the effect back while this animator plays, so it is skipped as well.
            mRankupValueAnimator.SkipToEnd();
            CountRank();
        }
        else if (mStep is Step.Points or Step.Rank or Step.Rewards)
        {
            // Hides the effect of the rank step before the graph goes on.
            GameUtility.SetGameObjectActive(mRankingUpEffect, false);
            End(mStep == Step.Points ? 110 : mStep == Step.Rank ? 120 : 130);
        }
    }

    private void Init()
    {
        // An empty place in the party still gets its copy, which then shows its "empty" part.
        foreach (var unit in mUnitImageTemplate ? ContestParts.Party.ToUnits() : [])
            mUnitImageTemplate!.AddCopy(unit).Get<SerializeValueBehaviour>()?.list.SetActive("empty", unit is null);
        if (DuelResultData is { } result) Fill(result);
        // Comes last, when the window is filled and can tell of the missions.
        mServerSyncTrophyExec?.Invoke();
    }

    private void Fill(DuelBattleResultData result)
    {
        GameUtility.SetGameObjectActive(mResultWin, result.IsWin);
        GameUtility.SetGameObjectActive(mResultLose, !result.IsWin);
        // A chain is shown from the second win in a row, and not after a defeat.
        GameUtility.SetGameObjectActive(mChainWinRoot, result is { IsWin: true, ChainWin: > 1 });
        mChainWinText.SetNumber(result.ChainWin);
        mPoint_Base.SetNumber(result.Point_Base);
        mPoint_BonusUnit.SetNumber(result.Point_BonusUnit);
        mPoint_ChainWin.SetNumber(result.Point_ChainWin);
        mPoint_RestAct.SetNumber(result.Point_RestAct);
        mPoint_EnemyRank.SetNumber(result.Point_EnemyRank);
        GameUtility.SetText(mPoint_Total, result.PointStr);
        // The better of the two ranks decides whether the rank parts are shown.
        foreach (var part in new[] { mRankRoot, mRankTitleRoot }) DuelTop.ShowIfListed(Math.Min(result.BeforeRank, result.AfterRank), part, null);
        // After a rise the label starts at the old rank, from which CountRank counts; otherwise it
        // shows the final one at once.
        mRanking.SetNumber(IsRankUp ? result.BeforeRank : result.AfterRank);
        mRankingUp.SetNumber(Math.Abs(result.AfterRank - result.BeforeRank));

        if (!mRewardParentTemplate || DuelRewardIconTemplate.Load(REWARD_ICON_PREFAB_PATH, mMISC) is not { } icons) return;
        // Rewards for the result come before those for the chain, which also sets the order of
        // appearance.
        foreach (var (reward, bonus) in result.WinLoseRewards.Select(static one => (one, false)).Concat(result.ChainWinRewards.Select(static one => (one, true))))
        {
            // A missing reward, or one that yields no icon, is left out of the list and so costs
            // no delay.
            if (reward is null || icons.Show(reward, mRewardParentTemplate!.AddCopy(reward).Transform, bonus, result.IsWin, true) is not { } icon) continue;
            // Hidden until ShowRewards finds its time has come.
            icon.SetActive(false);
            mCreatedRewardIcons.Add(icon);
        }
    }

    private void CountRank()
    {
        float counted = (mSinceStep += Clock.Delta) - RANKUP_TEXT_DELAY;
        // Stays at the old rank during the text delay, when counted is negative. From 12 to 8 in 2
        // seconds, 1 second gives 10; fractions are cut off, so 11.6 shows as 11.
        mRanking.SetNumber((int)float.Lerp(DuelResultData!.BeforeRank, DuelResultData.AfterRank, counted >= RANKUP_TIME ? 1 : Math.Max(counted, 0) / RANKUP_TIME));
        if (counted < RANKUP_TIME) return;
        mRankupValueAnimator!.GameObject.SetActive(true);
        if (counted < RANKUP_TIME + RANKUP_EFFECT_DELAY) return;
        mAnimator!.SetBool("next_rankup", true);
        // Showing the effect also tells Next that the count is over.
        if (!mRankupValueAnimator.IsPlaying()) GameUtility.SetGameObjectActive(mRankingUpEffect, true);
    }

    private void ShowRewards()
    {
        mSinceStep += Clock.Delta;
        // With a delay of 0.5, three icons appear at 0.5, 1 and 1.5 seconds.
        foreach (var (i, icon) in mCreatedRewardIcons.Index()) icon.SetActive(mSinceStep >= (i + 1) * REWARD_ICON_DISP_DELAY);
        // Counts from the last icon; without rewards only the button's own delay is left.
        GameUtility.SetGameObjectActive(mCloseButton, mSinceStep >= mCreatedRewardIcons.Count * REWARD_ICON_DISP_DELAY + CLOSE_BTN_DISP_DELAY);
    }
}
