namespace VIDA;

/// <summary>Behind a button that begins a mail to those who run the game.</summary>
public class ContactBtn : Component
{
    public SubjectType Subject = SubjectType.DataRestore;

    public enum SubjectType
    {
        DataRestore = 1,
        BuyCoin = 2,
        BugReport = 3,
        DravoID = 4,
        CommentRequest = 5,
        Other = 6,
    }

    public void OpenMailer()
    {
        var player = GameManager.Instance.Player;
        string id = string.IsNullOrEmpty(player.CUID) ? GameUtility.Config_OkyakusamaCode ?? "" : player.CUID, number = $"{(int)Subject:00}";
        string subject = LocalizedText.Get("contact.CONTACT_SUBJECT_" + number, id);
        string option = LocalizedText.Get("contact.CONTACT_BODY_OPTION_" + number, out bool hasOption);
        MailerUtility.Launch(LocalizedText.Get("contact.CONTACT_ADDRESS"), subject == "" ? LocalizedText.Get("contact.CONTACT_SUBJECT") : subject,
            LocalizedText.Get("contact.CONTACT_BODY_TEMPLATE", hasOption ? option : "") + LocalizedText.Get("contact.CONTACT_PLAYER_DATA",
                id, Hostprobe.App.GetBundleVersion(), AssetManager.AssetRevision, player.Name, DeviceFacts.Model, DeviceFacts.System));
    }

    protected override void Start() => this.Get<Button>()?.Clicked.Add(OpenMailer);
}

/// <summary>Asks what a letter to support is about, and shows what goes with it.</summary>
public class UlmyContactWindow : Component
{
    public Pulldown? issueDropdown;
    public Label? playerNameText, deviceModelText, clientVerText;

    /// <summary>For those who would rather write a mail.</summary>
    public ContactBtn? Mail;

    protected override void Start()
    {
        if (issueDropdown.OrNull() is { } issues)
        {
            foreach (var subject in Enum.GetValues<ContactBtn.SubjectType>()) issues.AddItem(LocalizedText.Get($"contact.CONTACT_ISSUE_{(int)subject:00}"), (int)subject);
            issues.OnSelectionChange = chosen => Mail.OrNull()?.Subject = (ContactBtn.SubjectType)chosen;
            issues.Selection = 0;
        }
        GameUtility.SetText(playerNameText,
            PlayerPrefsUtility.HasKey("PlayerName") ? LocalizedText.Get("sys.WITH_COLON", LocalizedText.Get("sys.CONTACT_PLAYER_NAME"), PlayerPrefsUtility.GetString("PlayerName")) : "");
        GameUtility.SetText(deviceModelText, LocalizedText.Get("sys.WITH_COLON", LocalizedText.Get("sys.CONTACT_DEVICE_MODEL"), DeviceFacts.Model));
        GameUtility.SetText(clientVerText, "v" + MyApplicationPlugin.version);
    }
}
