namespace VIDA;

// Moments of the battle that have an output of their own.
[Pin(PIN_OUT_QUEST_START, "クエスト開始", PinTypes.Output, 1000)]
[Pin(PIN_OUT_QUEST_WON, "クエスト終了 (勝利)", PinTypes.Output, 1001)]
[Pin(PIN_OUT_QUEST_LOST, "クエスト終了 (敗亡)", PinTypes.Output, 1002)]
[Pin(PIN_OUT_MAP_START, "マップ開始", PinTypes.Output, 1005)]
[Pin(PIN_OUT_MAP_END, "マップ終了", PinTypes.Output, 1006)]
[Pin(PIN_OUT_COMMAND_SELECT_START, "コマンド選択開始", PinTypes.Output, 1010)]
[Pin(PIN_OUT_COMMAND_SELECTED, "コマンドが選択された", PinTypes.Output, 1020)]
[Pin(PIN_OUT_TARGET_SELECT_START, "ターゲット選択開始", PinTypes.Output, 1030)]
[Pin(PIN_OUT_TARGET_SELECT_END, "ターゲット選択終了", PinTypes.Output, 1032)]
[Pin(PIN_OUT_THROW_TARGET_SELECT_START, "投げるターゲット選択開始", PinTypes.Output, 1035)]
[Pin(PIN_OUT_THROW_TARGET_SELECT_END, "投げるターゲット選択終了", PinTypes.Output, 1036)]
[Pin(PIN_OUT_MOVE_START, "移動先の選択開始", PinTypes.Output, 1040)]
[Pin(PIN_OUT_MOVE_END, "移動先の選択完了", PinTypes.Output, 1041)]
[Pin(PIN_OUT_MAP_MODE_START, "マップ確認開始", PinTypes.Output, 1050)]
[Pin(PIN_OUT_UNIT_START, "ユニット行動開始", PinTypes.Output, 1060)]
[Pin(PIN_OUT_CAST_SKILL_START, "詠唱スキル発動", PinTypes.Output, 1070)]
[Pin(PIN_OUT_MAIN_TARGET_SELECTED, "メインターゲット選択", PinTypes.Output, 1100)]
[Pin(PIN_OUT_MAIN_TARGET_DESELECTED, "メインターゲット選択解除", PinTypes.Output, 1101)]
[Pin(PIN_OUT_SUB_TARGET_SELECTED, "サブターゲット選択", PinTypes.Output, 1110)]
[Pin(PIN_OUT_SUB_TARGET_DESELECTED, "サブターゲット選択解除", PinTypes.Output, 1111)]
[Pin(PIN_OUT_DIRECTION_START, "方向入力開始", PinTypes.Output, 1200)]
[Pin(PIN_OUT_DIRECTION_END, "方向入力完了", PinTypes.Output, 1201)]
[Pin(PIN_OUT_SKILL_SELECT_START, "スキル選択開始", PinTypes.Output, 1300)]
[Pin(PIN_OUT_SKILL_SELECT_END, "スキル選択終了", PinTypes.Output, 1301)]
[Pin(PIN_OUT_ITEM_SELECT_START, "アイテム選択開始", PinTypes.Output, 1400)]
[Pin(PIN_OUT_ITEM_SELECT_END, "アイテム選択終了", PinTypes.Output, 1401)]
[Pin(PIN_OUT_INPUT_TIME_LIMIT, "入力打ち切り (マルチプレイ)", PinTypes.Output, 1500)]
[Pin(PIN_OUT_BANNED, "BANされた (マルチプレイ)", PinTypes.Output, 1501)]
[Pin(PIN_OUT_DISCONNECTED, "切断された (マルチプレイ)", PinTypes.Output, 1502)]
[Pin(PIN_OUT_SEQUENCE_ERROR, "進行異常 (マルチプレイ)", PinTypes.Output, 1503)]
[Pin(PIN_OUT_FIRST_CONTACT, "初顔合わせ通知", PinTypes.Output, 1550)]
[Pin(PIN_OUT_GRID_EVENT_SELECT_START, "グリッド上イベント選択開始", PinTypes.Output, 1600)]
[Pin(PIN_OUT_GRID_EVENT_SELECT_END, "グリッド上イベント選択終了", PinTypes.Output, 1601)]
[Pin(PIN_OUT_BATTLE_START, "バトル開始", PinTypes.Output, 2000)]
[Pin(PIN_OUT_BATTLE_END, "バトル終了", PinTypes.Output, 2001)]
[Pin(PIN_OUT_BUY_WINDOW, "購入ウインドウ表示", PinTypes.Output, 5000)]
[Pin(PIN_OUT_FRIEND_SELECT, "フレンド選択", PinTypes.Output, 6000)]
[Pin(PIN_OUT_UNIT_CHANGE_SELECT_START, "ユニット交代選択開始", PinTypes.Output, 7100)]
[Pin(PIN_OUT_UNIT_CHANGE_SELECT_END, "ユニット交代選択終了", PinTypes.Output, 7101)]
[Pin(PIN_OUT_UNIT_CHANGE_CONFIRM_START, "ユニット交代確認開始", PinTypes.Output, 7102)]
[Pin(PIN_OUT_UNIT_CHANGE_CONFIRM_END, "ユニット交代確認終了", PinTypes.Output, 7103)]
public partial class FlowNode_BattleUI
{
    public const int PIN_OUT_QUEST_START = 1000, PIN_OUT_QUEST_WON = 1001, PIN_OUT_QUEST_LOST = 1002, PIN_OUT_MAP_START = 1005, PIN_OUT_MAP_END = 1006;
    public const int PIN_OUT_COMMAND_SELECT_START = 1010, PIN_OUT_COMMAND_SELECTED = 1020, PIN_OUT_TARGET_SELECT_START = 1030, PIN_OUT_TARGET_SELECT_END = 1032;
    public const int PIN_OUT_THROW_TARGET_SELECT_START = 1035, PIN_OUT_THROW_TARGET_SELECT_END = 1036, PIN_OUT_MOVE_START = 1040, PIN_OUT_MOVE_END = 1041;
    public const int PIN_OUT_MAP_MODE_START = 1050, PIN_OUT_UNIT_START = 1060, PIN_OUT_CAST_SKILL_START = 1070;
    public const int PIN_OUT_MAIN_TARGET_SELECTED = 1100, PIN_OUT_MAIN_TARGET_DESELECTED = 1101, PIN_OUT_SUB_TARGET_SELECTED = 1110;
    public const int PIN_OUT_SUB_TARGET_DESELECTED = 1111, PIN_OUT_DIRECTION_START = 1200, PIN_OUT_DIRECTION_END = 1201;
    public const int PIN_OUT_SKILL_SELECT_START = 1300, PIN_OUT_SKILL_SELECT_END = 1301;
    public const int PIN_OUT_ITEM_SELECT_START = 1400, PIN_OUT_ITEM_SELECT_END = 1401;
    public const int PIN_OUT_INPUT_TIME_LIMIT = 1500, PIN_OUT_BANNED = 1501, PIN_OUT_DISCONNECTED = 1502, PIN_OUT_SEQUENCE_ERROR = 1503;
    public const int PIN_OUT_FIRST_CONTACT = 1550, PIN_OUT_GRID_EVENT_SELECT_START = 1600, PIN_OUT_GRID_EVENT_SELECT_END = 1601;
    public const int PIN_OUT_BATTLE_START = 2000, PIN_OUT_BATTLE_END = 2001, PIN_OUT_BUY_WINDOW = 5000, PIN_OUT_FRIEND_SELECT = 6000;
    public const int PIN_OUT_UNIT_CHANGE_SELECT_START = 7100, PIN_OUT_UNIT_CHANGE_SELECT_END = 7101, PIN_OUT_UNIT_CHANGE_CONFIRM_START = 7102;
    public const int PIN_OUT_UNIT_CHANGE_CONFIRM_END = 7103;

