namespace VIDA;

/// <summary>How the use of a skill is shown.</summary>
public partial class SkillSequence : DataAsset
{
    /// <summary>Nothing is loaded yet.</summary>
    public static void UnloadAll()
    {
    }
}
