/*
 * Fills one tile from a piece of equipment and a slot state that the caller has already worked
 * out: the state picks the line of text, then how opaque the icon and ground are.
 */
namespace VIDA;

/// <summary>One of the six places of a job's rank, with what its piece gives, or how the player could get it.</summary>
public class UnitEquipmentSlotEvents : ListItemEvents
{
    private const float Faint = 0.4f;

    public GrowthRow Tile;

    public void Show(EquipData equip, SlotStateTypes state)
    {
        var item = equip.ItemParam!;
        // The states ending in NeedMoreLevel have no arm of their own and reach the last one,
        // which gives the piece's equipLv.
        Tile.Show(item, state switch
        {
            SlotStateTypes.Equipped or SlotStateTypes.HasEquipment when equip.Skill is { SkillParam: { } gift } skill => SkillEffects.Line(gift, skill.Rank, skill.GetRankCap()),
            SlotStateTypes.EnableCraft or SlotStateTypes.EnableCommon or SlotStateTypes.EnableCommonSoul => LocalizedText.Get("sys.UE_SLOT_CRAFT"),
            SlotStateTypes.Empty or SlotStateTypes.None => LocalizedText.Get("sys.UE_SLOT_FIND"),
            _ => LocalizedText.Get("sys.UNIT_LEVEL_SHORT", item.equipLv),
        });
        // HasEquipment shows the same effect line as Equipped, so the 0.4 alpha is what tells the
        // two apart.
        float alpha = state == SlotStateTypes.Equipped ? 1 : Faint;
        Tile.Icon!.Color = Tile.Ground!.Color = Color.White with { A = alpha };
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
