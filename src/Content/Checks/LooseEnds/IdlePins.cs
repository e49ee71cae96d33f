namespace Content.Checks.LooseEnds;

/// <summary>
/// Outputs that no graph follows and inputs that none fires, of nodes and screens that are in use; and nodes of a graph that nothing
/// leads to.
/// </summary>
internal static class IdlePins
{
    // From here on lie the failures that all requests treat alike.
    private const int CommonPins = 10000;

    public static IEnumerable<LooseEnd> Find(GameParts parts)
    {
        var nodes = parts.Components.Where(static c => c.Component is FlowNode).Select(static c => (c.File, Node: (FlowNode)c.Component)).ToArray();
        var left = new HashSet<(Type, int)>();
        var reached = new HashSet<(Type, int)>();
        var wanted = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var link in nodes.SelectMany(static n => n.Node.OutputLinks.Select(link => (From: n.Node, link.SrcPinID, link.Dest, link.DestPinID))))
        {
            left.Add((TypeOf(link.From), link.SrcPinID));
            if (link.Dest is null) continue;
            reached.Add((TypeOf(link.Dest), link.DestPinID));
            wanted.Add(link.Dest);
        }
        foreach (var call in parts.Calls)
        {
            if (call.Target is not { } target) continue;
            reached.Add((target is FlowNode node ? TypeOf(node) : target.GetType(), call.Whole));
            wanted.Add(target);
        }
        foreach (var type in nodes.Select(static n => TypeOf(n.Node)).Distinct())
        {
            foreach (var pin in Pin.DeclaredBy(type).Where(static pin => pin.PinID < CommonPins).DistinctBy(static pin => (pin.PinID, pin.PinType)))
            {
                string name = $"{parts.Code.Find(type)?.Short ?? type.Name} {pin.PinID} ({pin.Name})";
                // The baker sees to the answers of requests.
                if (pin.PinType == PinTypes.Output && !left.Contains((type, pin.PinID)) && !type.IsAssignableTo(typeof(FlowNode_Network)))
                    yield return new(parts.Code.Find(type), $"nothing follows output {name}");
                if (pin.PinType == PinTypes.Input && !reached.Contains((type, pin.PinID))) yield return new(parts.Code.Find(type), $"nothing fires input {name}");
            }
        }
        foreach (var held in parts.Components.SelectMany(static c => StoredValues.Of<FlowNode>(c.Component))) wanted.Add(held);
        var sought = parts.Program.SelectMany(static m => m.Mentions).Select(static mention => mention.Type).ToHashSet();
        foreach (var (file, node) in nodes)
        {
            if (node is FlowNode_GameObject || wanted.Contains(node) || node.Pins.All(static pin => pin.PinType == PinTypes.Output)) continue;
            var type = parts.Code.Find(node.GetType());
            // Code that looks for a kind of node starts it itself.
            if (type is null || !parts.Code.Line(type).Any(t => parts.Code.Derives(t, typeof(FlowNode).FullName!) && sought.Contains(t.Name)))
                yield return new(type, $"nothing leads to {type?.Short ?? node.GetType().Name} in {file} ({NameOf(node)})");
        }
    }

    // A screen's own component has its pins on a node that stands for it.
    private static Type TypeOf(FlowNode node) => node is FlowNode_GameObject { Target: { } screen } ? screen.GetType() : node.GetType();

    private static string NameOf(FlowNode node) => node switch
    {
        FlowNode_Output exit => exit.PinName,
        FlowNode_Input entry => entry.PinName,
        _ => node.GameObject.Name,
    };
}
