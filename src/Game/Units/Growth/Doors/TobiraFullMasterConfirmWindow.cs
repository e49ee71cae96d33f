namespace VIDA;

/// <summary>Asks whether a key is to open all doors of a unit.</summary>
public class TobiraFullMasterConfirmWindow : Popup
{
    public const string PATH = "UI/TobiraFullMasterConfirm";

    public GrowthRow Key;
    public Label mContentText;
    public VIDA_Button OkButton;

    public void Initialized(ItemData key, UnitData unit, Action accept)
    {
        Key.Show(key.Param!, key.Num);
        mContentText.Text = LocalizedText.Get("sys.TOBIRA_ENHANCE_MAX_DIALOG_TEXT", key.Param!.name, unit.UnitParam.name);
        BindClosing(OkButton, accept);
    }
}
