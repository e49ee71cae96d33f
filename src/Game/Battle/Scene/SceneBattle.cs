namespace VIDA;

/// <summary>The battle that is going on.</summary>
public partial class SceneBattle : Component
{
    /// <summary>Null outside battles.</summary>
    public static SceneBattle? Instance;
}
