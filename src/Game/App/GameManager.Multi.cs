namespace VIDA;

public partial class GameManager
{
    /// <summary>The battle is one of several players.</summary>
    [NonSerialized] public bool IsMultiPlay;
}
