namespace VIDA;

/// <summary>What an event pays with, and how much of it the player holds.</summary>
public partial class EventCoinData
{
    public string iname;
    public ItemData? have;
    public ItemParam param;
}
