namespace VIDA;

/// <summary>Offers common pieces in place of the one that a slot asks for.</summary>
public class CommonEquipWindow : Popup
{
    public const string PATH = "UI/CommonEquipWindow";

    /// <summary>Its amount tells how many the player has.</summary>
    public GrowthRow CommonItem;
    public Label CommonDescription, CommonCost;
    public VIDA_Button ButtonCommonEquip;

    public void Refresh(UnitData unit, int slot, Action accept)
    {
        var job = unit.CurrentJob!;
        var (item, isSoul) = (job.Equips[slot].ItemParam!, job.Rank == 0);
        if (Master.GetCommonEquip(item, isSoul) is not { } common || Master.GetCommonEquipPrice(item, isSoul) is not (var num, var cost)) return;
        CommonItem.ShowNeed(common, num);
        CommonDescription.Text = LocalizedText.Get("sys.COMMON_EQUIP_SOUL_CONFIRM", common.name, item.name);
        CommonCost.Text = Written.Number(cost);
        ButtonCommonEquip.Interactable = Player.GetItemAmount(common.iname) >= num && Player.Gold >= cost;
        BindClosing(ButtonCommonEquip, accept);
    }
}
