namespace VIDA;

/// <summary>Declares a pin of a flow node, or of a screen component that takes part in graphs.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class Pin(int id, string name, PinTypes type, int priority = 0) : Attribute
{
    private static readonly Dictionary<Type, Pin[]> Known = [];

    public int PinID { get; } = id;
    public string Name { get; } = name;
    public Color Color { get; } = Color.Black;
    public PinTypes PinType { get; } = type;

    /// <summary>Order on show, lower first.</summary>
    public int Priority { get; } = priority;

    /// <summary>The pins that a class declares, own ones first, then those of its base classes.</summary>
    public static IReadOnlyList<Pin> DeclaredBy(Type type)
    {
        lock (Known)
        {
            if (!Known.TryGetValue(type, out var pins))
            {
                var found = new List<Pin>();
                for (var t = type; t is not null; t = t.BaseType) found.AddRange(t.GetCustomAttributes(typeof(Pin), inherit: false).Cast<Pin>());
                Known[type] = pins = [.. found];
            }
            return pins;
        }
    }
}
