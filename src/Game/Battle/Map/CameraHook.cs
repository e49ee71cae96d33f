namespace VIDA;

/// <summary>Holds what all cameras of a battle share.</summary>
public partial class CameraHook : Component
{
    /// <summary>Tints the whole scene.</summary>
    public static Color ColorMod = Color.White;
}
