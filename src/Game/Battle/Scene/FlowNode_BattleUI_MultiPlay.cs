namespace VIDA;

/// <summary>Tells the screens of a battle what the other players do, and takes their answers.</summary>
[NodeType("Battle_MultiPlay/Events", ListenerNodeColor)]
[Pin(1060, "自分ユニット行動開始", PinTypes.Output, 0)]
[Pin(1061, "他人ユニット行動開始", PinTypes.Output, 1)]
[Pin(1062, "敵ユニット行動開始", PinTypes.Output, 2)]
[Pin(1070, "自分ユニット行動終了", PinTypes.Output, 10)]
[Pin(1071, "他人ユニット行動終了", PinTypes.Output, 11)]
[Pin(1072, "敵ユニット行動終了", PinTypes.Output, 12)]
[Pin(1101, "コンティニュー選択開始", PinTypes.Output, 20)]
[Pin(1120, "コンティニュー選択待ち開始", PinTypes.Output, 30)]
[Pin(1121, "コンティニュー選択待ち終了", PinTypes.Output, 31)]
[Pin(1200, "クエスト勝利", PinTypes.Output, 40)]
[Pin(1201, "クエスト敗北", PinTypes.Output, 41)]
[Pin(1202, "クエスト中断", PinTypes.Output, 42)]
[Pin(1300, "マップ開始", PinTypes.Output, 50)]
[Pin(1301, "マップ終了", PinTypes.Output, 51)]
[Pin(4000, "制限時間表示", PinTypes.Output, 60)]
[Pin(4001, "制限時間隠す", PinTypes.Output, 61)]
[Pin(4010, "思考中表示", PinTypes.Output, 70)]
[Pin(4011, "思考中隠す", PinTypes.Output, 71)]
[Pin(4030, "他人切断通知開始", PinTypes.Output, 80)]
[Pin(4031, "他人切断通知終了", PinTypes.Input, 81)]
[Pin(4032, "他人切断通知強制終了", PinTypes.Output, 82)]
[Pin(4050, "自分切断", PinTypes.Output, 90)]
[Pin(4100, "スタンプWindow開始通知", PinTypes.Input, 100)]
[Pin(4101, "スタンプWindow終了通知", PinTypes.Input, 101)]
[Pin(4201, "操作時間延長表示", PinTypes.Output, 110)]
[Pin(4202, "Time is up", PinTypes.Output, 111)]
[Pin(4300, "中断復帰開始通知", PinTypes.Output, 120)]
[Pin(4301, "中断復帰終了通知", PinTypes.Input, 121)]
[Pin(4302, "自身の復帰完了通知", PinTypes.Output, 122)]
[Pin(4303, "中断復帰通知強制終了", PinTypes.Output, 123)]
[Pin(4304, "自身の復帰通知強制終了", PinTypes.Output, 124)]
[Pin(4400, "同期待ち中開始", PinTypes.Output, 130)]
[Pin(4401, "同期待ち中終了", PinTypes.Output, 131)]
[Pin(4500, "強制勝利", PinTypes.Output, 140)]
[Pin(4501, "強制勝利ウィンドウ閉じ", PinTypes.Input, 141)]
[Pin(4502, "強制勝利強制終了", PinTypes.Output, 142)]
[Pin(4600, "対戦終了済み", PinTypes.Output, 150)]
[Pin(4601, "対戦終了済み終了", PinTypes.Input, 151)]
[Pin(4700, "観戦モード", PinTypes.Output, 160)]
[Pin(4701, "観戦モード強制終了", PinTypes.Output, 161)]
[Pin(4702, "観戦モード強制終了確認完了", PinTypes.Input, 162)]
public class FlowNode_BattleUI_MultiPlay : FlowNodePersistent
{
    private const int AboveCommands = 11;

    /// <summary>Messages to the other players carry the state of the battle's draws, so that differences are noticed.</summary>
    public bool CheckRandCheat = true;

    /// <summary>While it is open, taps on the map send stamps.</summary>
    public bool StampWindowIsOpened { get; private set; }

    public BattleStamp? StampWindow => this.InChildren<BattleStamp>(inactive: true);

    /// <summary>Names the player of whom the next notice tells.</summary>
    public void About(PhotonPlayerParameter? player) => DataSource.Bind(GameObject, player);

    public void OnMyUnitStart() => ActivateOutputLinks(1060);
    public void OnOtherUnitStart() => ActivateOutputLinks(1061);
    public void OnEnemyUnitStart() => ActivateOutputLinks(1062);
    public void OnMyUnitEnd() => ActivateOutputLinks(1070);
    public void OnOtherUnitEnd() => ActivateOutputLinks(1071);
    public void OnEnemyUnitEnd() => ActivateOutputLinks(1072);
    public void StartSelectContinue() => ActivateOutputLinks(1101);
    public void ShowWaitContinue() => ActivateOutputLinks(1120);
    public void HideWaitContinue() => ActivateOutputLinks(1121);
    public void OnQuestWin() => ActivateOutputLinks(1200);
    public void OnQuestLose() => ActivateOutputLinks(1201);
    public void OnQuestRetreat() => ActivateOutputLinks(1202);
    public void OnMapStart() => ActivateOutputLinks(1300);
    public void OnMapEnd() => ActivateOutputLinks(1301);
    public void ShowInputTimeLimit() => ActivateOutputLinks(4000);
    public void HideInputTimeLimit() => ActivateOutputLinks(4001);
    public void ShowThinking() => ActivateOutputLinks(4010);
    public void HideThinking() => ActivateOutputLinks(4011);
    public void OnOtherDisconnected() => ActivateOutputLinks(4030);
    public void OnOtherDisconnectedForce() => ActivateOutputLinks(4032);
    public void OnMyDisconnected() => ActivateOutputLinks(4050);
    public void OnExtInput() => ActivateOutputLinks(4201);
    public void OnTimeUp() => ActivateOutputLinks(4202);
    public void OnOtherPlayerResume() => ActivateOutputLinks(4300);
    public void OnMyPlayerResume() => ActivateOutputLinks(4302);
    public void OnOtherPlayerResumeClose() => ActivateOutputLinks(4303);
    public void OnMyPlayerResumeClose() => ActivateOutputLinks(4304);
    public void OnOtherPlayerSyncStart() => ActivateOutputLinks(4400);
    public void OnOtherPlayerSyncEnd() => ActivateOutputLinks(4401);
    public void OnForceWin() => ActivateOutputLinks(4500);
    public void OnForceWinClose() => ActivateOutputLinks(4502);
    public void OnAlreadyFinish() => ActivateOutputLinks(4600);

    /// <summary>Those who only watch touch what lies here, and not the commands below it.</summary>
    public void OnAudienceMode()
    {
        this.Get<CanvasStack>()?.Priority = AboveCommands;
        ActivateOutputLinks(4700);
    }

    public void OnAudienceForceEnd() => ActivateOutputLinks(4701);

    public override void OnActivate(int pinID)
    {
        if (pinID is 4100 or 4101) StampWindowIsOpened = pinID == 4100;
        else if (SceneBattle.Instance.OrNull() is { } scene) scene.OnNoticeClosed(pinID);
    }
}
