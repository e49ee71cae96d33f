namespace VIDA;

// Abilities and skills that take the place of others while certain artifacts are worn.
public partial class AbilityData
{
    private AbilityData? m_BaseAbility;
    private List<AbilityData>? m_DeriveAbility;
    private List<SkillData>? m_DeriveSkills;
    private AbilityDeriveParam? m_AbilityDeriveParam;

    public bool IsDerivedAbility => m_BaseAbility != null;
    public bool IsDeriveBaseAbility => m_DeriveAbility is { Count: > 0 };
    public AbilityData? DeriveBaseAbility => m_BaseAbility;
    public AbilityDeriveParam? DeriveParam => m_AbilityDeriveParam;
    public AbilityData? DerivedAbility => IsDeriveBaseAbility ? m_DeriveAbility![0] : null;

    /// <summary>Makes the derived ability; whoever wants it in force adds it with <see cref="AddDeriveAbility"/>.</summary>
    public AbilityData CreateDeriveAbility(AbilityDeriveParam deriveParam)
    {
        var derived = new AbilityData();
        derived.Setup(mOwner, mUniqueID, deriveParam.DeriveAbilityIname, mExp);
        derived.m_BaseAbility = this;
        derived.IsNoneCategory = IsNoneCategory;
        derived.m_AbilityDeriveParam = deriveParam;
        return derived;
    }

    public void AddDeriveAbility(AbilityData deriveAbility) => (m_DeriveAbility ??= []).Add(deriveAbility);

    public void AddDeriveSkill(SkillData skillData) => (m_DeriveSkills ??= []).Add(skillData);

    public void ResetDeriveAbility()
    {
        m_BaseAbility?.ResetDeriveAbility();
        m_DeriveAbility?.Clear();
        m_DeriveSkills?.Clear();
    }

    public string[] FindDeriveSkillIDs(string baseSkillIname) => [.. FindDeriveSkills(baseSkillIname).Select(s => s.SkillID!)];

    public SkillData[] FindDeriveSkills(string baseSkillIname) =>
        [.. (m_DeriveSkills ?? []).Where(s => s.m_BaseSkillIname == baseSkillIname)];

    /// <summary>Each skill, or all that derive from it in its place.</summary>
    public static List<SkillData>? MakeDerivedSkillList(List<SkillData>? originSkills, List<SkillData>? deriveSkills)
    {
        if (originSkills == null || deriveSkills is not { Count: > 0 }) return originSkills;
        var skills = new List<SkillData>(originSkills.Count + deriveSkills.Count);
        foreach (var origin in originSkills)
        {
            var count = skills.Count;
            skills.AddRange(deriveSkills.Where(s => s.m_BaseSkillIname == origin.SkillID));
            if (skills.Count == count) skills.Add(origin);
        }
        return skills;
    }
}
