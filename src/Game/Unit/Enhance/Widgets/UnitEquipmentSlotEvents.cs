namespace VIDA;

/// <summary>One of the six places of a job's rank, with a word on how it could be filled.</summary>
public class UnitEquipmentSlotEvents : ListItemEvents
{
    private const float Faint = 0.4f;

    public GrowthRow Tile;

    /// <summary>Draws the eye to a slot that can be filled now.</summary>
    public GameObject ReadyMark;

    public void Show(EquipData equip, SlotStateTypes state)
    {
        var item = equip.ItemParam!;
        // The mark says it of what lies in the bag.
        Tile.Show(item, state == SlotStateTypes.HasEquipment ? "" : LocalizedText.Get(state switch
        {
            SlotStateTypes.Equipped => equip.Rank > 1 ? "sys.UE_SLOT_POLISHED" : "sys.UE_SLOT_WORN",
            SlotStateTypes.EnableCraft or SlotStateTypes.EnableCommon or SlotStateTypes.EnableCommonSoul => "sys.UE_SLOT_CRAFT",
            SlotStateTypes.Empty or SlotStateTypes.None => "sys.UE_SLOT_FIND",
            _ => "sys.UNIT_LEVEL_SHORT",
        }, state == SlotStateTypes.Equipped ? equip.Rank - 1 : item.equipLv));
        float alpha = state == SlotStateTypes.Equipped ? 1 : Faint;
        Tile.Icon!.Color = Tile.Ground!.Color = Color.White with { A = alpha };
        ReadyMark.SetActive(state is SlotStateTypes.HasEquipment or SlotStateTypes.EnableCraft or SlotStateTypes.EnableCommon or SlotStateTypes.EnableCommonSoul);
    }

    public enum SlotStateTypes
    {
        Empty,
        HasEquipment,
        NeedMoreLevel,
        Equipped,
        EnableCraft,
        EnableCraftNeedMoreLevel,
        None,
        EnableCommon,
        EnableCommonSoul,
        EnableCommonSoulNeedMoreLevel,
    }
}
