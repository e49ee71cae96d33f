namespace VIDA;

public partial class MasterParam
{
    /// <summary>The store of the running game; none before it loaded, or without a game.</summary>
    internal static MasterParam? Current => GameManager.GetInstanceIfInitialized()?.MasterParam;
}
