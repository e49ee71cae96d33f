using System.Collections;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>
/// After a match in the belfry: the keys come or go one by one, then the floor changes, then its present is shown. The player goes on from each to
/// the next. Local events tell what that is.
/// </summary>
[Pin(PIN_INPUT_KEY, "鍵の更新", Input), Pin(PIN_INPUT_FLOOR, "階層更新", Input), Pin(PIN_INPUT_REWARD, "到達報酬", Input)]
public class VersusTowerKey : Screen
{
    public const int PIN_INPUT_KEY = 1, PIN_INPUT_FLOOR = 2, PIN_INPUT_REWARD = 3;
    public const string UpdateFloorEvent = "UPDATE_FLOOR", GetRewardEvent = "GET_REWARD", FinishEvent = "FINISH_KEY_RESULT";

    private const float Breath = 0.5f;

    /// <summary>All of it, which shows only for such a match.</summary>
    public GameObject? Root;

    /// <summary>The template of a key, with parts "on" and "off".</summary>
    public GameObject? key;
    public GameObject? keyRoot;

    /// <summary>The present for arriving.</summary>
    public VersusTowerRewardItem? rewardObj;
    public Label? floortxt, infoText;
    public VIDA_Button? Next;

    /// <summary>On that button. What stands there at first leads out of the result.</summary>
    public Label? okText;

    private KEY_RESULT_STATE mState;
    private RESULT mBattleRes = RESULT.DRAW;
    private int mAnimKeyIndex, mMaxKeyCount;
    private bool mUpdateFloor;
    private string leave = "";

    private enum KEY_RESULT_STATE { NONE, GET_KEY, UPDATE_FLOOR, GET_REWARD }

    private enum RESULT { WIN, LOSE, DRAW }

    private static VsTowerMatchEndParam End => Hub.GetVsTowerMatchEndParam();

    /// <summary>Where the match was fought. The player's own record changes only back in the hall. Nothing if the season has ended meanwhile, since it says nothing about the new one.</summary>
    private static VersusTowerParam? Before => GlobalVars.SelectedMultiPlayVersusType == VERSUS_TYPE.Tower && Network.GetServerTime() < Hub.VersusTowerMatchEndAt
        ? Hub.GetCurrentVersusTowerParam() : null;
    private static VersusTowerParam? After => Hub.GetCurrentVersusTowerParam(End.floor);

    public override void Activated(int pinID)
    {
        if (Before is not { } floor) return;
        mState = (KEY_RESULT_STATE)pinID;
        StartTask(Shown(pinID switch { PIN_INPUT_KEY => UpdateKeyAnim(floor), PIN_INPUT_FLOOR => UpdateFloorAnim(), _ => UpdateRewardAnim() }));
    }

    public void OnClickNextButton()
    {
        string next = mState == KEY_RESULT_STATE.GET_KEY && mUpdateFloor ? UpdateFloorEvent
            : mState == KEY_RESULT_STATE.UPDATE_FLOOR && mBattleRes == RESULT.WIN && End.arravied == 1 ? GetRewardEvent : FinishEvent;
        SetButtonText(next == UpdateFloorEvent && mBattleRes == RESULT.WIN && End.arravied == 1);
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, next);
    }

    protected override void Awake()
    {
        leave = okText.OrNull()?.Text ?? "";
        GameUtility.SetGameObjectActive(Root, Before is not null);
        if (Before is { } floor) RefreshData(floor);
    }

    private void RefreshData(VersusTowerParam floor)
    {
        int keys = Player.VersusTowerKey;
        (mAnimKeyIndex, mMaxKeyCount) = (keys, keys);
        switch (SceneBattle.Instance.OrNull()?.Battle?.GetQuestRecord()?.result)
        {
            case BattleCore.QuestResult.Win:
                (mBattleRes, mMaxKeyCount, mUpdateFloor) = (RESULT.WIN, Math.Min(floor.RankupNum, End.rankup ? floor.RankupNum : End.key), End.rankup);
                break;
            case BattleCore.QuestResult.Lose when floor.LoseNum > 0:
                (mBattleRes, mMaxKeyCount, mUpdateFloor) = (RESULT.LOSE, Math.Max(End.key, 0), keys == 0 && floor.DownFloor > 0 && End.floor < floor.Floor);
                break;
        }
        GameUtility.SetText(floortxt, LocalizedText.Get("sys.BELFRY_FLOOR", floor.Floor));
        GameUtility.SetText(infoText, LocalizedText.Get(End.winbonus ? "sys.BELFRY_WITH_BONUS" : mMaxKeyCount > keys ? "sys.BELFRY_GAINED" : mMaxKeyCount < keys ? "sys.BELFRY_LOST" : "sys.BELFRY_SAME"));
        VersusTowerMatchInfo.ShowKeys(key, floor.RankupNum, keys);
        SetButtonText(mUpdateFloor);
    }

    /// <param name="next">Something more is to be told.</param>
    private void SetButtonText(bool next) => GameUtility.SetText(okText, next ? LocalizedText.Get("sys.BTN_NEXT") : leave);

    /// <summary>The button waits for the end of a stage.</summary>
    private IEnumerator Shown(IEnumerator stage)
    {
        if (Next) Next!.Interactable = false;
        yield return stage;
        if (Next) Next!.Interactable = true;
    }

    private IEnumerator UpdateKeyAnim(VersusTowerParam floor)
    {
        while (mAnimKeyIndex != mMaxKeyCount)
        {
            yield return WaitFor.Seconds(Breath);
            if (mBattleRes == RESULT.WIN) MySound.Instance.PlaySEOneShot("SE_0508");
            mAnimKeyIndex += Math.Sign(mMaxKeyCount - mAnimKeyIndex);
            VersusTowerMatchInfo.ShowKeys(key, floor.RankupNum, mAnimKeyIndex);
        }
    }

    private IEnumerator UpdateFloorAnim()
    {
        GameUtility.SetGameObjectActive(keyRoot, false);
        GameUtility.SetText(floortxt, LocalizedText.Get("sys.BELFRY_FLOOR", End.floor));
        GameUtility.SetText(infoText, LocalizedText.Get(mBattleRes == RESULT.LOSE ? "sys.BELFRY_FALL" : After is { RankupNum: 0 } ? "sys.BELFRY_TOP" : "sys.BELFRY_RISE"));
        if (mBattleRes == RESULT.WIN)
        {
            MySound.Instance.PlayJingle("JIN_0001");
            if (After is { } reached) Player.UpdateVersusTowerTrophyStates(reached.VersusTowerID, reached.Floor);
        }
        yield return WaitFor.Seconds(Breath);
    }

    private IEnumerator UpdateRewardAnim()
    {
        MySound.Instance.PlaySEOneShot("SE_0508");
        if (After is { } reached) rewardObj.OrNull()?.Refresh(reached, VersusTowerRewardItem.REWARD_TYPE.Arrival);
        yield return WaitFor.Seconds(Breath);
    }
}
