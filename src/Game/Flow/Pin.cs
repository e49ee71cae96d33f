namespace VIDA;

/// <summary>Declares a pin of a flow node, or of a screen component that takes part in graphs.</summary>
[Serializable]
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public class Pin : Attribute
{
    private static readonly Dictionary<Type, Pin[]> Known = [];

    public int PinID;
    public string Name = "";
    public Color Color = Color.Black;
    public PinTypes PinType;

    /// <summary>Order on show, lower first.</summary>
    public int Priority;

    public Pin()
    {
    }

    public Pin(int id, string name, PinTypes type, int priority = 0) => (PinID, Name, PinType, Priority) = (id, name, type, priority);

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
