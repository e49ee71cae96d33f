namespace VIDA;

public partial class AbilityDeriveParam : BaseDeriveParam<AbilityParam>
{
    public string? BaseAbilityIname => m_BaseParam?.iname;
    public string? BaseAbilityName => m_BaseParam?.name;
    public string? DeriveAbilityIname => m_DeriveParam?.iname;
    public string? DeriveAbilityName => m_DeriveParam?.name;
}
