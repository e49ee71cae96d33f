namespace VIDA;

/// <summary>Tells something; one button closes it.</summary>
public class Win_Btn_Decide_Flx : UIDialog
{
    public Label? Text_Message;
    public Button? Btn_Decide;
    [NonSerialized] public UIUtility.DialogResultEvent? OnClickYes;

    protected override void Awake() => Listen(Btn_Decide, _ => Decide());

    /// <summary>Closes the window as its button does.</summary>
    private void Decide()
    {
        BeginClose();
        OnClickYes?.Invoke(GameObject);
    }
}
