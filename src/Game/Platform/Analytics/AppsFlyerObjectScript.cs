namespace VIDA;

/// <summary>The object on which the attribution service lives, from the start of the game to its end.</summary>
public sealed class AppsFlyerObjectScript : Component
{
    public string devKey = "", appID = "";
    public bool isDebug, getConversionData;

    public void StartSetup(string key, string app, bool debug, bool conversionData, bool isAllowed)
    {
        DebugUtility.LogWarning("[Analytics][AppsFlyer] Analytics Initialize");
        devKey = key;
        appID = app;
        isDebug = debug;
        getConversionData = conversionData;
        Attribution.Service.Initialize(key, debug, conversionData ? this : null);
        SetTracking(isAllowed);
    }

    public void SetTracking(bool isAllowed) => Attribution.Service.SetRunning(isAllowed);

    // What the service found out about how the player came here, or why it couldn't.
    public void onConversionDataSuccess(string conversionData) => Note("didReceiveConversionData", conversionData);
    public void onConversionDataFail(string error) => Note("didReceiveConversionDataWithError", error);
    public void onAppOpenAttribution(string attributionData) => Note("onAppOpenAttribution", attributionData);
    public void onAppOpenAttributionFailure(string error) => Note("onAppOpenAttributionFailure", error);

    private static void Note(string what, string text) => DebugUtility.Log($"{what}: {text}");
}
