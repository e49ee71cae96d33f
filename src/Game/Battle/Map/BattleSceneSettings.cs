namespace VIDA;

/// <summary>The top of a place where skills show from nearby.</summary>
public class BattleSceneSettings : SceneRoot
{
    /// <summary>So many times further than usual the camera is away.</summary>
    public float Room = 1;
    public Transform? PlayerStart1;
    public Transform? PlayerStart2;
}
