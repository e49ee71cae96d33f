namespace VIDA;

/// <summary>The root window of the home screen.</summary>
public partial class HomeWindow : Component
{
    public static HomeWindow? mInstance;
    [NonSerialized] public bool mDesirdSceneSet;

    /// <summary>From an accepted wish to go to another part of the home until it is there or refused.</summary>
    public bool IsSceneChanging => mDesirdSceneSet;
}
