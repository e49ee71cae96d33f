/*
 * Runs the reset of the chosen bond in two steps within one window. The init pin shows the price
 * against the player's stock and locks the OK button when that falls short; the other pin swaps
 * this for the list of returned items. Between them FlowNode_ReqBondReset must have put its answer
 * into BondTop, from which the list is read.
 */
namespace VIDA;

/// <summary>Asks whether the chosen bond is to begin anew, and shows what that costs and then what came back.</summary>
[Pin(PIN_INPUT_INIT_BUTTON, "初期化", PinTypes.Input)]
[Pin(PIN_INPUT_RETURN_DECIDE, "返却素材表示", PinTypes.Input)]
[Pin(PIN_OUTPUT_ERROR_GO_HOME, "エラー", PinTypes.Output)]
public class BondResetWindow : Popup
{
    public const string PATH = "UI/Bond/BondReset";
    public const int PIN_INPUT_INIT_BUTTON = 1, PIN_INPUT_RETURN_DECIDE = 2, PIN_OUTPUT_ERROR_GO_HOME = 110;

    public GameObject mConfirmRoot, mResetResultRoot;
    public GrowthRow mItemIconObj;
    public Label mResetConfirmText, mResetDialogText;

    /// <summary>How many there are, before and after.</summary>
    public GameObject mItemCountRoot;
    public Label mItemPosses, mItemTotal;

    /// <summary>Stands there instead when there are too few.</summary>
    public Label mItemShortageRoot;
    public VIDA_Button OkButton;

    /// <summary>Something that came back.</summary>
    public GrowthRow mContentTemplate;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_INIT_BUTTON: ShowConfirm(); break;
            case PIN_INPUT_RETURN_DECIDE: ShowReturned(); break;
        }
    }

    private void ShowConfirm()
    {
        // Leaves by the error pin if the bond is not open or the reset item isn't in the master
        // data.
        if (BondTop.Instance!.SelectBondGroup is not { IsOpenPropperTerm: true } group || Master.GetItemParam(Master.FixParam.BondResetItem) is not { } item)
        {
            Fire(PIN_OUTPUT_ERROR_GO_HOME);
            return;
        }
        int cost = Master.FixParam.BondResetItemNum, stock = Player.GetItemAmount(item.iname);
        mItemIconObj.Show(item, cost);
        mResetConfirmText.Text = LocalizedText.Get("sys.BOND_ITEM_RETURN_CONFIRM", item.name, cost, group.Name);
        mResetDialogText.Text = LocalizedText.Get("sys.BOND_ITEM_RETURN_DIALOGUE", group.Name);
        // One of the two always shows: a stock of 5 against a cost of 3 gives the counts 5 and 2,
        // while 2 against 3 gives the shortage text. An exact match is enough.
        mItemCountRoot.SetActive(stock >= cost);
        mItemShortageRoot.GameObject.SetActive(stock < cost);
        mItemShortageRoot.Text = LocalizedText.Get("sys.BOND_RESET_SHORT", item.name, cost);
        (mItemPosses.Text, mItemTotal.Text) = (Written.Number(stock), Written.Number(stock - cost));
        OkButton.Interactable = stock >= cost;
    }

    private void ShowReturned()
    {
        mConfirmRoot.SetActive(false);
        mResetResultRoot.SetActive(true);
        mContentTemplate.Repeat(BondTop.Instance!.BondMaterialDatas, static (row, item) => row.Show(Master.GetItemParam(item.Iname)!, item.ItemNum));
    }
}
