namespace VIDA;

/// <summary>A special attack or defence value against units that bear a tag.</summary>
[Serializable]
public partial class TokkouValue
{
    public string tag = "";
    public short value;

    public TokkouValue Clone() => new() { tag = tag, value = value };
}
