namespace VIDA;

/// <summary>The bodies that units have in their jobs, loaded when somebody first asks.</summary>
public static partial class CharacterDB
{
    /// <summary>Nothing is loaded yet.</summary>
    public static void UnloadAll()
    {
    }
}
