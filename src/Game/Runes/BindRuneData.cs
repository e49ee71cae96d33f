namespace VIDA;

/// <summary>An entry of a rune list. It follows the player's rune by its id, or shows a copy that no request changes.</summary>
public class BindRuneData
{
    public long iid;
    public bool is_selected;
    public bool is_disable;
    public bool is_check;
    public bool is_owner_disable;
    public bool is_use_copy;
    private RuneData? CopyRune;

    public BindRuneData() { }

    public BindRuneData(long iid) => this.iid = iid;

    /// <summary>For a rune that was only just found: the box may not know it yet.</summary>
    public BindRuneData(RuneData found) => (iid, CopyRune, is_use_copy) = (found.UniqueID, found, true);

    public RuneData? Rune => is_use_copy ? CopyRune : GameManager.Instance.Player.FindRuneByUniqueID(iid);
    public RuneParam? RuneParam => Rune?.RuneParam;
    public RuneMaterial? RuneMaterial => Rune?.RuneMaterial;
    public ItemParam? Item => Rune?.Item;
    public UnitData? UnitData => Rune?.UnitData;
    public UnitData? GetOwner => Rune?.GetOwner(false);
    public int Rarity => Rune?.Rarity ?? 0;
    public int EnhanceNum => Rune?.EnhanceNum ?? 0;
    public int EvoNum => Rune?.evo ?? 0;
    public bool IsEvoNext => Rune?.IsEvoNext ?? false;
    public bool IsCanEvo => Rune?.IsCanEvo ?? false;
    public bool IsFavorite => Rune?.favorite ?? false;
    public RuneMaterial? RuneMaterialList => Rune?.RuneMaterialList;
    public int DisassemblyZeny => Rune?.DisassemblyZeny ?? 0;
    public RuneCost? EnhanceCost => Rune?.EnhanceCost;
    public RuneCost? EvoCost => Rune?.EvoCost;
    public RuneCost?[]? ResetParamBaseCost => Rune?.ResetParamBaseCost;
    public RuneCost?[]? ResetStatusEvoCost => Rune?.ResetStatusEvoCost;
    public RuneCost?[]? ParamEnhEvoCost => Rune?.ParamEnhEvoCost;

    public BindRuneData CreateCopyRune()
    {
        var copy = new BindRuneData(iid)
        {
            is_selected = is_selected, is_disable = is_disable, is_check = is_check, is_owner_disable = is_owner_disable,
        };
        if (Rune is not { } rune) return copy;
        copy.CopyRune = new RuneData();
        copy.CopyRune.Deserialize(rune.Serialize());
        copy.is_use_copy = true;
        return copy;
    }

    public void ResetOptionParam() => is_selected = is_disable = is_check = false;
}
