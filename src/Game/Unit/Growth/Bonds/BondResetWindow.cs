namespace VIDA;

/// <summary>Asks whether a bond is to begin anew, and shows what that costs.</summary>
public class BondResetWindow : Popup
{
    public const string PATH = "UI/Bond/BondReset";

    public GrowthRow mItemIconObj;
    public Label mResetConfirmText;

    /// <summary>How many there are, before and after.</summary>
    public GameObject mItemCountRoot;
    public Label mItemPosses, mItemTotal;

    /// <summary>Stands there instead when there are too few.</summary>
    public Label mItemShortageRoot;
    public VIDA_Button OkButton;

    public void Refresh(BondGroupParam group, Action accept)
    {
        var (item, cost) = (Master.GetItemParam(Master.FixParam.BondResetItem)!, Master.FixParam.BondResetItemNum);
        int stock = Player.GetItemAmount(item.iname);
        mItemIconObj.Show(item, cost);
        mResetConfirmText.Text = LocalizedText.Get("sys.BOND_ITEM_RETURN_CONFIRM", item.name, cost, group.Name);
        mItemCountRoot.SetActive(stock >= cost);
        mItemShortageRoot.GameObject.SetActive(stock < cost);
        mItemShortageRoot.Text = LocalizedText.Get("sys.BOND_RESET_SHORT", item.name, cost);
        (mItemPosses.Text, mItemTotal.Text) = (Written.Number(stock), Written.Number(stock - cost));
        OkButton.Interactable = stock >= cost;
        BindClosing(OkButton, accept);
    }
}
