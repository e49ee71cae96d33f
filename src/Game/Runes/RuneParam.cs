namespace VIDA;

/// <summary>A kind of rune.</summary>
public partial class RuneParam
{
    public string iname;
    public string item_iname; // its item gives the rarity
    public RuneSlotIndex slot_index;
    public int seteff_type;
    public string evo_state;

    public ItemParam? ItemParam => MasterParam.Current?.GetItemParam(item_iname);
    public RuneSetEff? RuneSetEff => MasterParam.Current?.GetRuneSetEff(seteff_type);
    public RuneLotteryEvoStatePack? RuneEvoStatePack => MasterParam.Current?.GetRuneLotteryEvoStatePack(evo_state);
    public int SetEffTypeIconIndex => Math.Max(0, seteff_type - 1);

    public bool Deserialize(JSON_RuneParam json)
    {
        iname = json.iname;
        item_iname = json.item_iname;
        slot_index = RuneSlotIndex.CreateSlotToIndex(json.slot);
        seteff_type = json.seteff_type;
        evo_state = json.evo_state;
        return true;
    }
}
