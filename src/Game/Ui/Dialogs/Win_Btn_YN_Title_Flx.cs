namespace VIDA;

/// <summary>Asks a question with two answers under a title.</summary>
public class Win_Btn_YN_Title_Flx : UIDialog
{
    public Label? Text_Title;
    public Label? Text_Message;
    public Button? Btn_No;
    public Button? Btn_Yes;
    public Label? Txt_No;
    public Label? Txt_Yes;
    [NonSerialized] public UIUtility.DialogResultEvent? OnClickYes;
    [NonSerialized] public UIUtility.DialogResultEvent? OnClickNo;

    protected override void Awake()
    {
        Listen(Btn_Yes, OnClickButton);
        Listen(Btn_No, OnClickButton);
    }

    private void OnClickButton(GameObject obj)
    {
        BeginClose();
        (obj == Btn_Yes!.GameObject ? OnClickYes : OnClickNo)?.Invoke(GameObject);
    }
}
