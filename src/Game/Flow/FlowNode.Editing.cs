/*
 * Gives tools the pins, links, colour and description of a node. Linking and unlinking replace the
 * OutputLinks array, the same one that ActivateOutputLinks follows when the graph runs.
 * Descriptions come in two kinds: GetInfoLines and GetInfoLinesInDetail return stored text, while
 * GetSimpleInfoLines and GetDetailedInfoLines read the fields anew by reflection.
 */
using System.Reflection;

namespace VIDA;

/// <summary>What tools that show or build graphs ask of a node.</summary>
public abstract partial class FlowNode
{
    /// <summary>All pins, declared and dynamic, by priority.</summary>
    public Pin[] Pins
    {
        // Collected and sorted at each read, so a loop should fetch it once. An index from FindPin
        // holds only while the dynamic pins stay the same.
        get
        {
            Pin[] pins = [.. Pin.DeclaredBy(GetType()), .. GetDynamicPins()];
            MySort.Sort(pins, static (a, b) => a.Priority.CompareTo(b.Priority));
            return pins;
        }
    }

    /// <summary>Place in <see cref="Pins"/> of the first pin with a number, or -1.</summary>
    public int FindPin(int pinID) => Array.FindIndex(Pins, p => p.PinID == pinID);

    /// <summary>Links two pins. The side of the output keeps the link, whichever was named first.</summary>
    public void LinkPin(Pin srcPin, FlowNode dest, Pin destPin)
    {
        // Two inputs or two outputs cannot be linked; the call then does nothing.
        if (srcPin.PinType == destPin.PinType) return;
        // Linking input 10 of B to output 1 of A, called on B, stores on A a link from 1 to pin 10
        // of B.
        if (srcPin.PinType == PinTypes.Output) AddLink(srcPin.PinID, dest, destPin.PinID);
        else dest.AddLink(destPin.PinID, this, srcPin.PinID);
    }

    public void RemoveOutputLink(int index)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(index);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, OutputLinks.Length);
        // Removing index 1 from a, b, c leaves a, c. The order of firing stays, but later indexes
        // move down by one.
        OutputLinks = [.. OutputLinks[..index], .. OutputLinks[(index + 1)..]];
    }

    /// <summary>Whether an object is this node's own or lies below it.</summary>
    public bool IsParentOf(GameObject? o) => o.Exists() && o.Transform.IsChildOf(Transform);

    public virtual string GetCaption()
    {
        const string prefix = "FlowNode_";
        string name = GetType().Name;
        // FlowNode_Delay is shown as Delay; a name without the prefix stays whole.
        return name.StartsWith(prefix, StringComparison.Ordinal) ? name[prefix.Length..] : name;
    }

    public Color GetNodeColor()
    {
        // Looks at one class at a time, from the node's own upwards, so the nearest NodeType
        // decides and a class without one takes the colour of its base.
        for (var type = GetType(); type is not null; type = type.BaseType)
            if (type.GetCustomAttributes<NodeType>(inherit: false).FirstOrDefault() is { } found) return found.Color;
        return Color.Grey;
    }

    public virtual string[] GetInfoLines() => mLastKnownSimpleLines;

    public string[] GetInfoLinesInDetail() => mLastKnownDetailedLines;

    /// <summary>Lines for the fields marked <see cref="ShowInInfo"/>.</summary>
    public string[] GetSimpleInfoLines()
    {
        var lines = new List<string>();
        foreach (var field in GetType().GetFields())
        {
            // Only public fields are searched here, and those without the mark or with a null
            // value give no line.
            if (field.GetCustomAttributes<ShowInInfo>().FirstOrDefault() is not { } show || field.GetValue(this) is not { } value) continue;
            string text = TextOf(value);
            if (show.ShowType) text += $"({value.GetType().Name})";
            if (text != "null") lines.Add($"{field.Name} is [{text}]");
        }
        return [.. lines];
    }

    public string[] GetDetailedInfoLines() =>
        [.. GetFlowNodeEditableFieldsExcludingLinks(this).Select(f => $"{f.Name}: [{(f.GetValue(this) is { } value ? TextOf(value) : "")}]")];

    public static FieldInfo[] GetFlowNodeEditableFieldsExcludingLinks(object o)
    {
        // Links and Position are left out by name, so renaming a Position field would make it
        // appear.
        var open = o.GetType().GetFields()
            .Where(f => !f.IsDefined(typeof(NonSerializedAttribute)) && f.Name is not ("Position" or nameof(OutputLinks)));
        // Reflection does not return private fields of base classes, so the stored info lines of
        // FlowNode are not listed for the nodes derived from it.
        var hidden = o.GetType().GetFields(BindingFlags.Instance | BindingFlags.NonPublic)
            .Where(f => f.IsDefined(typeof(ShowInInfo)) || f.IsDefined(typeof(StoredAttribute)));
        return [.. open, .. hidden];
    }

    /// <summary>Asked while objects are dragged over the node in a graph view.</summary>
    public virtual bool OnDragUpdate(object[] objects) => false;

    public virtual bool OnDragPerform(object[] objects) => false;

    private void AddLink(int pin, FlowNode dest, int destPin)
    {
        // A repeated link would activate its destination twice. The node itself is compared here,
        // because Link.Equals looks only at its type and would take two nodes of one class for the
        // same.
        foreach (var link in OutputLinks)
            if (link.SrcPinID == pin && ReferenceEquals(link.Dest, dest) && link.DestPinID == destPin) return;
        // Added at the end, so it is followed last. A walk already under way reaches it too, as it
        // reads the array anew at each step.
        OutputLinks = [.. OutputLinks, new Link { Dest = dest, SrcPinID = pin, DestPinID = destPin }];
    }

    /// <summary>
    /// Objects that exist are shown by name, a component by that of its GameObject; the rest falls
    /// to ToString.
    /// </summary>
    private static string TextOf(object value) => value switch
    {
        GameObject o when o.Exists() => o.Name,
        Component c when c.Exists() => c.GameObject.Name,
        Asset a when a.Exists() => a.Name,
        _ => value.ToString() ?? "",
    };
}
