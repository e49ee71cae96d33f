namespace VIDA;

/// <summary>Starts every battle: asks the server for it, loads the battle's scene and hands it over.</summary>
[NodeType("System/Quest/Start")]
[Pin(PIN_IN_LOAD, "Load", PinTypes.Input, 1)]
[Pin(PIN_IN_RESUME, "Resume", PinTypes.Input, 51)]
[Pin(PIN_OUT_STARTED, "Started", PinTypes.Output, 201)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 202)]
[Pin(PIN_OUT_NETWORK_SUCCESS, "NetworkSuccess", PinTypes.Output, 205)]
public class FlowNode_StartQuest : FlowNode_Network
{
    public const int PIN_IN_LOAD = 0;
    public const int PIN_IN_RESUME = 10;
    public const int PIN_OUT_STARTED = 1;
    public const int PIN_OUT_FAILED = 2;
    public const int PIN_OUT_NETWORK_SUCCESS = 5;

    /// <summary>The quest to start. Without one, it is the quest that the player chose.</summary>
    public string QuestID = "";

    /// <summary>The battle takes the place of all open scenes.</summary>
    public bool ReplaceScene;

    /// <summary>Doesn't ask the server.</summary>
    public bool PlayOffline;
    public RestorePoints RestorePoint;
    public bool SetRestorePoint;

    public override void OnActivate(int pinID) => throw new NotImplementedException();
    public override void OnSuccess(WWWResult www) => throw new NotImplementedException();
}
