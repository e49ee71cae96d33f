namespace VIDA;

/// <summary>The top of a place where skills show from nearby.</summary>
public class BattleSceneSettings : SceneRoot
{
    /// <summary>How far apart they stand, and how far the camera from them, as a multiple of the usual.</summary>
    public float Room = 1;
    public Transform? PlayerStart1;
    public Transform? PlayerStart2;
}
