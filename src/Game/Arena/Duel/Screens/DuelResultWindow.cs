/*
 * Presents the outcome of a duel step by step. Setup must run first: it keeps the server's answer
 * and the sync action in static fields. PIN_IN_INIT then fills the labels, creates the reward
 * icons hidden, and lets Open fire PIN_OUT_READY when the opening motion ends. The later pins
 * start the motions and states that reveal what Init prepared, and PIN_IN_NEXT passes a tap to the
 * current state. OnDestroy drops the static data.
 */
using System.Collections;

namespace VIDA;

/// <summary>What a duel has brought, in steps that its graph begins: points, rank and rewards. A tap hurries a step, or ends it.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input, 10)]
[Pin(PIN_IN_NEXT, "演出を進める", PinTypes.Input, 11)]
[Pin(PIN_IN_SHOW_POINTS, "ポイント内訳表示", PinTypes.Input, 20)]
[Pin(PIN_IN_SHOW_RANK, "ランクアップ演出", PinTypes.Input, 30)]
[Pin(PIN_IN_SHOW_REWARDS, "報酬表示", PinTypes.Input, 40)]
[Pin(PIN_OUT_READY, "初期化完了", PinTypes.Output, 100)]
[Pin(PIN_OUT_POINTS_SHOWN, "ポイント内訳表示完了", PinTypes.Output, 110)]
[Pin(PIN_OUT_RANK_SHOWN, "ランクアップ演出完了", PinTypes.Output, 120)]
[Pin(PIN_OUT_REWARDS_SHOWN, "報酬表示完了", PinTypes.Output, 130)]
public partial class DuelResultWindow : Screen
{
    public const int PIN_IN_INIT = 10, PIN_IN_NEXT = 11, PIN_IN_SHOW_POINTS = 20, PIN_IN_SHOW_RANK = 30, PIN_IN_SHOW_REWARDS = 40;
    public const int PIN_OUT_READY = 100, PIN_OUT_POINTS_SHOWN = 110, PIN_OUT_RANK_SHOWN = 120, PIN_OUT_REWARDS_SHOWN = 130;

    /// <summary>
    /// The states treat any command as a tap and don't look at this word.
    /// </summary>
    private const string EVENT_NAME_NEXT = "next", ANIM_PARAM_POINT_NONE = "next_point_none", ANIM_PARAM_POINT_ALL = "next_point";
    private const string ANIM_PARAM_POINT_UNITBONUS = "next_point_edit", ANIM_PARAM_POINT_CHAIN = "next_point_chain", ANIM_PARAM_RANK_UP = "next_rankup";

    /// <summary>
    /// Static because Setup has no window to write to; the value stays until a window is destroyed
    /// or another Setup replaces it.
    /// </summary>
    private static DuelBattleResultData? DuelResultData;
    private static Action? mServerSyncTrophyExec;

    /// <summary>
    /// Limits that the states compare with sums of Clock.Delta; a delay of zero is passed on its
    /// first frame.
    /// </summary>
    public float RANKUP_TIME, RANKUP_TEXT_DELAY, RANKUP_EFFECT_DELAY, REWARD_ICON_DISP_DELAY, CLOSE_BTN_DISP_DELAY;
    public string REWARD_ICON_PREFAB_PATH = "";
    public GameObject? mUnitImageTemplate, mRankRoot, mRankTitleRoot, mRankingUpEffect, mRewardParentTemplate, mMISC;
    public GameObject? mResultWin, mResultLose, mChainWinRoot, mCloseButton;
    public Label? mRanking, mRankingUp, mChainWinText, mPoint_Base, mPoint_BonusUnit, mPoint_ChainWin, mPoint_RestAct, mPoint_EnemyRank, mPoint_Total;
    public Animator? mAnimator, mRankupValueAnimator;

    /// <summary>
    /// In order of appearance. Fill adds the icons inactive, and State_Reward walks the list by
    /// index to switch them on.
    /// </summary>
    private readonly List<GameObject> mCreatedRewardIcons = [];
    private readonly StateMachine<DuelResultWindow> mStateMachine;

    public DuelResultWindow() => mStateMachine = new(this);

    /// <summary>
    /// A smaller number is the better rank, and the new one must be within the listed range. With a
    /// limit of 100, going from 120 to 90 is a rise, but from 150 to 120 is not. Without a result
    /// it is false.
    /// </summary>
    private static bool IsRankUp => DuelResultData is { } result && result.AfterRank < result.BeforeRank && result.AfterRank <= DuelTop.Rules.DuelSeasonRankingViewMax;

