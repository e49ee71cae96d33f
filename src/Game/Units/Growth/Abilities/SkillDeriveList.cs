namespace VIDA;

/// <summary>A skill, and those that have taken its place. The skill itself shows only while it still counts, or when the player wants to know what was there before.</summary>
public class SkillDeriveList : Component
{
    public GrowthRow m_BaseSkillRoot;

    /// <summary>Fades the skill itself where others have taken its place.</summary>
    public GameObject? m_DisableBaseObject;

    /// <summary>A row of its own, with the lines that tie it to the skill above.</summary>
    public DeriveListItem m_DeriveSkillTemplate;

    private List<DeriveListItem> m_DeriveSkills = [];

    public bool HasDerive => m_DeriveSkills.Count > 0;

    public void Setup(SkillParam skill, IEnumerable<SkillDeriveParam> derivations, bool showsBase, int rank = 1)
    {
        m_BaseSkillRoot.Show(skill, rank);
        m_DeriveSkills = m_DeriveSkillTemplate.Repeat(derivations, (item, derivation) => item.InChildren<GrowthRow>()!.Show(derivation.m_DeriveParam!, rank));
        SwitchBaseSkillEnable(showsBase);
    }

    public void SwitchBaseSkillEnable(bool showsBase)
    {
        m_BaseSkillRoot.GameObject.SetActive(showsBase || !HasDerive);
        GameUtility.SetGameObjectActive(m_DisableBaseObject, HasDerive);
        DeriveListItem.Join(m_DeriveSkills, showsBase);
    }
}
