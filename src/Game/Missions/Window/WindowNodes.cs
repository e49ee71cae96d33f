namespace VIDA;

/// <summary>Says which view the screen of missions opens on.</summary>
[NodeType("System/SetTrophyType", DefaultNodeColor)]
[Pin(PIN_IN_DAILY, "Daily", PinTypes.Input, 100)]
[Pin(PIN_IN_RECORD, "Record", PinTypes.Input, 101)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
public class FlowNode_SetTrophyType : FlowNode
{
    public const int PIN_IN_DAILY = 100, PIN_IN_RECORD = 101, PIN_OUT_SUCCESS = 1;

    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_IN_DAILY or PIN_IN_RECORD) GlobalVars.SelectedTrophyType = pinID == PIN_IN_DAILY ? TrophyType.Daily : TrophyType.Record;
        Enabled = false;
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }
}

/// <summary>Says which tab of the records it opens on, the next time.</summary>
[NodeType("Trophy/SetTrophyTabFocus", DefaultNodeColor)]
[Pin(PIN_INPUT, "Input", PinTypes.Input, 1001)]
[Pin(PIN_OUTPUT, "Output", PinTypes.Output, 1002)]
public class FlowNode_SetTrophyTabFocus : FlowNode
{
    public const int PIN_INPUT = 1001, PIN_OUTPUT = 1002;

    public TrophyCategorys SelectedTrophyCategory = TrophyCategorys.Story;

    public override void OnActivate(int pinID)
    {
        GlobalVars.SelectedTrophyCategory = SelectedTrophyCategory;
        ActivateOutputLinks(PIN_OUTPUT);
    }
}

/// <summary>Remembers for all graphs which view is shown.</summary>
[Pin(PIN_IN_ACTION, "Action", PinTypes.Input, 1)]
[Pin(PIN_OUT_SET, "Set", PinTypes.Output, 10)]
[Pin(PIN_OUT_COMPARE_MATCH, "Compare Match", PinTypes.Output, 11)]
[Pin(PIN_OUT_COMPARE_NOT_MATCH, "Compare Not Match", PinTypes.Output, 12)]
[Pin(PIN_OUT_RESET, "Reset", PinTypes.Output, 13)]
public class FlowNode_TrophyWindowState : FlowNode
{
    public const int PIN_IN_ACTION = 1, PIN_OUT_SET = 10, PIN_OUT_COMPARE_MATCH = 11, PIN_OUT_COMPARE_NOT_MATCH = 12, PIN_OUT_RESET = 13;

    private static TrophyType mTrophyType = TrophyType.DAILY;

    public Type ActionType;
    public TrophyType SelectTrophyType;

    public enum Type : byte { NONE, SET, COMPARE, RESET }

    public enum TrophyType : byte { NONE, DAILY, RECORD, GUILD_DAILY }

    public override void OnActivate(int pinID)
    {
        if (ActionType == Type.COMPARE) ActivateOutputLinks(SelectTrophyType == mTrophyType ? PIN_OUT_COMPARE_MATCH : PIN_OUT_COMPARE_NOT_MATCH);
        if (ActionType is not (Type.SET or Type.RESET)) return;
        mTrophyType = ActionType == Type.SET ? SelectTrophyType : TrophyType.NONE;
        ActivateOutputLinks(ActionType == Type.SET ? PIN_OUT_SET : PIN_OUT_RESET);
    }
}

/// <summary>On a plate: tells the graph when the mission that the tutorial waits for appears.</summary>
[Pin(1, "Create", PinTypes.Output, 1)]
public class UlmyTrophyWindow_itemCompletedTutorial : Screen
{
    public const string Mission = "LOGIN_GLTUTOTIAL_01";

    protected override void Start()
    {
        if (DataSource.FindDataOfClass<TrophyParam>(GameObject, null)?.iname == Mission) Fire(1);
    }
}