    /// <param name="sync">Takes over the progress of missions, once the window is there to tell of it.</param>
    public static void Setup(JSON_DuelBattleResultData? json, JSON_DuelRewardDetailData? rewards, bool is_win, Action? sync)
    {
        // A missing answer leaves the earlier result and sync action as they were.
        if (json is null) return;
        (DuelResultData, mServerSyncTrophyExec) = (new DuelBattleResultData(), sync);
        DuelResultData.Deserialize(json, rewards, is_win);
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_INIT:
                // Goes idle first, so that no step from before acts while the window is filled
                // anew.
                mStateMachine.GotoState<State_Idle>();
                Init();
                StartTask(Open());
                break;
            case PIN_IN_NEXT: mStateMachine.Command(EVENT_NAME_NEXT); break;
            case PIN_IN_SHOW_POINTS:
                // The state is entered even if no motion could be started, so a tap can still end
                // the step and the graph isn't stuck.
                if (DuelResultData is { } result) mAnimator.OrNull()?.SetBool(PointsMotion(result), true);
                mStateMachine.GotoState<State_DisplayPoint>();
                break;
            case PIN_IN_SHOW_RANK: mStateMachine.GotoState<State_Rankup>(); break;
            case PIN_IN_SHOW_REWARDS: mStateMachine.GotoState<State_Reward>(); break;
        }
    }

    /// <summary>
    /// Cleared so that the next window can't show this duel's result.
    /// </summary>
    protected override void OnDestroy() => (DuelResultData, mServerSyncTrophyExec) = (null, null);

    protected override void Update() => mStateMachine.Update();

    /// <summary>
    /// The first matching arm wins, and values below 1 count as no bonus. A unit bonus of 3 with a
    /// chain bonus of 0 gives ANIM_PARAM_POINT_UNITBONUS; 3 and 2 give ANIM_PARAM_POINT_ALL.
    /// </summary>
    private static string PointsMotion(DuelBattleResultData result) => (result.Point_BonusUnit, result.Point_ChainWin) switch
    {
        ( >= 1, >= 1) => ANIM_PARAM_POINT_ALL,
        ( >= 1, _) => ANIM_PARAM_POINT_UNITBONUS,
        (_, >= 1) => ANIM_PARAM_POINT_CHAIN,
        _ => ANIM_PARAM_POINT_NONE,
    };

    /// <summary>Waits for the window to open.</summary>
    private IEnumerator Open()
    {
        while (mAnimator.IsPlaying()) yield return null;
        Fire(PIN_OUT_READY);
    }

    private void Init()
    {
        // Without a template the loop has nothing to do. A null member still gets a copy, marked
        // empty, so the others keep their positions.
        foreach (var unit in mUnitImageTemplate ? ContestParts.Party.ToUnits() : [])
            mUnitImageTemplate!.AddCopy(unit).Get<SerializeValueBehaviour>()?.list.SetActive("empty", unit is null);
        if (DuelResultData is { } result) Fill(result);
        mServerSyncTrophyExec?.Invoke();
    }

    private void Fill(DuelBattleResultData result)
    {
        GameUtility.SetGameObjectActive(mResultWin, result.IsWin);
        GameUtility.SetGameObjectActive(mResultLose, !result.IsWin);
        // Shown only after a win that makes at least two in a row.
        GameUtility.SetGameObjectActive(mChainWinRoot, result is { IsWin: true, ChainWin: > 1 });
        GameUtility.SetText(mChainWinText, result.ChainWin);
        GameUtility.SetText(mPoint_Base, result.Point_Base);
        GameUtility.SetText(mPoint_BonusUnit, result.Point_BonusUnit);
        GameUtility.SetText(mPoint_ChainWin, result.Point_ChainWin);
        GameUtility.SetText(mPoint_RestAct, result.Point_RestAct);
        GameUtility.SetText(mPoint_EnemyRank, result.Point_EnemyRank);
        GameUtility.SetText(mPoint_Total, DuelPoints.Shown(result.Point));
        // The better of the two ranks decides. With a limit of 100, a fall from 90 to 120 still
        // shows the rank parts, because 90 is listed.
        foreach (var part in new[] { mRankRoot, mRankTitleRoot }) DuelTop.ShowIfListed(Math.Min(result.BeforeRank, result.AfterRank), part, null);
        // On a rise the old rank stands first, since State_Rankup counts on from it; otherwise the
        // final rank is shown at once.
        GameUtility.SetText(mRanking, IsRankUp ? result.BeforeRank : result.AfterRank);
        // The distance without its sign: from 12 to 8 gives 4.
        GameUtility.SetText(mRankingUp, Math.Abs(result.AfterRank - result.BeforeRank));

        // Without a template or icons no rewards are made, and State_Reward then goes straight to
        // the close button.
        if (!mRewardParentTemplate || DuelRewardIconTemplate.Load(REWARD_ICON_PREFAB_PATH, mMISC) is not { } icons) return;
        // The rewards of the battle come first, then those of the chain, flagged as bonus. This is
        // also the order in which they are revealed.
        foreach (var (reward, bonus) in result.WinLoseRewards.Select(static one => (one, false)).Concat(result.ChainWinRewards.Select(static one => (one, true))))
        {
            if (reward is null) continue;
            var place = mRewardParentTemplate!.AddCopy(reward);
            if (icons.Show(reward, place.Transform, bonus, result.IsWin, true) is { } icon)
            {
                // Kept hidden until State_Reward reaches it.
                icon.SetActive(false);
                mCreatedRewardIcons.Add(icon);
            }
            else
            {
                Objects.Destroy(place); // it would leave a gap
            }
        }
    }
}
