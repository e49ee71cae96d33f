namespace VIDA;

/// <summary>Leads on to the next quest's scenes, if there is a next quest.</summary>
[NodeType("System/Replay/StartReplayNext", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "Check", PinTypes.Input, 1)]
[Pin(PIN_OUT_OK, "OK", PinTypes.Output, 101)]
[Pin(PIN_OUT_CANCEL, "Cancel", PinTypes.Output, 102)]
public class FlowNode_StartReplayNext : FlowNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_OK = 101, PIN_OUT_CANCEL = 102;

    public override void OnActivate(int pinID) =>
        ActivateOutputLinks(GameManager.Instance.FindQuest(GlobalVars.ReplaySelectedNextQuestID.Get()) is null ? PIN_OUT_CANCEL : PIN_OUT_OK);
}
