namespace VIDA;

/// <summary>
/// Marks a record that travels as MessagePack; its formatter is generated. The public properties and then the public fields
/// of the marked declaration are the keys, followed by those of the base class. Other parts of the class are free to add members.
/// </summary>
/// <param name="keys">
/// Names the members instead, in their order. "name{}" travels as an empty map whatever it holds, and of "name[{}]" each
/// element does.
/// </param>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
internal sealed class WireAttribute(params string[] keys) : Attribute
{
    public string[] Keys { get; } = keys;

    /// <summary>Nothing of it travels but that it is there.</summary>
    public bool Empty { get; set; }

    /// <summary>The values travel by position, without names.</summary>
    public bool ByPosition { get; set; }
}
