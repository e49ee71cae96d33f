namespace VIDA;

/// <summary>Fills the tables of runes. Costs come first and items must be loaded, since rules refer to them.</summary>
public static partial class RuneMasterParam
{
    public static bool Deserialize(ref List<RuneCost>? ref_params, JSON_RuneCost[]? json) =>
        Replace(ref ref_params, json, (param, source) => param.Deserialize(source));

    public static bool Deserialize(ref List<RuneMaterial>? ref_params, JSON_RuneMaterial[]? json, MasterParam? master_param) =>
        Replace(ref ref_params, json, (param, source) => param.Deserialize(source, master_param));

    public static bool Deserialize(string language, ref List<RuneSetEff>? ref_params, JSON_RuneSetEff[]? json) =>
        Replace(ref ref_params, json, (param, source) => param.Deserialize(language, source));

    public static bool Deserialize(ref List<RuneSetEff>? ref_params, JSON_RuneSetEff[]? json) =>
        Replace(ref ref_params, json, (param, source) => param.Deserialize(source));

    public static bool Deserialize(ref List<RuneLotteryBaseState>? ref_params, JSON_RuneLotteryBaseState[]? json) =>
        Replace(ref ref_params, json, (param, source) => param.Deserialize(source));

    public static bool Deserialize(ref List<RuneLotteryEvoState>? ref_params, JSON_RuneLotteryEvoState[]? json) =>
        Replace(ref ref_params, json, (param, source) => param.Deserialize(source));

    /// <summary>By name, the first kind counts.</summary>
    public static bool Deserialize(
        ref List<RuneParam>? ref_params, ref Dictionary<string, RuneParam>? ref_dict, JSON_RuneParam[]? json)
    {
        if (!Replace(ref ref_params, json, (param, source) => param.Deserialize(source))) return false;
        ref_dict = [];
        foreach (var param in ref_params!) ref_dict.TryAdd(param.iname, param);
        return true;
    }

    public static bool Deserialize(ref List<RuneLotteryEvoStatePack>? ref_params, JSON_RuneLotteryEvoStatePack[]? json) =>
        Replace(ref ref_params, json, (param, source) => param.Deserialize(source));

    private static bool Replace<T, TJson>(ref List<T>? list, TJson[]? json, Action<T, TJson> read) where T : new()
    {
        RecordTable.Replace(ref list, json, (param, source) =>
        {
            read(param, source);
            return true;
        });
        return json != null;
    }
}
