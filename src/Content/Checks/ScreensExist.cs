/*
 * Checks that the screen paths held by flow nodes load, and that each screen has the entries and
 * exits its node names in SubPins. Run loads the screens and leaves the pins to CheckPins; a
 * second pass over the flow nodes reports entries and exits that stand too deep.
 */
namespace Content.Checks;

/// <summary>Nodes that open screens by path find them, and the pins for their entries and exits fit.</summary>
internal sealed class ScreensExist : IContentCheck
{
    public void Run(BakedContent content, Report report)
    {
        foreach (var (file, node) in content.All<FlowNode_ScreenBase>())
        {
            // A select node has further paths besides its ResourcePath, and all are checked alike;
            // empty ones are skipped.
            string[] others = node is FlowNode_GUISelect select ? select.AddResourcePath : [];
            foreach (string path in others.Append(node.ResourcePath).Where(static path => path != ""))
            {
                if (Resources.Load<GameObject>(path) is { } screen) CheckPins(file, node, path, screen, report);
                else report.Error(file, node, $"opens {path}, which does not exist");
            }
        }
        foreach (var (file, node) in content.All<FlowNode>())
        {
            // A host looks for entries and exits on the top object alone.
            if (node is FlowNode_Input or FlowNode_Output && node.Transform.Parent is not null) report.Error(file, node, "stands below the top object");
        }
    }

    private static void CheckPins(string file, FlowNode_ScreenBase node, string path, GameObject screen, Report report)
    {
        foreach (var pin in node.SubPins)
        {
            // Only name and direction are compared; a pin of any type but Input is sought among
            // the exits.
            bool there = pin.PinType == PinTypes.Input
                ? screen.GetAll<FlowNode_Input>().Any(n => n.PinName == pin.PinName)
                : screen.GetAll<FlowNode_Output>().Any(n => n.PinName == pin.PinName);
            if (!there) report.Error(file, node, $"expects {path} to have the {pin.PinType.ToString().ToLowerInvariant()} {pin.PinName}");
        }
    }
}
