/*
 * Puts films behind a replaceable service, and gives flow graphs nodes to load one, show one, and
 * check whether a mission asks for one. The service starts as the base class, which answers each
 * load or show through its failure callback. FlowNode_VideoAd turns away a service that isn't
 * initialized, so VideoAdManager.Init has to come first. Results arrive in callbacks, which fire
 * the output pins. One more node, apart from films, sets the device id.
 */
namespace VIDA;

/// <summary>A service that shows films for a reward. A desktop has none.</summary>
public class VideoAds
{
    public enum ShowCompletionState
    {
        Skipped = 0,
        Completed = 1,
        Unknown = 2,
    }

    /// <summary>
    /// Shared by the manager and the film nodes. Another service must be put here before Init,
    /// which initializes only the one it finds.
    /// </summary>
    public static VideoAds Service { get; set; } = new();

    public virtual bool IsSupported => false;
    public virtual bool IsInitialized => false;

    public virtual void Initialize(string gameId) { }

    /// <param name="failed">Hears a code and a message.</param>
    public virtual void Load(string placementId, Action loaded, Action<string, string> failed) => failed("NotSupported", "This device shows no advertisements.");

    public virtual void Show(string placementId, Action<ShowCompletionState> ended, Action<string, string> failed) =>
        failed("NotSupported", "This device shows no advertisements.");
}

public static class VideoAdManager
{
    public static void Init()
    {
        // Once the service reports itself initialized, a further call does nothing.
        if (!VideoAds.Service.IsInitialized) VideoAds.Service.Initialize(Environment.GetEnvironmentVariable("TESSARIL_ADS_GAME") ?? "");
    }
}

/// <summary>Shows one film, and says whether it was watched to its end.</summary>
[NodeType("System/VideoAd", DefaultNodeColor)]
[Pin(0, "Start", PinTypes.Input)]
[Pin(Rewarded, "AdRewarded", PinTypes.Output)]
[Pin(Failed, "AdFailed", PinTypes.Output)]
[Pin(NotAvailable, "NotAvailable", PinTypes.Output)]
[Pin(4, "NotVideoAd", PinTypes.Output)]
[Pin(Skipped, "AdSkipped", PinTypes.Output)]
public class FlowNode_VideoAd : FlowNode
{
    private const int Rewarded = 1, Failed = 2, NotAvailable = 3, Skipped = 5;

    public string adUnitId = "Android_Rewarded";

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        var ads = VideoAds.Service;
        // Show is called only from the loaded callback. A film that can't be loaded leaves by
        // NotAvailable, one that loads but can't be shown by Failed.
        if (!ads.IsSupported || !ads.IsInitialized) ActivateOutputLinks(NotAvailable);
        else ads.Load(adUnitId, () => ads.Show(adUnitId, OnEnd, Failure(Failed)), Failure(NotAvailable));
    }

    /// <summary>
    /// Builds the callback for one pin, so that loading and showing share the logging but leave by
    /// different outputs.
    /// </summary>
    private Action<string, string> Failure(int pin) => (error, message) =>
    {
        EngineLog.Error($"Failed to Load Ads {adUnitId}. Error code {error} - {message}");
        ActivateOutputLinks(pin);
    };

    private void OnEnd(VideoAds.ShowCompletionState state)
    {
        if (state == VideoAds.ShowCompletionState.Unknown) EngineLog.Error("Ads Completed with unknown state");
        // Unknown and any unlisted value end at Failed, so only Completed reaches Rewarded.
        ActivateOutputLinks(state switch { VideoAds.ShowCompletionState.Completed => Rewarded, VideoAds.ShowCompletionState.Skipped => Skipped, _ => Failed });
    }
}

/// <summary>Fetches a film ahead of time.</summary>
[Pin(PIN_IN_START, "Start", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output)]
public class FlowNode_VideoAdLoad : FlowNode
{
    public const int PIN_IN_START = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILED = 2;

    public string adUnitId = "Android_Interstitial";

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_START) return;
        // Support isn't asked about first: the base service calls failed at once, and the node
        // leaves by PIN_OUT_FAILED.
        VideoAds.Service.Load(adUnitId, () => ActivateOutputLinks(PIN_OUT_SUCCESS), (_, message) =>
        {
            DebugUtility.LogError($"Failed to Load Ad {adUnitId} {message}");
            ActivateOutputLinks(PIN_OUT_FAILED);
        });
    }
}

/// <summary>Whether the chosen mission is the one to watch a film.</summary>
[Pin(PIN_IN_CHECK, "Check", PinTypes.Input)]
[Pin(PIN_OUT_IS_AD, "VideoAd", PinTypes.Output)]
[Pin(PIN_OUT_IS_NO_AD, "NotVideoAD", PinTypes.Output)]
public class FlowNode_VideoAdCheck : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_IS_AD = 1, PIN_OUT_IS_NO_AD = 2;

    public override void OnActivate(int pinID)
    {
        // With no trophy chosen the comparison with true fails, and the answer is
        // PIN_OUT_IS_NO_AD.
        if (pinID == PIN_IN_CHECK) ActivateOutputLinks(GlobalVars.SelectedTrophy.Get()?.Contains("DAILY_GLAPVIDEO") == true ? PIN_OUT_IS_AD : PIN_OUT_IS_NO_AD);
    }
}

/// <summary>Takes the platform's id for advertisers as the device's, where there is one.</summary>
[NodeType("System/RequestAdvertisingIdentifierAsync", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Request Success", PinTypes.Output)]
[Pin(PIN_OUT_FAILED, "Request Failed", PinTypes.Output)]
public class FlowNode_RequestAdvertisingIdentifierAsync : FlowNode
{
    public const int PIN_IN_START = 101, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILED = 11;

    public override void OnActivate(int pinID)
    {
        string? id = Hostprobe.App.GetIdfa();
        // A null id leaves the device id as it was. A new one is set before the pin fires, so that
        // the nodes after it already find it.
        if (id is not null) GameManager.SetDeviceID(id);
        ActivateOutputLinks(id is null ? PIN_OUT_FAILED : PIN_OUT_SUCCESS);
    }
}
