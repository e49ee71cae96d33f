/*
 * Serves runes and their lottery states, inspired skills with their costs, truth equipment and
 * small skill records. The getters for rune records, materials, costs and set effects take their
 * tables as loaded and throw if they aren't; most others give null. List tables are scanned and
 * the first match wins, often through First, while Ask serves the truth equipment tables. Misses
 * are not logged here.
 */
namespace VIDA;

// Runes, inspired skills, equipment of one's own, and the small records that skills name.
public partial class MasterParam
{
    public RuneParam? GetRuneParam(string iname) => mRuneParamDict!.GetValueOrDefault(iname);

    /// <summary>
    /// Walks all runes on each call. For many items, build the table below once and look them up in
    /// it.
    /// </summary>
    public RuneParam? GetRuneParamByItemId(string item_iname) => mRuneParamDict!.Values.FirstOrDefault(rune => rune.item_iname == item_iname);

    public Dictionary<string, RuneParam> CreateRuneParamTable_KeyItemIname()
    {
        var table = new Dictionary<string, RuneParam>();
        // TryAdd keeps the first rune of an item, the same one GetRuneParamByItemId finds; Add
        // would throw on the second.
        foreach (var rune in mRuneParamDict!.Values) table.TryAdd(rune.item_iname, rune);
        return table;
    }

    public RuneLotteryBaseState? GetRuneLotteryBaseState(string iname) => mRuneLotteryBaseState!.Find(state => state.iname == iname);

    public RuneLotteryEvoState? GetRuneLotteryEvoState(string iname) => mRuneLotteryEvoState!.Find(state => state.iname == iname);

    public RuneLotteryEvoStatePack? GetRuneLotteryEvoStatePack(string iname) => mRuneLotteryEvoStatePack!.Find(pack => pack.iname == iname);

    /// <summary>One for each of the pack, in order, with gaps where a name is unknown.</summary>
    public List<RuneLotteryEvoState?> GetRuneEvoStates(JSON_RuneLotteryStatePack[] pack) =>
        [.. pack.Select(entry => GetRuneLotteryEvoState(entry.base_state))];

    /// <summary>
    /// Rarity is compared with a field of the record, so the order of the rows doesn't matter.
    /// </summary>
    public RuneMaterial? GetRuneMaterial(int rarity) => mRuneMaterial!.Find(material => material.rarity == rarity);

    public RuneCost? GetRuneCost(string iname) => mRuneCost!.Find(cost => cost.iname == iname);

    public RuneSetEff? GetRuneSetEff(int seteff_type) => mRuneSetEff!.Find(effect => effect.seteff_type == seteff_type);

    /// <summary>
    /// The major key picks the sort and the minor key a condition within it. Sorts that share a
    /// name are searched one after another, and a sort without conditions is passed over.
    /// </summary>
    public SortRuneConditionParam? FindSortRuneConditionParam(SortUtility.SortPrefsData data) => (mSortRuneParams ?? [])
        .Where(sort => sort.iname == data.m_MajorKey).SelectMany(sort => sort.conditions ?? [])
        .FirstOrDefault(condition => condition.cnds_iname == data.m_MinorKey);

    public InspSkillParam? GetInspirationSkillParam(string? iname) => Find(mInspSkillDictionary, iname);

    public InspSkillCostParam? GetInspSkillResetCost(int gen) => mInspSkillResetCostDictionary?.GetValueOrDefault(gen);

    public InspSkillCostParam? GetInspSkillOpenCost(int count) => mInspSkillOpenCostDictionary?.GetValueOrDefault(count);

    /// <summary>
    /// The limit is the number of entries in the price table, so adding a price also raises it.
    /// Without the table it is 0.
    /// </summary>
    public int GetInspSkillMaxOpenCount() => mInspSkillOpenCostDictionary?.Count ?? 0;

    /// <summary>Gold for so many levels more; -1 without a price list. The last price holds for all later levels.</summary>
    public int GetInspLvUpCostTotal(int id, int current_lv, int up)
    {
        // A list that exists but holds no prices counts as no list, which also keeps the index
        // below from having nothing to point at.
        if (mInspSkillLvUpCostParam?.Find(param => param.id == id) is not { costs.Count: > 0 } list) return -1;
        int total = 0;
        // costs[0] is the price of leaving level 1. With prices 100, 200 and 300, going up 3 from
        // level 2 costs 200 + 300 + 300 = 800, as the index stops at the last entry.
        for (int i = 0; i < up; i++) total += list.costs[Math.Min(current_lv - 1 + i, list.costs.Count - 1)].gold;
        return total;
    }

    public TruthEquipmentParam? FindTruthEquipmentParam(string iname) => Ask(mTruthEquipmentDict, iname);

    public TruthEquipmentRecipeParam? FindTruthEquipmentRecipeParam(string iname) => Ask(mTruthEquipmentRecipeDict, iname);

    public TruthEquipmentStatusParam? FindTruthEquipmentStatusParam(string iname) => Ask(mTruthEquipmentStatusDict, iname);

    public TruthEquipmentAbilityParam? FindTruthEquipmentAbilityParam(string iname) => Ask(mTruthEquipmentAbilityDict, iname);

    public ProtectSkillParam? GetProtectSkillParam(string? iname) => First(mProtectSkillParams, iname, param => param.Iname);

    public SkillAdditionalParam? GetSkillAdditionalParam(string? iname) => First(mSkillAdditionalList, iname, param => param.Iname);

    public SkillAntiShieldParam? GetSkillAntiShieldParam(string? iname) => First(mSkillAntiShieldList, iname, param => param.Iname);

    public SkillRevivalParam? GetSkillRevivalParam(string? iname) => First(mSkillRevivalList, iname, param => param.Iname);

    public SkillAutoHpJudgeParam? GetSkillAutoHpParam(string? iname) => First(mSkillAutoHpJudgeList, iname, param => param.Iname);

    public SkillBuffEffectParam? GetSkillBuffEffect(string? iname) => mSkillBuffEffectParams?.Find(param => param.Iname == iname);

    /// <summary>Units that are the same person as this one.</summary>
    public UnitSameGroupParam? GetUnitSameGroup(string? unit_iname) =>
        string.IsNullOrEmpty(unit_iname) ? null : mUnitSameGroup?.Find(group => group.IsInGroup(unit_iname));

    /// <summary>
    /// Needs the unit table loaded. The list is new on each call, so callers may sort it.
    /// </summary>
    public List<UnitParam> GetAllPlayableUnitParams() => mUnitParam!.FindAll(unit => unit.IsPlayableUnit);

    /// <summary>
    /// Works like Search but without its log lines. The name function chooses the compared field,
    /// so it also serves keys other than an iname.
    /// </summary>
    private static T? First<T>(List<T>? table, string? key, Func<T, string> name) where T : class =>
        string.IsNullOrEmpty(key) ? null : table?.Find(record => name(record) == key);

    private static T? Ask<T>(ParamDictionary<string, T>? table, string key) where T : class =>
        table != null && table.TryGetValue(key, out var found) ? found : null;
}
