namespace VIDA;

/// <summary>The rules of one rarity of runes: chances, costs and what taking them apart gives.</summary>
public partial class RuneMaterial
{
    public short rarity;
    public short[] enhance_probability; // percent, by enhancements done
    public RuneCost?[] enh_cost; // by enhancements done
    public RuneCost?[] evo_cost; // by evolutions done
    public int disassembly_zeny;
    public RuneDisassembly disassembly = new();
    public int[] magnification; // percent, from the first evolution on
    public RuneCost?[] reset_base_param_costs;
    public RuneCost?[] reset_evo_status_costs;
    public RuneCost?[] param_enh_evo_costs;

    public bool Deserialize(JSON_RuneMaterial json, MasterParam? master_param)
    {
        master_param ??= MasterParam.Current;
        if (master_param == null)
        {
            DebugUtility.LogError("GameManager.Instance.MasterParam を読み込んだ後に RuneMaterial をデシリアライズしてください");
            return false;
        }
        rarity = (short)json.rarity;
        if (json.enhance_probability == null) DebugUtility.LogError("Failed read json.enhance_probability.");
        else enhance_probability = [.. json.enhance_probability.Select(p => (short)p)];
        enh_cost = CostsOf(json.enh_cost, "Failed read json.enh_cost.") ?? enh_cost;
        evo_cost = CostsOf(json.evo_cost, "Failed read json.evo_cost.") ?? evo_cost;
        reset_base_param_costs = CostsOf(json.reset_base_param_costs, "Failed read json.reset_base_param_costs.") ?? reset_base_param_costs;
        reset_evo_status_costs = CostsOf(json.reset_evo_status_costs, "Failed read json.reset_evo_status_costs.") ?? reset_evo_status_costs;
        param_enh_evo_costs = CostsOf(json.param_enh_evo_costs, null) ?? param_enh_evo_costs;
        disassembly_zeny = json.disassembly_zeny;
        disassembly.Deserialize(json, master_param);
        magnification = json.magnification;
        return true;

        RuneCost?[]? CostsOf(string[]? inames, string? complaint)
        {
            if (inames == null && complaint != null) DebugUtility.LogError(complaint);
            return inames?.Select(iname =>
            {
                var cost = master_param.GetRuneCost(iname);
                if (cost == null) DebugUtility.LogError(iname + "がRuneCostシートに存在しません");
                return cost;
            }).ToArray();
        }
    }
}
