/*
 * Turns a master record of triggers and parallel name arrays into pairs of base and derived
 * objects. Deserialize copies the names and resolves them at once if it is given a MasterParam;
 * otherwise both pair lists stay empty until FindSkillAbilityDeriveParams is called. The remaining
 * methods match the triggers against search keys or find the artifact behind one of them.
 */
namespace VIDA;

/// <summary>Replaces skills and abilities of a unit while it wears certain artifacts.</summary>
public partial class SkillAbilityDeriveParam(int index)
{
    public string iname;
    public SkillAbilityDeriveTriggerParam[] deriveTriggers = [];
    public string[]? base_abils;
    public string[]? derive_abils;
    public string[]? base_skills;
    public string[]? derive_skills;
    /// <summary>
    /// SkillAbilityDeriveData hands this out as its MasterIndex. The parameterless constructor sets
    /// it to 0.
    /// </summary>
    public int m_OriginIndex = index;

    internal SkillAbilityDeriveParam() : this(0)
    {
    }
    private List<SkillDeriveParam> m_SkillDeriveParams = [];
    private List<AbilityDeriveParam> m_AbilityDeriveParams = [];

    public List<SkillDeriveParam> SkillDeriveParams => m_SkillDeriveParams;
    public List<AbilityDeriveParam> AbilityDeriveParams => m_AbilityDeriveParams;

    public void Deserialize(JSON_SkillAbilityDeriveParam json, MasterParam? masterParam = null)
    {
        iname = json.iname;
        var types = new[] { json.trig_type_1, json.trig_type_2, json.trig_type_3 }.Where(t => t != 0);
        var names = new[] { json.trig_iname_1, json.trig_iname_2, json.trig_iname_3 }.Where(n => !string.IsNullOrEmpty(n));
        // Empty types and empty names are dropped separately before pairing, which relies on a
        // slot being filled or empty in both. With slots A, empty, C the triggers become A and C,
        // so C is found at index 1, not 2.
        deriveTriggers = [.. types.Zip(names, (t, n) => new SkillAbilityDeriveTriggerParam((ESkillAbilityDeriveConds)t, n))];
        base_abils = json.base_abils?.ToArray();
        derive_abils = json.derive_abils?.ToArray();
        base_skills = json.base_skills?.ToArray();
        derive_skills = json.derive_skills?.ToArray();
        if (masterParam != null) FindSkillAbilityDeriveParams(masterParam);
    }

    /// <summary>
    /// Replaces both lists instead of adding to them, so it can run again with another MasterParam.
    /// </summary>
    public void FindSkillAbilityDeriveParams(MasterParam masterParam)
    {
        m_SkillDeriveParams = GetSkillDeriveParams(masterParam);
        m_AbilityDeriveParams = GetAbilityDeriveParams(masterParam);
    }

    public List<SkillDeriveParam> GetSkillDeriveParams(MasterParam masterParam) =>
        Pair<SkillDeriveParam, SkillParam>(base_skills, derive_skills, masterParam.GetSkillParam);

    public List<AbilityDeriveParam> GetAbilityDeriveParams(MasterParam masterParam) =>
        Pair<AbilityDeriveParam, AbilityParam>(base_abils, derive_abils, masterParam.GetAbilityParam);

    /// <summary>
    /// An empty name matches nothing, even if a trigger has an empty name too.
    /// </summary>
    public bool CheckContainsTriggerIname(ESkillAbilityDeriveConds triggerType, string? triggerIname) =>
        !string.IsNullOrEmpty(triggerIname)
        && deriveTriggers.Any(t => t.m_TriggerType == triggerType && t.m_TriggerIname == triggerIname);

    /// <summary>Whether these are all the triggers, in any order.</summary>
    public bool CheckContainsTriggerInames(SkillAbilityDeriveTriggerParam[]? searchKeys)
    {
        if (searchKeys == null || searchKeys.Length != deriveTriggers.Length) return false;
        // Each trigger strikes one copy of its name from this list, and what is left was not
        // matched. Types are compared place by place, names wherever they stand. For triggers A, B
        // of one type, the keys B, A leave nothing and match; the keys A, A leave one A and do
        // not.
        var left = searchKeys.Select(k => k.m_TriggerIname).ToList();
        for (var i = 0; i < deriveTriggers.Length; i++)
        {
            var trigger = deriveTriggers[i];
            if (trigger.m_TriggerType == searchKeys[i].m_TriggerType && !string.IsNullOrEmpty(trigger.m_TriggerIname))
                left.Remove(trigger.m_TriggerIname);
        }
        return left.Count == 0;
    }

    /// <summary>
    /// The cast to uint turns a negative index into a huge one, so a single comparison covers both
    /// ends. A trigger that is no artifact gives an empty string as well.
    /// </summary>
    public string GetTriggerArtifactIname(int index) =>
        (uint)index < (uint)deriveTriggers.Length && deriveTriggers[index].m_TriggerType == ESkillAbilityDeriveConds.EquipArtifact
            ? deriveTriggers[index].m_TriggerIname
            : "";

    /// <summary>
    /// Null when the trigger names no artifact or no MasterParam is current.
    /// </summary>
    public ArtifactParam? GetTriggerArtifactParam(int index) =>
        GetTriggerArtifactIname(index) is { Length: > 0 } name ? MasterParam.Current?.GetArtifactParam(name) : null;

    private List<TPair> Pair<TPair, T>(string[]? bases, string[]? derives, Func<string, T?> find)
        where TPair : BaseDeriveParam<T>, new()
        where T : class
    {
        // Blank names are dropped only after zipping, so the others keep their partners: bases a,
        // blank, c with x, y, z give a-x and c-z. Zip ends with the shorter array. A null from
        // find is stored in the pair and does not remove it.
        if (bases == null || derives == null) return [];
        return
        [
            .. bases.Zip(derives).Where(p => !string.IsNullOrEmpty(p.First) && !string.IsNullOrEmpty(p.Second)).Select(p => new TPair
            {
                m_SkillAbilityDeriveParam = this, m_BaseParam = find(p.First), m_DeriveParam = find(p.Second),
            }),
        ];
    }
}
