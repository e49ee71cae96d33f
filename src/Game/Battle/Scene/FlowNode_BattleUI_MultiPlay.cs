/*
 * Carries events both ways between the battle and the flow graph that drives its multiplayer
 * screens. Outward, the battle calls a method here and that fires one output pin; the graph
 * decides what appears. Inward, the graph reports through OnActivate: the two stamp pins set a
 * flag kept here, and other pins go to the running SceneBattle as the closing of a notice. A
 * notice about a certain player needs About to be called first, so that its player is bound before
 * the screen opens. Apart from the stamp flag, no progress is remembered, so order and pairing of
 * calls rest with the caller.
 */
namespace VIDA;

/// <summary>Tells the screens of a battle what the other players do, and takes their answers.</summary>
[NodeType("Battle_MultiPlay/Events", ListenerNodeColor)]
[Pin(PIN_OUT_OWN_UNIT_START, "自分ユニット行動開始", PinTypes.Output, 0)]
[Pin(PIN_OUT_OTHERS_UNIT_START, "他人ユニット行動開始", PinTypes.Output, 1)]
[Pin(PIN_OUT_ENEMY_UNIT_START, "敵ユニット行動開始", PinTypes.Output, 2)]
[Pin(PIN_OUT_OWN_UNIT_END, "自分ユニット行動終了", PinTypes.Output, 10)]
[Pin(PIN_OUT_OTHERS_UNIT_END, "他人ユニット行動終了", PinTypes.Output, 11)]
[Pin(PIN_OUT_ENEMY_UNIT_END, "敵ユニット行動終了", PinTypes.Output, 12)]
[Pin(PIN_OUT_SELECT_CONTINUE, "コンティニュー選択開始", PinTypes.Output, 20)]
[Pin(PIN_OUT_SHOW_WAIT_CONTINUE, "コンティニュー選択待ち開始", PinTypes.Output, 30)]
[Pin(PIN_OUT_HIDE_WAIT_CONTINUE, "コンティニュー選択待ち終了", PinTypes.Output, 31)]
[Pin(PIN_OUT_QUEST_WON, "クエスト勝利", PinTypes.Output, 40)]
[Pin(PIN_OUT_QUEST_LOST, "クエスト敗北", PinTypes.Output, 41)]
[Pin(PIN_OUT_QUEST_RETREAT, "クエスト中断", PinTypes.Output, 42)]
[Pin(PIN_OUT_MAP_START, "マップ開始", PinTypes.Output, 50)]
[Pin(PIN_OUT_MAP_END, "マップ終了", PinTypes.Output, 51)]
[Pin(PIN_OUT_SHOW_TIME_LIMIT, "制限時間表示", PinTypes.Output, 60)]
[Pin(PIN_OUT_HIDE_TIME_LIMIT, "制限時間隠す", PinTypes.Output, 61)]
[Pin(PIN_OUT_SHOW_THINKING, "思考中表示", PinTypes.Output, 70)]
[Pin(PIN_OUT_HIDE_THINKING, "思考中隠す", PinTypes.Output, 71)]
[Pin(PIN_OUT_OTHER_DISCONNECTED, "他人切断通知開始", PinTypes.Output, 80)]
[Pin(PIN_IN_OTHER_DISCONNECTED_READ, "他人切断通知終了", PinTypes.Input, 81)]
[Pin(PIN_OUT_CLOSE_OTHER_DISCONNECTED, "他人切断通知強制終了", PinTypes.Output, 82)]
[Pin(PIN_OUT_SELF_DISCONNECTED, "自分切断", PinTypes.Output, 90)]
[Pin(PIN_IN_STAMPS_OPENED, "スタンプWindow開始通知", PinTypes.Input, 100)]
[Pin(PIN_IN_STAMPS_CLOSED, "スタンプWindow終了通知", PinTypes.Input, 101)]
[Pin(PIN_OUT_EXTRA_TIME, "操作時間延長表示", PinTypes.Output, 110)]
[Pin(PIN_OUT_TIME_IS_UP, "Time is up", PinTypes.Output, 111)]
[Pin(PIN_OUT_OTHERS_TIME_IS_UP, "Another player's time is up", PinTypes.Output, 112)]
[Pin(PIN_OUT_OTHER_RESUMED, "中断復帰開始通知", PinTypes.Output, 120)]
[Pin(PIN_IN_OTHER_RESUMED_READ, "中断復帰終了通知", PinTypes.Input, 121)]
[Pin(PIN_OUT_SELF_RESUMED, "自身の復帰完了通知", PinTypes.Output, 122)]
[Pin(PIN_OUT_CLOSE_OTHER_RESUMED, "中断復帰通知強制終了", PinTypes.Output, 123)]
[Pin(PIN_OUT_CLOSE_SELF_RESUMED, "自身の復帰通知強制終了", PinTypes.Output, 124)]
[Pin(PIN_OUT_SYNC_START, "同期待ち中開始", PinTypes.Output, 130)]
[Pin(PIN_OUT_SYNC_END, "同期待ち中終了", PinTypes.Output, 131)]
[Pin(PIN_OUT_FORCED_WIN, "強制勝利", PinTypes.Output, 140)]
[Pin(PIN_IN_FORCED_WIN_READ, "強制勝利ウィンドウ閉じ", PinTypes.Input, 141)]
[Pin(PIN_OUT_CLOSE_FORCED_WIN, "強制勝利強制終了", PinTypes.Output, 142)]
[Pin(PIN_OUT_ALREADY_OVER, "対戦終了済み", PinTypes.Output, 150)]
[Pin(PIN_IN_ALREADY_OVER_READ, "対戦終了済み終了", PinTypes.Input, 151)]
[Pin(PIN_OUT_AUDIENCE_MODE, "観戦モード", PinTypes.Output, 160)]
[Pin(PIN_OUT_AUDIENCE_END, "観戦モード強制終了", PinTypes.Output, 161)]
[Pin(PIN_IN_AUDIENCE_END_READ, "観戦モード強制終了確認完了", PinTypes.Input, 162)]
public class FlowNode_BattleUI_MultiPlay : FlowNodePersistent
{
    // Inputs and outputs share one range of numbers, so each value must stay unique. These are the
    // IDs that OnActivate compares and ActivateOutputLinks fires; the small last numbers in the
    // Pin attributes (0 for own unit start, against 1060 here) are separate from them.
    public const int PIN_OUT_OWN_UNIT_START = 1060, PIN_OUT_OTHERS_UNIT_START = 1061, PIN_OUT_ENEMY_UNIT_START = 1062, PIN_OUT_OWN_UNIT_END = 1070;
    public const int PIN_OUT_OTHERS_UNIT_END = 1071, PIN_OUT_ENEMY_UNIT_END = 1072;
    public const int PIN_OUT_SELECT_CONTINUE = 1101, PIN_OUT_SHOW_WAIT_CONTINUE = 1120, PIN_OUT_HIDE_WAIT_CONTINUE = 1121;
    public const int PIN_OUT_QUEST_WON = 1200, PIN_OUT_QUEST_LOST = 1201, PIN_OUT_QUEST_RETREAT = 1202;
    public const int PIN_OUT_MAP_START = 1300, PIN_OUT_MAP_END = 1301;
    public const int PIN_OUT_SHOW_TIME_LIMIT = 4000, PIN_OUT_HIDE_TIME_LIMIT = 4001, PIN_OUT_SHOW_THINKING = 4010, PIN_OUT_HIDE_THINKING = 4011;
    public const int PIN_OUT_OTHER_DISCONNECTED = 4030, PIN_IN_OTHER_DISCONNECTED_READ = 4031, PIN_OUT_CLOSE_OTHER_DISCONNECTED = 4032;
    public const int PIN_OUT_SELF_DISCONNECTED = 4050, PIN_IN_STAMPS_OPENED = 4100, PIN_IN_STAMPS_CLOSED = 4101;
    public const int PIN_OUT_EXTRA_TIME = 4201, PIN_OUT_TIME_IS_UP = 4202, PIN_OUT_OTHERS_TIME_IS_UP = 4203;
    public const int PIN_OUT_OTHER_RESUMED = 4300, PIN_IN_OTHER_RESUMED_READ = 4301, PIN_OUT_SELF_RESUMED = 4302, PIN_OUT_CLOSE_OTHER_RESUMED = 4303;
    public const int PIN_OUT_CLOSE_SELF_RESUMED = 4304, PIN_OUT_SYNC_START = 4400, PIN_OUT_SYNC_END = 4401;
    public const int PIN_OUT_FORCED_WIN = 4500, PIN_IN_FORCED_WIN_READ = 4501, PIN_OUT_CLOSE_FORCED_WIN = 4502;
    public const int PIN_OUT_ALREADY_OVER = 4600, PIN_IN_ALREADY_OVER_READ = 4601;
    public const int PIN_OUT_AUDIENCE_MODE = 4700, PIN_OUT_AUDIENCE_END = 4701, PIN_IN_AUDIENCE_END_READ = 4702;
    // Given to the canvas as its priority when the player only watches.
    private const int AboveCommands = 11;

