namespace Content.Tool;

/// <summary>
/// A pin of a node, by the name that it bears there, or the exit or entry of a window; where several share one, by its number. The
/// default is the one pin that the node has on that side.
/// </summary>
public readonly record struct PinRef
{
    private readonly int? number;
    private readonly string? name;

    private PinRef(int? number, string? name) => (this.number, this.name) = (number, name);

    public static implicit operator PinRef(int number) => new(number, null);

    public static implicit operator PinRef(string name) => new(null, name);

    internal int Of(FlowNode node, PinTypes type)
    {
        if (number is { } known) return known;
        string? wanted = name;
        // Whether a window's pin leads in or out is known only once all windows are built.
        if (node is FlowNode_ExternalLink host && Array.Find(host.SubPins, pin => pin.PinName == wanted) is { PinName: not null } own) return own.PinID;
        var pins = node.Pins.Where(pin => pin.PinType == type).ToArray();
        int[] found = [.. pins.Where(pin => wanted is null || pin.Name == wanted).Select(static pin => pin.PinID).Distinct()];
        if (found.Length == 1) return found[0];
        string all = string.Join(", ", pins.Select(static pin => $"{pin.PinID} {pin.Name}"));
        throw new ArgumentException($"{node.GetType().Name} has {found.Length} pins to choose from for {type} {wanted ?? "(say which)"}: {all}");
    }
}
