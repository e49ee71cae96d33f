namespace VIDA;

// The latest news that the server spoke of. The token of the one before stays on the device, so that a change can be told.
public partial class LoginNewsInfo
{
    private const string TokenBefore = "BEFORE_LOGIN_NEWS_INFO_TOKEN";

    private static JSON_PubInfo? mPubinfo;

    public static JSON_PubInfo? Pubinfo => mPubinfo;

    public static void SetPubInfo(JSON_PubInfo? pubinfo)
    {
        if (pubinfo is null) return;
        UpdateBeforePubInfo();
        Words.Translate(pubinfo); // it comes with the login, which is read in its own way
        mPubinfo = pubinfo;
    }

    public static void UpdateBeforePubInfo()
    {
        if (mPubinfo is not null) PlayerPrefsUtility.SetString(TokenBefore, mPubinfo.token);
    }
}
