namespace VIDA;

/// <summary>Counts the actions that are left in a battle.</summary>
public partial class ArenaActionCount : Component
{
    public uint ActionCount { get; set; }

    public void PlayEffect() => throw new NotImplementedException();
}
