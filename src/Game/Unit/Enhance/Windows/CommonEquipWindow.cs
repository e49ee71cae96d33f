namespace VIDA;

/// <summary>Offers a common piece in place of the one that a slot asks for.</summary>
public class CommonEquipWindow : Popup
{
    public const string PATH = "UI/CommonEquipWindow";

    /// <summary>Its amount tells how many the player has.</summary>
    public GrowthRow CommonItem;
    public Label CommonDescription;
    public VIDA_Button ButtonCommonEquip;

    public void Refresh(ItemParam common, ItemParam replaced, Action accept)
    {
        CommonItem.Show(common, Player.GetItemAmount(common.iname));
        CommonDescription.Text = LocalizedText.Get("sys.COMMON_EQUIP_SOUL_CONFIRM", common.name, replaced.name);
        BindClosing(ButtonCommonEquip, accept);
    }
}
