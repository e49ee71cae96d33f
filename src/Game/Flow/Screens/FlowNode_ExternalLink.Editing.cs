namespace VIDA;

public partial class FlowNode_ExternalLink
{
    private const int LargestPinID = 65534;

    public static int FindIndexOfEmbeddedPin(PinData[] pins, string name) => Array.FindIndex(pins, p => p.PinName == name);

    /// <summary>Drops pins whose entry or exit the template no longer has, and adds those for new ones.</summary>
    public void RefreshPins(GameObject? template)
    {
        if (!template) return;
        var nodes = template!.GetAll<FlowNode>();
        mPins = UpdateMissingPinData(mPins, nodes);
        foreach (var node in nodes)
        {
            if (EndOf(node) is not ({ } name, var type) || FindIndexOfEmbeddedPin(mPins, name) >= 0) continue;
            mPins = [.. mPins, new PinData { PinID = GenerateUniquePinID(Pins), PinName = name, PinType = type }];
        }
    }

    public static PinData[] UpdateMissingPinData(PinData[] pins, FlowNode[] nodes) =>
        Array.FindAll(pins, p => Array.Exists(nodes, n => EndOf(n).Name == p.PinName));

    public static int GenerateUniquePinID(Pin[] pins)
    {
        int id;
        do id = Random.Shared.Next(1, LargestPinID + 1);
        while (Array.Exists(pins, p => p.PinID == id));
        return id;
    }

    /// <summary>The name and direction of an entry or exit; no name for other nodes.</summary>
    private static (string? Name, PinTypes Type) EndOf(FlowNode node) => node switch
    {
        FlowNode_Output exit => (exit.PinName, PinTypes.Output),
        FlowNode_Input entry => (entry.PinName, PinTypes.Input),
        _ => (null, default),
    };
}
