namespace VIDA;

public class ReqStorySceneCount(string? iname, Network.ResponseCallback response) : WebAPI("story/scene/count", response, ("iname", iname));

/// <summary>Tells the server whose scenes were watched again.</summary>
[NodeType("System/ReqStorySceneCount")]
[Pin(0, "Requesst", PinTypes.Input)]
[Pin(10, "Success", PinTypes.Output)]
public class FlowNode_ReqStorySceneCount : RequestNode<object>
{
    protected override (int Input, int Output) Way => (0, 10);

    protected override WebAPI Ask() => new ReqStorySceneCount(GlobalVars.ReplaySelectedQuestID.Get(), ResponseCallback) { IsQuiet = true };

    protected override void Take(object body)
    {
    }
}
