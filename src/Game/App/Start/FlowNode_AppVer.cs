/*
 * Compares the program's version with a list that also makes the output pins, one for each entry
 * in list order.
 */
namespace VIDA;

/// <summary>Goes another way for each listed version of the program.</summary>
[NodeType("System/AppVer", DefaultNodeColor)]
[Pin(0, "In", PinTypes.Input, 0)]
[Pin(DefaultPin, "Default", PinTypes.Output, 1)]
public class FlowNode_AppVer : FlowNode
{
    private const int DefaultPin = 1, FirstPin = 2;

    public string[] Versions = [];

    public override Pin[] GetDynamicPins() =>
        [.. Versions.Select(static (version, i) => new Pin(FirstPin + i, version, PinTypes.Output, FirstPin + i))];

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        // Only an exact match counts, and the first of duplicates wins: index 1 leaves by pin 3.
        int found = Array.IndexOf(Versions, Application.Version);
        ActivateOutputLinks(found < 0 ? DefaultPin : FirstPin + found);
    }
}
