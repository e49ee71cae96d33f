/*
 * Defines the set of calls that a reporter can receive, each with an empty body or a harmless
 * default. AnalyticsManager calls them on its list of reporters without knowing which service is
 * behind them, so a subclass overrides just what its service can use. A new kind of event added
 * here as a virtual method leaves the existing reporters compiling and silent.
 */
namespace VIDA;

/// <summary>Hands events to one service. What that has no use for, a reporter leaves as it is here.</summary>
public abstract class AnalyticsReporterBase
{
    public virtual void StartupSetup(string inGCMID, bool inIsAnalyticsDebugMode, bool inIsAnalyticsReportToDev) { }
    public virtual void PostLoginSetup(string? inUserID, bool inIsPayingPlayer) { }
    public virtual void RestartSDK() { }
    public virtual void StopSDK() { }
    public virtual void RecordNewPlayerLogin(string? inUserID) { }
    public virtual void RecordGuestLogin(string? inUserID) { }
    public virtual void RecordFacebookLogin(string? inUserID) { }
    public virtual void TrackEvent(string inEventName, Dictionary<string, object> inTrackInfo) { }
    public virtual void TrackLevelUpEvent(int inCurrentLevel) { }
    public virtual void TrackPurchaseEvent(string inProductID, string inCurrencyCode, double inPrice) { }

    public virtual void TrackSummonData(string? inSummonMainType, string inSummonSubType, string? inCurrencyUsed, int inCurrencyAmount, string? inGateID,
        int inStepID, string inStepRewardID, int inStepRewardAmount)
    {
    }

    public virtual void TrackFreePremiumCurrencyTransaction(string inTransactionName, string inTransactionSource, long inAmount) { }
    public virtual void TrackPaidPremiumCurrencyTransaction(string inTransactionName, string inTransactionSource, long inAmount) { }

    public virtual void TrackNonPremiumCurrencyTransaction(string inTransactionEventName, string inTransactionSource, string inUniqueCurrencyKey,
        string? inUniqueCurrencyID, long inAmount)
    {
    }

    /// <summary>
    /// False keeps a reporter without offers from counting when the manager asks whether there is a
    /// wall to show.
    /// </summary>
    public virtual bool HasOfferwallToShow() => false;
    /// <summary>
    /// This default runs neither callback, so a caller must not wait for shown or dismissed.
    /// </summary>
    public virtual void AttemptToShowPlacement(string inMileStoneName, Action? shown, Action? dismissed) { }
    public virtual void AddPlacementFlow(Action<string> handler) { }
    public virtual void RemovePlacementFlow(Action<string> handler) { }
    public virtual void OnApplicationFocus(bool inIsFocus) { }
    public virtual void OnFirebaseInitialize() { }

    /// <summary>
    /// Startup log text shared by the subclasses: debug true and development false give "Live,
    /// Debug reporting".
    /// </summary>
    protected static string Mode(bool debug, bool development) => $"{(development ? "Development" : "Live")}, {(debug ? "Debug" : "NonDebug")} reporting";
}
