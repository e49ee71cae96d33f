namespace VIDA;

/// <summary>Plays the scenes of the chosen quest.</summary>
[NodeType("System/Replay/StartReplay", DefaultNodeColor)]
[Pin(PIN_ID_LOAD, "Load", PinTypes.Input, 0)]
public class FlowNode_StartReplay : FlowNode
{
    public const int PIN_ID_LOAD = 0;

    public SceneReplay Scene;

    public override void OnActivate(int pinID) => Scene.StartQuest(GlobalVars.ReplaySelectedQuestID.Get());
}
