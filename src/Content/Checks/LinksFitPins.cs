namespace Content.Checks;

/// <summary>Links leave outputs and arrive at inputs that their nodes really have.</summary>
internal sealed class LinksFitPins : IContentCheck
{
    public void Run(BakedContent content, Report report)
    {
        foreach (var (file, node) in content.All<FlowNode>())
        {
            foreach (var link in node.OutputLinks)
            {
                if (!Has(node, link.SrcPinID, PinTypes.Output)) report.Error(file, node, $"has no output {link.SrcPinID}");
                if (!link.Dest.Exists()) report.Error(file, node, $"leads from output {link.SrcPinID} to nothing");
                else if (!Has(link.Dest, link.DestPinID, PinTypes.Input)) report.Error(file, link.Dest, $"has no input {link.DestPinID}");
            }
        }
    }

    private static bool Has(FlowNode node, int pin, PinTypes type) => node.Pins.Any(p => p.PinID == pin && p.PinType == type);
}
