namespace VIDA;

/// <summary>Asks a question that the player may refuse to be asked again.</summary>
public class Win_Btn_DecideCancel_FL_Check_C : UIDialog
{
    public Label? Text_Message;
    public Toggle? Toggle;
    public Button? Btn_Cancel;
    public Button? Btn_Decide;
    [NonSerialized] public UIUtility.DialogResultEvent? OnClickYes;
    [NonSerialized] public UIUtility.DialogResultEvent? OnClickNo;

    /// <summary>The setting that remembers the check box.</summary>
    public string ConfirmID = "";

    protected override void Awake()
    {
        Listen(Btn_Cancel, OnClickButton);
        Listen(Btn_Decide, OnClickButton);
    }

    private void OnClickButton(GameObject obj)
    {
        BeginClose();
        if (!string.IsNullOrEmpty(ConfirmID))
        {
            int ticked = Toggle.OrNull() is { IsOn: true } ? 1 : 0;
            if (PlayerPrefsUtility.GetInt(ConfirmID) != ticked) PlayerPrefsUtility.SetInt(ConfirmID, ticked);
        }
        (obj == Btn_Decide!.GameObject ? OnClickYes : OnClickNo)?.Invoke(GameObject);
    }
}
