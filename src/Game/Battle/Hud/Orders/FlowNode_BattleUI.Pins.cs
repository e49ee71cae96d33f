namespace VIDA;

// Moments of the battle that have an output of their own.
[Pin(1000, "クエスト開始", PinTypes.Output, 1000)]
[Pin(1001, "クエスト終了 (勝利)", PinTypes.Output, 1001)]
[Pin(1002, "クエスト終了 (敗亡)", PinTypes.Output, 1002)]
[Pin(1005, "マップ開始", PinTypes.Output, 1005)]
[Pin(1006, "マップ終了", PinTypes.Output, 1006)]
[Pin(1010, "コマンド選択開始", PinTypes.Output, 1010)]
[Pin(1020, "コマンドが選択された", PinTypes.Output, 1020)]
[Pin(1030, "ターゲット選択開始", PinTypes.Output, 1030)]
[Pin(1032, "ターゲット選択終了", PinTypes.Output, 1032)]
[Pin(1035, "投げるターゲット選択開始", PinTypes.Output, 1035)]
[Pin(1036, "投げるターゲット選択終了", PinTypes.Output, 1036)]
[Pin(1040, "移動先の選択開始", PinTypes.Output, 1040)]
[Pin(1041, "移動先の選択完了", PinTypes.Output, 1041)]
[Pin(1050, "マップ確認開始", PinTypes.Output, 1050)]
[Pin(1060, "ユニット行動開始", PinTypes.Output, 1060)]
[Pin(1070, "詠唱スキル発動", PinTypes.Output, 1070)]
[Pin(1100, "メインターゲット選択", PinTypes.Output, 1100)]
[Pin(1101, "メインターゲット選択解除", PinTypes.Output, 1101)]
[Pin(1110, "サブターゲット選択", PinTypes.Output, 1110)]
[Pin(1111, "サブターゲット選択解除", PinTypes.Output, 1111)]
[Pin(1200, "方向入力開始", PinTypes.Output, 1200)]
[Pin(1201, "方向入力完了", PinTypes.Output, 1201)]
[Pin(1300, "スキル選択開始", PinTypes.Output, 1300)]
[Pin(1301, "スキル選択終了", PinTypes.Output, 1301)]
[Pin(1400, "アイテム選択開始", PinTypes.Output, 1400)]
[Pin(1401, "アイテム選択終了", PinTypes.Output, 1401)]
[Pin(1500, "入力打ち切り (マルチプレイ)", PinTypes.Output, 1500)]
[Pin(1501, "BANされた (マルチプレイ)", PinTypes.Output, 1501)]
[Pin(1502, "切断された (マルチプレイ)", PinTypes.Output, 1502)]
[Pin(1503, "進行異常 (マルチプレイ)", PinTypes.Output, 1503)]
[Pin(1550, "初顔合わせ通知", PinTypes.Output, 1550)]
[Pin(1600, "グリッド上イベント選択開始", PinTypes.Output, 1600)]
[Pin(1601, "グリッド上イベント選択終了", PinTypes.Output, 1601)]
[Pin(2000, "バトル開始", PinTypes.Output, 2000)]
[Pin(2001, "バトル終了", PinTypes.Output, 2001)]
[Pin(5000, "購入ウインドウ表示", PinTypes.Output, 5000)]
[Pin(6000, "フレンド選択", PinTypes.Output, 6000)]
[Pin(7100, "ユニット交代選択開始", PinTypes.Output, 7100)]
[Pin(7101, "ユニット交代選択終了", PinTypes.Output, 7101)]
[Pin(7102, "ユニット交代確認開始", PinTypes.Output, 7102)]
[Pin(7103, "ユニット交代確認終了", PinTypes.Output, 7103)]
public partial class FlowNode_BattleUI
{
    public void Output(int pinID) => ActivateOutputLinks(pinID);

    public void OnMapStart() => Output(1005);
    public void OnMapEnd() => Output(1006);
    public void OnCommandSelectStart() => Output(1010);
    public void OnCommandSelect() => Output(1020);
    public void OnTargetSelectStart() => Output(1030);
    public void OnTargetSelectEnd() => Output(1032);
    public void OnThrowTargetSelectStart() => Output(1035);
    public void OnThrowTargetSelectEnd() => Output(1036);
    public void OnInputMoveStart() => Output(1040);
    public void OnInputMoveEnd() => Output(1041);
    public void OnMapModeStart() => Output(1050);
    public void OnUnitStart() => Output(1060);
    public void OnCastSkillStart() => Output(1070);
    public void OnMainTargetSelect() => Output(1100);
    public void OnMainTargetDeselect() => Output(1101);
    public void OnSubTargetSelect() => Output(1110);
    public void OnSubTargetDeselect() => Output(1111);
    public void OnSkillSelectStart() => Output(1300);
    public void OnSkillSelectEnd() => Output(1301);
    public void OnItemSelectStart() => Output(1400);
    public void OnItemSelectEnd() => Output(1401);
    public void OnInputTimeLimit() => Output(1500);
    public void OnBan() => Output(1501);
    public void OnDisconnected() => Output(1502);
    public void OnSequenceError() => Output(1503);
    public void OnFirstContact() => Output(1550);
    public void OnGridEventSelectStart() => Output(1600);
    public void OnGridEventSelectEnd() => Output(1601);
    public void OnBattleStart() => Output(2000);
    public void OnBattleEnd() => Output(2001);
    public void OnUnitChgSelectStart() => Output(7100);
    public void OnUnitChgSelectEnd() => Output(7101);
    public void OnUnitChgConfirmStart() => Output(7102);
    public void OnUnitChgConfirmEnd() => Output(7103);

    public void OnInputDirectionStart()
    {
        Output(1200);
        IsInputDirectionStarted = true;
    }

    public void OnInputDirectionEnd()
    {
        Output(1201);
        IsInputDirectionStarted = false;
    }
}
