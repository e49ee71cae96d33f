namespace VIDA;

/// <summary>A part of a screen that shows something of the player or of the tables.</summary>
public abstract class Widget : Component
{
    protected static GameManager Hub => GameManager.Instance;
    protected static PlayerData Player => Hub.Player;
    protected static MasterParam Master => Hub.MasterParam;
}
