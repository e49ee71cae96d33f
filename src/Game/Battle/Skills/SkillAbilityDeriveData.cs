/*
 * Merges one main derivation record with additional ones and settles which replacement counts for
 * each base skill or ability. Setup has to run before anything else: it fills both lists and then
 * disables each pair whose base also occurs with a smaller master index. The GetAvailable methods
 * only filter by that mark. MasterIndex and the trigger checks look at the main record alone, not
 * at the additional ones.
 */
namespace VIDA;

/// <summary>
/// Derivation records that apply together. Where several of them derive the same skill or ability, the one that stands first in
/// the master data is in force.
/// </summary>
public partial class SkillAbilityDeriveData
{
    public SkillAbilityDeriveParam m_SkillAbilityDeriveParam;
    public readonly List<SkillDeriveData> m_SkillDeriveData = [];
    public readonly List<AbilityDeriveData> m_AbilityDeriveData = [];
    public readonly HashSet<SkillAbilityDeriveParam> m_AdditionalSkillAbilityDeriveParam = [];

    public int MasterIndex => m_SkillAbilityDeriveParam.m_OriginIndex;

    /// <summary>
    /// Appends to the lists without clearing them, so call it once per instance.
    /// </summary>
    public void Setup(SkillAbilityDeriveParam skillAbilityDeriveParam, List<SkillAbilityDeriveParam> additionalParams)
    {
        m_SkillAbilityDeriveParam = skillAbilityDeriveParam;
        // Skills and abilities share this table, so their names are taken to be distinct.
        var first = new Dictionary<string, int>(); // by what is derived from, the earliest record
        Add(skillAbilityDeriveParam, false);
        foreach (var param in additionalParams)
        {
            m_AdditionalSkillAbilityDeriveParam.Add(param);
            Add(param, true);
        }
        // Marking waits until all records are in, because a later one may have a smaller index.
        // With base X at index 5 and again at 2, first[X] is 2: the pair at 5 is disabled, the
        // pair at 2 stays.
        foreach (var data in m_AbilityDeriveData) data.IsDisable = IsLate(data.Param.BaseAbilityIname, data.Param.MasterIndex);
        foreach (var data in m_SkillDeriveData) data.IsDisable = IsLate(data.Param.BaseSkillIname, data.Param.MasterIndex);

        void Add(SkillAbilityDeriveParam param, bool isAdd)
        {
            foreach (var pair in param.SkillDeriveParams)
            {
                Note(pair.BaseSkillIname, pair.MasterIndex);
                m_SkillDeriveData.Add(new SkillDeriveData(pair) { IsAdd = isAdd });
            }
            foreach (var pair in param.AbilityDeriveParams)
            {
                Note(pair.BaseAbilityIname, pair.MasterIndex);
                m_AbilityDeriveData.Add(new AbilityDeriveData(pair) { IsAdd = isAdd });
            }
        }

        void Note(string? id, int index)
        {
            // At the first sight of an id the default is the index itself, so Min stores it
            // unchanged.
            if (id != null) first[id] = Math.Min(index, first.GetValueOrDefault(id, index));
        }

        // Strictly smaller: pairs with the same index stay in force together. A null id is never
        // late.
        bool IsLate(string? id, int index) => id != null && first[id] < index;
    }

    public List<SkillDeriveParam> GetAvailableSkillDeriveParams() =>
        [.. m_SkillDeriveData.Where(data => !data.IsDisable).Select(data => data.Param)];

    public List<AbilityDeriveParam> GetAvailableAbilityDeriveParams() =>
        [.. m_AbilityDeriveData.Where(data => !data.IsDisable).Select(data => data.Param)];

    public bool CheckContainsTriggerIname(ESkillAbilityDeriveConds triggerType, string triggerIname) =>
        m_SkillAbilityDeriveParam.CheckContainsTriggerIname(triggerType, triggerIname);

    public bool CheckContainsTriggerInames(SkillAbilityDeriveTriggerParam[] searchKeys) =>
        m_SkillAbilityDeriveParam.CheckContainsTriggerInames(searchKeys);
}
