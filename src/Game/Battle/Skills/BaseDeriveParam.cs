namespace VIDA;

/// <summary>A master record and the one that takes its place under a derivation.</summary>
public abstract partial class BaseDeriveParam<T> where T : class
{
    public SkillAbilityDeriveParam m_SkillAbilityDeriveParam;
    public T? m_BaseParam;
    public T? m_DeriveParam;

    /// <summary>The position of the derivation in the master data; the lower one wins.</summary>
    public int MasterIndex => m_SkillAbilityDeriveParam.m_OriginIndex;
}
