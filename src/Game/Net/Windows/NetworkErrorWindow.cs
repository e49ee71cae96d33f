namespace VIDA;

/// <summary>Explains a failed request and leads to the site, the store or the maintenance page.</summary>
public class NetworkErrorWindow : Component
{
    public Label Title;
    public Label StatusCode;
    public Label Message;
    public Button m_Button;

    /// <summary>Ways out of the game, each for its kind of trouble.</summary>
    public GameObject? MaintenanceSite, VersionUpSite;

    private static NetworkErrorWindow? shown;

    public static bool IsOpen => shown.Exists();

    protected override void Start()
    {
        shown = this;
        var code = Network.StoppedBy.Code;
        GameUtility.SetGameObjectActive(MaintenanceSite, code == Network.EErrCode.Maintenance);
        GameUtility.SetGameObjectActive(VersionUpSite, code is Network.EErrCode.Version or Network.EErrCode.NoVersion or Network.EErrCode.NoVersionDbg);
        bool newDay = code == Network.EErrCode.ReturnForceTitle; // which is no trouble with the connection
        string name = LocalizedText.Get($"errorcode.{(int)code}_TITLE");
        if (Title) Title.Text = newDay ? name : LocalizedText.Get("embed.CONN_ERR");
        if (StatusCode)
        {
            StatusCode.GameObject.SetActive(Application.IsDebugBuild && !newDay);
            StatusCode.Text = name;
        }
        if (Message) Message.Text = Explain();
        if (m_Button) m_Button.Clicked.Add(OnClick);
    }

    public void OnClick()
    {
        if (Network.StoppedBy.Code == Network.EErrCode.Authorize) GameManager.Instance.ResetAuth();
    }

    public void OpenMaintenanceSite() => Application.OpenAddress(Network.OfficialUrl);

    public void OpenVersionUpSite() => Application.OpenAddress(Network.SiteHost is { Length: > 0 } site ? site : Network.DefaultSiteHost);

    /// <summary>A desktop game is renewed from its site.</summary>
    public void OpenStore() => OpenVersionUpSite();

    private static string Explain()
    {
        var (code, text, message) = Network.StoppedBy;
        if (message is { } told)
        {
            string own = GameUtility.Config_Language switch
            {
                "french" => told.French,
                "german" => told.German,
                "spanish" => told.Spanish,
                _ => "",
            };
            return own.Length > 0 ? own : told.English;
        }
        return string.IsNullOrEmpty(text) ? LocalizedText.Get("embed.APP_REBOOT", code.ToString()) : Network.MessageOf(code);
    }
}

/// <summary>A plain message with one button. Its template closes it.</summary>
public class NetworkErrorWindowEx : Component
{
    public Label Message;
    public Button ButtonOk;

    public string Body
    {
        get => Message.Text;
        set => Message.Text = value;
    }
}
