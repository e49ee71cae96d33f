namespace VIDA;

public static class FlowNodeExtensions
{
    public static string GetPinNameForPinID(this FlowNode node, int pinID) =>
        Array.Find(node.Pins, p => p.PinID == pinID)?.Name ?? "";

    public static bool IsPinMineAndPartOfMyOutputLinks(this FlowNode node, int pinID) =>
        node.GetOutputLinkThatIsPartOfID(out _, pinID);

    /// <summary>The first link that leaves a pin of this node.</summary>
    public static bool GetOutputLinkThatIsPartOfID(this FlowNode node, out FlowNode.Link link, int pinID)
    {
        int index = node.FindPin(pinID) < 0 ? -1 : Array.FindIndex(node.OutputLinks, l => l.SrcPinID == pinID);
        link = index < 0 ? default : node.OutputLinks[index];
        return index >= 0;
    }

    /// <summary>The node's text without what every node's text has in common.</summary>
    public static string ShortName(this FlowNode? node)
    {
        if (!node.Exists()) return "";
        string text = node.ToString().ToLowerInvariant().Replace("flownode_", "", StringComparison.Ordinal);
        string name = node.GameObject.Name.ToLowerInvariant();
        return name.Length == 0 ? text : text.Replace(name, "", StringComparison.Ordinal);
    }
}
