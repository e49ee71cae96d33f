namespace VIDA;

/// <summary>Shows the chosen message of the mailbox.</summary>
public class UIMessageWindow : Component
{
    public Label? mHeaderText, mMessageText, mButtonText;
    public Button? mDeleteButton;

    /// <summary>What the button says while gifts are waiting, and otherwise.</summary>
    public string sysClaim = "", sysOk = "";

    public void Refresh()
    {
        if (GameManager.Instance.Player.CurrentMails.Find(static mail => mail.mid == GlobalVars.SelectedMailUniqueID) is not { } message) return;
        bool done = message.gifts.Length == 0 || message.claimed;
        GameUtility.SetText(mHeaderText, message.title);
        GameUtility.SetText(mMessageText, message.msg);
        GameUtility.SetText(mButtonText, LocalizedText.Get(done ? sysOk : sysClaim));
        GameUtility.SetGameObjectActive(mDeleteButton, message.allow_delete);
        if (mDeleteButton) mDeleteButton!.Interactable = done;
    }

    public void DeleteMessage() => GlobalVars.messageAction = MessageAction.Delete;

    protected override void Start() => Refresh();
}
