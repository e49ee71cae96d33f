using static VIDA.PlayerPrefsUtility;

namespace VIDA;

/// <summary>Notes that the chosen floor was left with tasks to do, so that the tower tells of them once the player is back.</summary>
[NodeType("Tower/SetTowerMissionPrefs")]
[Pin(INPUT_SET_MISSION_ID, "Set", PinTypes.Input, 0), Pin(OUTPUT_SET_MISSION_ID, "Done", PinTypes.Output, 1)]
public class FlowNode_SetTowerMissionPrefs : FlowNode
{
    public const int INPUT_SET_MISSION_ID = 0, OUTPUT_SET_MISSION_ID = 1;

    public override void OnActivate(int pinID)
    {
        if (FlowNode_GetTowerMissionPrefs.ChosenQuest is not { } quest || !SetString(CONFIRM_TOWER_MISSION_QUEST_ID, quest, true)) EngineLog.Warning("PlayerPrefsの設定に失敗しました");
        ActivateOutputLinks(OUTPUT_SET_MISSION_ID);
    }
}

/// <summary>Says whether that is the floor, and forgets it then.</summary>
[NodeType("Tower/GetTowerMissionPrefs")]
[Pin(INPUT_GET_MISSION_ID, "Get", PinTypes.Input, 0)]
[Pin(OUTPUT_SUCCESS_GET_MISSION_ID, "It is", PinTypes.Output, 1), Pin(OUTPUT_NONE_GET_MISSION_ID, "It isn't", PinTypes.Output, 2)]
public class FlowNode_GetTowerMissionPrefs : FlowNode
{
    public const int INPUT_GET_MISSION_ID = 0, OUTPUT_SUCCESS_GET_MISSION_ID = 1, OUTPUT_NONE_GET_MISSION_ID = 2;

    internal static string? ChosenQuest => GameManager.Instance.FindTowerFloor(GlobalVars.SelectedQuestID)?.GetQuestParam()?.iname;

    public override void OnActivate(int pinID)
    {
        bool isNoted = ChosenQuest is { } quest && GetString(CONFIRM_TOWER_MISSION_QUEST_ID) == quest;
        if (isNoted) SetString(CONFIRM_TOWER_MISSION_QUEST_ID, "", true);
        ActivateOutputLinks(isNoted ? OUTPUT_SUCCESS_GET_MISSION_ID : OUTPUT_NONE_GET_MISSION_ID);
    }
}

/// <summary>Leaves the address of the chosen tower's page in a variable.</summary>
[NodeType("Tower/SetTowerWebURL")]
[Pin(PIN_IN_SET, "Set", PinTypes.Input, 0), Pin(PIN_OUT_SUCCESS, "Succes", PinTypes.Output, 1), Pin(PIN_OUT_ERROR, "Error", PinTypes.Output, 2)]
public class FlowNode_SetTowerWebURL : FlowNode
{
    public const int PIN_IN_SET = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_ERROR = 2;

    /// <summary>Where the pages of all towers lie.</summary>
    public string URL = "";

    /// <summary>The variable's name.</summary>
    public string Value = "";

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_SET) return;
        var tower = GameManager.Instance.FindTower(GlobalVars.SelectedTowerID);
        if (tower is not null) FlowNode_Variable.Set(Value, URL + tower.URL);
        ActivateOutputLinks(tower is null ? PIN_OUT_ERROR : PIN_OUT_SUCCESS);
    }
}
