namespace VIDA;

// What it takes to fill all slots at once.
public partial class JobData
{
    public void GetAllEquipOnly(
        UnitData self, ref int cost, ref Dictionary<string, int>? equips, ref bool[] enabled, NeedEquipItemList? item_list)
    {
        GameManager.Instance.Player.GetEnableCreateEquipItemAll(self, mEquips, enabled, out equips, out cost, item_list);
    }

    /// <summary>Whether all slots of the current rank can be filled.</summary>
    public bool CanAllEquip(UnitData self, ref int cost, ref Dictionary<string, int>? equips, NeedEquipItemList? item_list) =>
        GameManager.Instance.Player.CheckEnableCreateEquipItemAll(self, mEquips, out equips, out cost, item_list);

    /// <param name="all">Goes on with the following ranks as far as the player's materials last.</param>
    public bool CanAllEquip(
        UnitData self,
        ref int cost,
        ref Dictionary<string, int>? equips,
        ref int target_rank,
        ref bool can_jobmaster,
        ref bool can_jobmax,
        NeedEquipItemList? item_list,
        bool all) => all
        ? GameManager.Instance.Player.CheckEnable2(
            self, mEquips, ref equips, ref cost, ref target_rank, ref can_jobmaster, ref can_jobmax, item_list)
        : CanAllEquip(self, ref cost, ref equips, item_list);
}
