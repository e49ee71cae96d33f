namespace VIDA;

/// <summary>Fetches the summons on offer.</summary>
[NodeType("System/Gacha/ReqGachaList", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failure", PinTypes.Output, 2)]
[Pin(3, "ToCheckPending(引き直し召喚チェック)", PinTypes.Output, 3)]
public class FlowNode_ReqGachaList : RequestNode<Json_GachaList>
{
    /// <summary>Also asks for the player's options.</summary>
    public bool IsSetGachaOption;

    protected override WebAPI Ask() => new ReqGacha(new() { is_option = IsSetGachaOption ? 1 : 0 }, ResponseCallback);

    protected override void Take(Json_GachaList body)
    {
        if (body.gachas is null)
        {
            Outcome = 2;
            return;
        }
        Hub.Deserialize(body);
        GachaManager.GetInstanceIfInitialized()?.SetGachaOption(body.options);
        GachaResultData.Reset();
        if (FlowNode_Variable.Get(GachaResultData.PendingVariable) == "1") Outcome = 3;
    }

    protected override void OnEmpty() => OnBroken();
    protected override void OnBroken() => Leave(2)();
}
