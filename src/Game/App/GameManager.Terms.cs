namespace VIDA;

// Whether the player has agreed to the terms of use as they are now.
public partial class GameManager
{
    public string? AgreedVer
    {
        get => UserInfoManager.Instance.GetValue("tou_agreed_ver")?.ToString();
        set => UserInfoManager.Instance.SetValue("tou_agreed_ver", value, isSave: true);
    }

    public string? TermsVer
    {
        get => UserInfoManager.Instance.GetValue("terms_ver")?.ToString();
        set => UserInfoManager.Instance.SetValue("terms_ver", value, isSave: true);
    }

    public void SetTermsVersion(string version) => TermsVer = version;

    public bool IsAgreeTermsOfUse() => !string.IsNullOrEmpty(AgreedVer) && PlayerPrefsUtility.GetInt(TermsVer) == 1;

    public void OnAgreeTermsOfUse(object? caller)
    {
        AgreedVer = Hostprobe.App.GetBundleVersion();
        PlayerPrefsUtility.SetInt(TermsVer, 1);
        DebugUtility.Log(TermsVer + " is set");
    }
}
