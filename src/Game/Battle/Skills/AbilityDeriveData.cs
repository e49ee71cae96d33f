namespace VIDA;

/// <summary>A derivation of an ability, and whether it is in force.</summary>
public partial class AbilityDeriveData(AbilityDeriveParam param)
{
    private readonly AbilityDeriveParam m_Param = param;

    public AbilityDeriveParam Param => m_Param;

    /// <summary>Comes from a record beside the main one.</summary>
    public bool IsAdd { get; set; }

    /// <summary>An earlier record derives the same ability.</summary>
    public bool IsDisable { get; set; }
}
