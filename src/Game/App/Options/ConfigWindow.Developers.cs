namespace VIDA;

// Controls that only layouts for developers have.
public partial class ConfigWindow
{
    private static readonly string[] Languages = ["english", "french", "german", "spanish", "None"];
    private static readonly string[] ServerSettings = [.. Enumerable.Range(8000, 14).Select(static port => $"http://localhost:{port}/")];

    public Toggle? UseAssetBundle, UseDevServer, UseAwsServer, NewGame, UseSerializedParams, UseEncryption;
    public Toggle? UseLocalMasterData, UseServerMasterData, MultiUserSetting;
    public InputField? MultiUserName, DevServer, LangSetting;
    public Button? MasterCheckButton, VoiceCopyButton, SwitchServer, SwitchLanguage;

    private int devLangSetting;

    private void SetUpDeveloperControls()
    {
        Keep(UseAssetBundle, GameUtility.Config_UseAssetBundles);
        UseAssetBundle.OrNull()?.Changed.Add(DropBundles);
        Keep(UseDevServer, GameUtility.Config_UseDevServer);
        Keep(UseAwsServer, GameUtility.Config_UseAwsServer);
        Keep(NewGame, GameUtility.Config_NewGame);
        NewGame.OrNull()?.Changed.Add(static _ => PlayerPrefsUtility.DeleteKey("PlayerName"));
        Keep(UseLocalMasterData, GameUtility.Config_UseLocalData);
        Keep(UseSerializedParams, GameUtility.Config_UseSerializedParams);
        Keep(UseEncryption, GameUtility.Config_UseEncryption);
        MultiUserSetting.OrNull()?.Changed.Add(on => MultiUserName.OrNull()?.Interactable = on);
        Component?[] retired = [UseLocalMasterData, UseServerMasterData, MasterCheckButton, MultiUserSetting, MultiUserName, VoiceCopyButton.OrNull()?.Transform.Parent];
        foreach (var control in retired) GameUtility.SetGameObjectActive(control, false);
        if (DevServer) SetUpServer(DevServer!);
        if (LangSetting.OrNull() is { GameObject.Active: true } language) SetUpLanguage(language);
    }

    private static void DropBundles(bool used)
    {
        if (used) return;
        AssetDownloader.ClearCache();
        AssetManager.UnloadAll();
    }

    private void SetUpServer(InputField field)
    {
        field.Text = GameUtility.DevServerSetting;
        field.Changed.Add(static address => GameUtility.DevServerSetting = address);
        SwitchServer.OrNull()?.Clicked.Add(() => field.Text = GameUtility.DevServerSetting =
            ServerSettings[(Array.IndexOf(ServerSettings, GameUtility.DevServerSetting) + 1) % ServerSettings.Length]);
    }

    private void SetUpLanguage(InputField field)
    {
        devLangSetting = Math.Max(Array.IndexOf(Languages, GameUtility.Config_Language), 0);
        field.Text = GameUtility.Config_Language ?? "";
        field.Changed.Add(static language =>
        {
            if (Languages.Contains(language)) GameUtility.Config_Language = language;
        });
        SwitchLanguage.OrNull()?.Clicked.Add(() =>
        {
            devLangSetting = (devLangSetting + 1) % Languages.Length;
            field.Text = Languages[devLangSetting];
        });
    }
}
