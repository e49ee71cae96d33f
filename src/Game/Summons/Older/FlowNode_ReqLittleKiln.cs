namespace VIDA;

/// <summary>Finds out what the little kiln still has: greys the rest, and marks what is a good offer.</summary>
[NodeType("System/Gacha/ReqLittleKiln", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqLittleKiln : RequestNode<Json_GachaList>
{
    /// <summary>The button of each offer, in the order of <see cref="Offers"/>.</summary>
    public Button[] Buttons = [];
    public string[] Offers = [];

    protected override WebAPI Ask() => new ReqLittleKiln();

    protected override void Take(Json_GachaList body)
    {
        var offers = body.gachas ?? [];
        foreach (var (button, name) in Buttons.Zip(Offers))
        {
            var offer = Array.Find(offers, known => known.iname == name);
            GameUtility.SetButtonIntaractable(button, offer is not { disabled: 1 });
            OtherLook.Wear(button, offer is { advice: not 0 });
        }
    }

    // The kiln itself says so as well, when somebody presses.
    protected override Action On(Network.EErrCode code) => Leave(1);
}
