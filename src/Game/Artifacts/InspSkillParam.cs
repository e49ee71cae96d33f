/*
 * Holds a skill's conditions, counter range and place in a tree of skills that grow out of each
 * other. The static Deserialize reads the triggers first, then all skills, and only then links
 * parents with children. Ability and skill records are looked up by id when first asked for, so
 * reading needs no other master data.
 */
namespace VIDA;

/// <summary>A skill that an artifact can inspire in battle.</summary>
public partial class InspSkillParam
{
    internal string iname;
    private string ability;
    private List<InspSkillTriggerParam>? triggers;
    private int gen_id;
    private int ctr_min;
    private int ctr_max;
    private List<InspSkillParam>? derivation;
    private bool enable_passive;
    private InspSkillParam? parent;
    private AbilityParam? mAbilityParam;
    private SkillParam? mSkillParam;

    public string Iname => iname;
    public string AbilityID => ability;
    public List<InspSkillTriggerParam>? Triggers => triggers; // one of them must hold; none: always
    public int GenId => gen_id; // the table of its level costs
    public int CtrMin => ctr_min;
    public int CtrMax => ctr_max;
    public List<InspSkillParam>? Derivation => derivation; // what it can turn into
    public bool EnablePassive => enable_passive;
    public InspSkillParam? Parent => parent;
    public bool IsBase => parent == null;

    /// <summary>
    /// The record is kept once found; while the lookup gives null, each read tries again.
    /// </summary>
    public AbilityParam? Ability => mAbilityParam ??= GameManager.Instance.MasterParam.GetAbilityParam(ability);
    /// <summary>
    /// Only the first skill of the ability counts; without an ability or skills the id is empty and
    /// Skill stays null.
    /// </summary>
    public string SkillID => Ability?.skills is { Length: > 0 } skills ? skills[0].iname : "";
    public SkillParam? Skill => mSkillParam ??= SkillID is { Length: > 0 } id ? GameManager.Instance.MasterParam.FindSkillParam(id) : null;
    public int LvCap => Ability?.GetRankCap() ?? 0;

    public bool Deserialize(JSON_InspSkillParam? json, Dictionary<string, InspSkillTriggerParam>? trigger_dict)
    {
        if (json == null) return false;
        iname = json.iname;
        ability = json.ability;
        gen_id = json.gen_id;
        // Names that the dictionary lacks are filtered out first, since the indexer would throw on
        // them.
        if (json.triggers is { Length: > 0 } && trigger_dict is { Count: > 0 })
            triggers = [.. json.triggers.Where(trigger_dict.ContainsKey).Select(name => trigger_dict[name])];
        ctr_min = json.ctr_min;
        ctr_max = json.ctr_max;
        enable_passive = json.enable_passive == 1;
        return true;
    }

    public static bool Deserialize(
        JSON_InspSkillParam[]? skills, JSON_InspSkillTriggerParam[]? triggers, out Dictionary<string, InspSkillParam>? ref_params)
    {
        ref_params = null;
        InspSkillTriggerParam.Deserialize(triggers, out var trigger_dict);
        if (skills is not { Length: > 0 }) return false;
        ref_params = new Dictionary<string, InspSkillParam>(skills.Length);
        foreach (var json in skills)
        {
            var param = new InspSkillParam();
            // Of rows with the same iname the first one stays.
            if (param.Deserialize(json, trigger_dict)) ref_params.TryAdd(param.iname, param);
        }
        // A second pass, because a row may name a child that comes later in the array.
        foreach (var json in skills) LinkChildren(json, ref_params);
        return true;
    }

    private static void LinkChildren(JSON_InspSkillParam json, Dictionary<string, InspSkillParam> all)
    {
        if (json.derivation == null) return;
        var parent = all[json.iname];
        parent.derivation = [];
        foreach (var entry in json.derivation)
        {
            // Children without a name or a record are passed over, so the list can be shorter than
            // the row's.
            if (string.IsNullOrEmpty(entry.iname) || !all.TryGetValue(entry.iname, out var child)) continue;
            parent.derivation.Add(child);
            // If several rows name the same child, the last one becomes its parent.
            // GetInspSkillGen counts these links: with A to B to C, C is of generation 2.
            child.parent = parent;
        }
    }
}
