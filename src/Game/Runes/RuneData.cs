namespace VIDA;

/// <summary>A rune that the player owns.</summary>
public partial class RuneData
{
    public long mUniqueID;
    public string iname;
    public int unit_id; // the unit that wears it
    public byte enforce; // enhancements done
    public byte evo; // evolutions done
    public RuneSlotIndex slot_index;
    public bool favorite;
    public RuneStateData state = new();

    public long UniqueID => mUniqueID;
    public byte EvoNum => evo;

    public bool IsFavorite
    {
        get => favorite;
        set => favorite = value;
    }

    public RuneParam? RuneParam => MasterParam.Current?.GetRuneParam(iname);
    public ItemParam? Item => RuneParam?.ItemParam;
    public int Rarity => Item?.rare ?? 0;

    /// <summary>The slot that runes of this kind fit, worn or not.</summary>
    public byte Slot => RuneParam?.slot_index ?? 0;

    public RuneMaterial? RuneMaterial => MasterParam.Current?.GetRuneMaterial(Rarity);
    public RuneMaterial? RuneMaterialList => RuneMaterial;
    public RuneCost? EnhanceCost => CostAt(RuneMaterial?.enh_cost, enforce);
    public RuneCost? EvoCost => CostAt(RuneMaterial?.evo_cost, evo);
    public int DisassemblyZeny => RuneMaterial?.disassembly_zeny ?? 0;
    public RuneCost?[]? ResetParamBaseCost => Filled(RuneMaterial?.reset_base_param_costs);
    public RuneCost?[]? ResetStatusEvoCost => Filled(RuneMaterial?.reset_evo_status_costs);
    public RuneCost?[]? ParamEnhEvoCost => Filled(RuneMaterial?.param_enh_evo_costs);
    public UnitData? UnitData => GameManager.Instance.Player.FindUnitDataByUniqueID(unit_id);

    /// <summary>Enhancements since the last evolution.</summary>
    public int EnhanceNum => (enforce - Fix.RuneEnhNextNum * evo) % (Fix.RuneEnhNextNum + 1);

    public bool IsEvoNext => EnhanceNum == Fix.RuneEnhNextNum;
    public bool IsCanEvo => evo < Fix.RuneMaxEvoNum;

    /// <summary>It has fought in the guild war, and rests for the day.</summary>
    public bool IsUsedInGvG => GvGManager.Instance is { IsGvGUsedNotSelect: true } war && war.GvGUsedList.IsRuneUsed(UniqueID);

    private static FixParam Fix => GameManager.Instance.MasterParam.FixParam;

    public bool Deserialize(Json_RuneData? json)
    {
        if (json == null)
        {
            DebugUtility.LogError("RuneData deserialize failed.");
            return false;
        }
        mUniqueID = json.iid;
        iname = json.iname;
        unit_id = json.unit_id;
        slot_index = RuneSlotIndex.CreateSlotToIndex(json.slot);
        enforce = (byte)json.enforce;
        evo = (byte)json.evo;
        favorite = json.favorite != 0;
        state.Deserialize(json.state);
        return true;
    }

    public Json_RuneData Serialize() => new()
    {
        iid = mUniqueID,
        iname = iname,
        unit_id = unit_id,
        slot = RuneSlotIndex.IndexToSlot(slot_index),
        enforce = enforce,
        evo = evo,
        favorite = favorite ? 1 : 0,
        state = state.Serialize(),
    };

    public UnitData? GetOwner(bool is_include_over_write = false)
    {
        if (!is_include_over_write && UnitOverWriteUtility.IsNeedOverWrite(GlobalVars.OverWritePartyType))
            return UnitOverWriteUtility.GetOwner(this, GlobalVars.OverWritePartyType);
        if (GameManager.Instance.Player.FindRuneOwner(this, out var owner)) return owner;
        return is_include_over_write ? UnitOverWriteUtility.GetOwner(this) : null;
    }

    public void SetOverWriteSlotIndex(int slot) => slot_index = RuneSlotIndex.CreateSlotToIndex(slot);

    private static RuneCost? CostAt(RuneCost?[]? costs, int count) =>
        costs is { Length: > 0 } ? costs[Math.Min(count, costs.Length - 1)] : null;

    private static RuneCost?[]? Filled(RuneCost?[]? costs) => costs is { Length: > 0 } ? costs : null;
}
