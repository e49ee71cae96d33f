/*
 * Exposes the identifiers and names of both skills in a derivation, with null for an unset side.
 */
namespace VIDA;

public partial class SkillDeriveParam : BaseDeriveParam<SkillParam>
{
    public string? BaseSkillIname => m_BaseParam?.iname;
    public string? BaseSkillName => m_BaseParam?.name;
    public string? DeriveSkillIname => m_DeriveParam?.iname;
    public string? DeriveSkillName => m_DeriveParam?.name;
}
