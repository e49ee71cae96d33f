/*
 * Both buttons lead to one handler, which tells them apart by the clicked object and calls the
 * matching delegate with this window's object.
 */
namespace VIDA;

/// <summary>Asks a question with two answers.</summary>
public class Win_Btn_DecideCancel_FL_C : UIDialog
{
    public Label? Text_Message;
    public Button? Btn_Cancel;
    public Button? Btn_Decide;
    public Label? Txt_No;
    public Label? Txt_Yes;
    [NonSerialized] public UIUtility.DialogResultEvent? OnClickYes;
    [NonSerialized] public UIUtility.DialogResultEvent? OnClickNo;
    public bool AutoClose = true;

    protected override void Awake()
    {
        Listen(Btn_Cancel, OnClickButton);
        Listen(Btn_Decide, OnClickButton);
    }

    private void OnClickButton(GameObject obj)
    {
        // Closing begins before the answer is passed on, so a window opened by the callback comes
        // after this one has left the stack. With AutoClose off, the caller has to close it.
        if (AutoClose) BeginClose();
        (obj == Btn_Decide!.GameObject ? OnClickYes : OnClickNo)?.Invoke(GameObject);
    }
}