    /// <summary>Messages to the other players carry the state of the battle's draws, so that differences are noticed.</summary>
    public bool CheckRandCheat = true;

    /// <summary>While it is open, taps on the map send stamps.</summary>
    public bool StampWindowIsOpened { get; private set; }

    // Searched anew at each access, inactive children included, so the window is found even while
    // it is closed. It is null when there is none.
    public BattleStamp? StampWindow => this.InChildren<BattleStamp>(inactive: true);

    /// <summary>Names the player of whom the next notice tells.</summary>
    public void About(PhotonPlayerParameter? player) => DataSource.Bind(GameObject, player);

    // The caller must already know whose unit it is: own, another player's or an enemy's. Nothing
    // here checks it, and the matching end method has to be chosen by the same rule.
    public void OnMyUnitStart() => ActivateOutputLinks(PIN_OUT_OWN_UNIT_START);
    public void OnOtherUnitStart() => ActivateOutputLinks(PIN_OUT_OTHERS_UNIT_START);
    public void OnEnemyUnitStart() => ActivateOutputLinks(PIN_OUT_ENEMY_UNIT_START);
    public void OnMyUnitEnd() => ActivateOutputLinks(PIN_OUT_OWN_UNIT_END);
    public void OnOtherUnitEnd() => ActivateOutputLinks(PIN_OUT_OTHERS_UNIT_END);
    public void OnEnemyUnitEnd() => ActivateOutputLinks(PIN_OUT_ENEMY_UNIT_END);
    // Opens the choice for the player who may decide. Those who wait for that decision get the
    // next two calls instead, one to show the waiting and one to hide it.
    public void StartSelectContinue() => ActivateOutputLinks(PIN_OUT_SELECT_CONTINUE);
    public void ShowWaitContinue() => ActivateOutputLinks(PIN_OUT_SHOW_WAIT_CONTINUE);
    public void HideWaitContinue() => ActivateOutputLinks(PIN_OUT_HIDE_WAIT_CONTINUE);
    // Win, loss and retreat have a pin each, so the graph can't tell the result unless the right
    // one of the three is called.
    public void OnQuestWin() => ActivateOutputLinks(PIN_OUT_QUEST_WON);
    public void OnQuestLose() => ActivateOutputLinks(PIN_OUT_QUEST_LOST);
    public void OnQuestRetreat() => ActivateOutputLinks(PIN_OUT_QUEST_RETREAT);
    public void OnMapStart() => ActivateOutputLinks(PIN_OUT_MAP_START);
    public void OnMapEnd() => ActivateOutputLinks(PIN_OUT_MAP_END);
    // Only the display is switched here; the time itself is counted elsewhere. A second call fires
    // the pin again, since it isn't remembered whether the limit is already shown.
    public void ShowInputTimeLimit() => ActivateOutputLinks(PIN_OUT_SHOW_TIME_LIMIT);
    public void HideInputTimeLimit() => ActivateOutputLinks(PIN_OUT_HIDE_TIME_LIMIT);
    public void ShowThinking() => ActivateOutputLinks(PIN_OUT_SHOW_THINKING);
    public void HideThinking() => ActivateOutputLinks(PIN_OUT_HIDE_THINKING);
    // The reader's closing of this notice comes back as pin 4031 and reaches the scene.
    // OnOtherDisconnectedForce takes the notice away without waiting for the reader.
    public void OnOtherDisconnected() => ActivateOutputLinks(PIN_OUT_OTHER_DISCONNECTED);
    public void OnOtherDisconnectedForce() => ActivateOutputLinks(PIN_OUT_CLOSE_OTHER_DISCONNECTED);
    public void OnMyDisconnected() => ActivateOutputLinks(PIN_OUT_SELF_DISCONNECTED);
    // Announces the longer time but doesn't grant it.
    public void OnExtInput() => ActivateOutputLinks(PIN_OUT_EXTRA_TIME);
    public void OnTimeUp() => ActivateOutputLinks(PIN_OUT_TIME_IS_UP);
    public void OnOthersTimeUp() => ActivateOutputLinks(PIN_OUT_OTHERS_TIME_IS_UP);
    // Another player's return is answered by pin 4301. One's own return, pin 4302, has no input
    // pin to answer it, so the scene isn't told through OnActivate when that notice closes.
    public void OnOtherPlayerResume() => ActivateOutputLinks(PIN_OUT_OTHER_RESUMED);
    public void OnMyPlayerResume() => ActivateOutputLinks(PIN_OUT_SELF_RESUMED);
    public void OnOtherPlayerResumeClose() => ActivateOutputLinks(PIN_OUT_CLOSE_OTHER_RESUMED);
    public void OnMyPlayerResumeClose() => ActivateOutputLinks(PIN_OUT_CLOSE_SELF_RESUMED);
    public void OnOtherPlayerSyncStart() => ActivateOutputLinks(PIN_OUT_SYNC_START);
    public void OnOtherPlayerSyncEnd() => ActivateOutputLinks(PIN_OUT_SYNC_END);
    // Answered by pin 4501 once the window is closed, or ended from the battle's side by
    // OnForceWinClose.
    public void OnForceWin() => ActivateOutputLinks(PIN_OUT_FORCED_WIN);
    public void OnForceWinClose() => ActivateOutputLinks(PIN_OUT_CLOSE_FORCED_WIN);
    public void OnAlreadyFinish() => ActivateOutputLinks(PIN_OUT_ALREADY_OVER);

