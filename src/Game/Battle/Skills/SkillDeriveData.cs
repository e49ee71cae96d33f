namespace VIDA;

/// <summary>A derivation of a skill, and whether it is in force.</summary>
public partial class SkillDeriveData(SkillDeriveParam param)
{
    private readonly SkillDeriveParam m_Param = param;

    public SkillDeriveParam Param => m_Param;

    /// <summary>Comes from a record beside the main one.</summary>
    public bool IsAdd { get; set; }

    /// <summary>An earlier record derives the same skill.</summary>
    public bool IsDisable { get; set; }
}
