namespace VIDA;

/// <summary>A node's place in the palette of the graph view, and its colour there.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class NodeType : Attribute
{
    public NodeType(string name) => (Name, Color) = (name, Color.Cyan);

    public NodeType(string name, int rgb) => (Name, Color) = (name, Color.FromRgb((uint)rgb));

    public string Name { get; }
    public Color Color { get; }
}

[AttributeUsage(AttributeTargets.Class)]
public sealed class NodeUsage(string text) : Attribute
{
    public string Text { get; } = text;
}

/// <summary>Shows a field among the info lines of its node.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ShowInInfo(bool withType = false) : Attribute
{
    public bool ShowType { get; } = withType;
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class ShowInInspector : Attribute;

/// <summary>What may be dropped on a field in the graph view.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DropTarget(Type type, bool onlyChildren) : Attribute
{
    public Type AcceptType { get; } = type;
    public bool OnlyChildren { get; } = onlyChildren;
}

[AttributeUsage(AttributeTargets.All)]
public sealed class FlowDefinitionSearchKeyAttribute(Type type) : Attribute
{
    public Type ObjType { get; } = type;
}

/// <summary>What the node does reaches somebody only on servers of these kinds. No screen may offer it elsewhere.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ReachesOnly(Hosting works) : Attribute
{
    public Hosting Works { get; } = works;
}
