namespace VIDA.Tests;

/// <summary>Writes down on which pins it was activated, and can do something then.</summary>
[Pin(1, "One", PinTypes.Input, 1)]
[Pin(2, "Two", PinTypes.Output, 1)]
[Pin(3, "Three", PinTypes.Input, 0)]
public class Recorder : FlowNode
{
    public static readonly List<string> Seen = [];

    [NonSerialized] public Action<int>? Act;

    public override void OnActivate(int pinID)
    {
        Seen.Add($"{GameObject.Name}:{pinID}");
        Act?.Invoke(pinID);
    }

    public static Recorder New(string name, Action<int>? act = null)
    {
        var made = new GameObject(name).Add<Recorder>();
        made.Act = act;
        return made;
    }
}

public static class Graphs
{
    /// <summary>A node whose outputs each lead to a recorder named after the pin.</summary>
    public static T Node<T>(params int[] outputs) where T : FlowNode
    {
        var node = new GameObject("node").Add<T>();
        foreach (int output in outputs) node.To(output, Recorder.New(output.ToString()), 1);
        return node;
    }

    /// <summary>Links an output to an input of another node, as authors do.</summary>
    public static T To<T>(this T node, int output, FlowNode dest, int input) where T : FlowNode
    {
        node.OutputLinks = [.. node.OutputLinks, new FlowNode.Link { Dest = dest, SrcPinID = output, DestPinID = input }];
        return node;
    }
}