    public void Output(int pinID) => ActivateOutputLinks(pinID);

    public void OnMapStart() => Output(PIN_OUT_MAP_START);
    public void OnMapEnd() => Output(PIN_OUT_MAP_END);
    public void OnCommandSelectStart() => Output(PIN_OUT_COMMAND_SELECT_START);
    public void OnCommandSelect() => Output(PIN_OUT_COMMAND_SELECTED);
    public void OnTargetSelectStart() => Output(PIN_OUT_TARGET_SELECT_START);
    public void OnTargetSelectEnd() => Output(PIN_OUT_TARGET_SELECT_END);
    public void OnThrowTargetSelectStart() => Output(PIN_OUT_THROW_TARGET_SELECT_START);
    public void OnThrowTargetSelectEnd() => Output(PIN_OUT_THROW_TARGET_SELECT_END);
    public void OnInputMoveStart() => Output(PIN_OUT_MOVE_START);
    public void OnInputMoveEnd() => Output(PIN_OUT_MOVE_END);
    public void OnMapModeStart() => Output(PIN_OUT_MAP_MODE_START);
    public void OnUnitStart() => Output(PIN_OUT_UNIT_START);
    public void OnCastSkillStart() => Output(PIN_OUT_CAST_SKILL_START);
    public void OnMainTargetSelect() => Output(PIN_OUT_MAIN_TARGET_SELECTED);
    public void OnMainTargetDeselect() => Output(PIN_OUT_MAIN_TARGET_DESELECTED);
    public void OnSubTargetSelect() => Output(PIN_OUT_SUB_TARGET_SELECTED);
    public void OnSubTargetDeselect() => Output(PIN_OUT_SUB_TARGET_DESELECTED);
    public void OnSkillSelectStart() => Output(PIN_OUT_SKILL_SELECT_START);
    public void OnSkillSelectEnd() => Output(PIN_OUT_SKILL_SELECT_END);
    public void OnItemSelectStart() => Output(PIN_OUT_ITEM_SELECT_START);
    public void OnItemSelectEnd() => Output(PIN_OUT_ITEM_SELECT_END);
    public void OnInputTimeLimit() => Output(PIN_OUT_INPUT_TIME_LIMIT);
    public void OnBan() => Output(PIN_OUT_BANNED);
    public void OnDisconnected() => Output(PIN_OUT_DISCONNECTED);
    public void OnSequenceError() => Output(PIN_OUT_SEQUENCE_ERROR);
    public void OnFirstContact() => Output(PIN_OUT_FIRST_CONTACT);
    public void OnGridEventSelectStart() => Output(PIN_OUT_GRID_EVENT_SELECT_START);
    public void OnGridEventSelectEnd() => Output(PIN_OUT_GRID_EVENT_SELECT_END);
    public void OnBattleStart() => Output(PIN_OUT_BATTLE_START);
    public void OnBattleEnd() => Output(PIN_OUT_BATTLE_END);
    public void OnUnitChgSelectStart() => Output(PIN_OUT_UNIT_CHANGE_SELECT_START);
    public void OnUnitChgSelectEnd() => Output(PIN_OUT_UNIT_CHANGE_SELECT_END);
    public void OnUnitChgConfirmStart() => Output(PIN_OUT_UNIT_CHANGE_CONFIRM_START);
    public void OnUnitChgConfirmEnd() => Output(PIN_OUT_UNIT_CHANGE_CONFIRM_END);

    public void OnInputDirectionStart()
    {
        Output(PIN_OUT_DIRECTION_START);
        IsInputDirectionStarted = true;
    }

    public void OnInputDirectionEnd()
    {
        Output(PIN_OUT_DIRECTION_END);
        IsInputDirectionStarted = false;
    }
}
