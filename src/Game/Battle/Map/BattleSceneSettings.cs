namespace VIDA;

/// <summary>The top of a place where skills show from nearby.</summary>
public class BattleSceneSettings : SceneRoot
{
    public Transform? PlayerStart1;
    public Transform? PlayerStart2;
}