    /// <summary>Those who only watch touch what lies here, and not the commands below it.</summary>
    public void OnAudienceMode()
    {
        // Raised before the pin fires, so that what the graph opens in answer already lies above
        // the commands. Without a CanvasStack the assignment is skipped and the pin still fires.
        this.Get<CanvasStack>()?.Priority = AboveCommands;
        ActivateOutputLinks(PIN_OUT_AUDIENCE_MODE);
    }

    // The watcher's confirmation returns as pin 4702 and goes to the scene.
    public void OnAudienceForceEnd() => ActivateOutputLinks(PIN_OUT_AUDIENCE_END);

    public override void OnActivate(int pinID)
    {
        // Stamp pins are settled here and never reach the scene: 4100 sets the flag to true, 4101
        // to false, even when no scene exists. Any other pin, such as 4601, is handed on with its
        // number, by which the scene must tell which notice was closed; without a scene it is
        // dropped. A new input pin therefore needs its case in OnNoticeClosed, or a branch before
        // this one.
        if (pinID is PIN_IN_STAMPS_OPENED or PIN_IN_STAMPS_CLOSED) StampWindowIsOpened = pinID == PIN_IN_STAMPS_OPENED;
        else if (SceneBattle.Instance.OrNull() is { } scene) scene.OnNoticeClosed(pinID);
    }
}
