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
            left.Add((HomeOf(TypeOf(link.From), link.SrcPinID), link.SrcPinID));
            if (link.Dest is null) continue;
            reached.Add((HomeOf(TypeOf(link.Dest), link.DestPinID), link.DestPinID));
            wanted.Add(link.Dest);
        }
        foreach (var call in parts.Calls)
        {
            if (call.Target is not { } target) continue;
            reached.Add((HomeOf(target is FlowNode node ? TypeOf(node) : target.GetType(), call.Whole), call.Whole));
            wanted.Add(target);
        }
        foreach (var type in nodes.Select(static n => TypeOf(n.Node)).Distinct())
        {
            foreach (var pin in Pin.DeclaredBy(type).Where(static pin => pin.PinID < CommonPins).DistinctBy(static pin => (pin.PinID, pin.PinType)))
            {
                var home = HomeOf(type, pin.PinID);
                string name = $"{parts.Code.Find(home)?.Short ?? home.Name} {pin.PinID} ({pin.Name})";
                // The baker sees to the answers of requests.
                if (pin.PinType == PinTypes.Output && !left.Contains((home, pin.PinID)) && !type.IsAssignableTo(typeof(FlowNode_Network)))
                    yield return new(parts.Code.Find(home), $"nothing follows output {name}");
                if (pin.PinType == PinTypes.Input && !reached.Contains((home, pin.PinID))) yield return new(parts.Code.Find(home), $"nothing fires input {name}");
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

    /// <summary>
    /// The kind that a pin belongs to. A window that is a variant of another needn't use all that it inherits, so one of them speaks for all;
    /// those that only share an abstract base each answer for themselves.
    /// </summary>
    private static Type HomeOf(Type type, int pin)
    {
        var home = type;
        for (var t = type.BaseType; t is not null && Pin.DeclaredBy(t).Any(declared => declared.PinID == pin); t = t.BaseType)
            if (!t.IsAbstract) home = t;
        return home;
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
