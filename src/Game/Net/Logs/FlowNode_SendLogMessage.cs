/*
 * Builds log records and posts them through Logger to one of two destinations. A graph goes
 * through OnActivate, which uses the fields set on the node; code uses the static methods. The
 * Track methods and PurchaseFlow turn their arguments into name and value pairs for Send, which
 * adds the common values and passes the record to SendLogMessage. Send and SceneChangeEvent drop
 * the record without a word while the device has no ID yet.
 */
using System.Globalization;
using Tracewell;

namespace VIDA;

/// <summary>Posts a record to the log services, from a graph or from code.</summary>
[NodeType("SendTracewell/SendMessage", DefaultNodeColor)]
[Pin(REQUEST_ACTION_LOG, "RequestActionLog", PinTypes.Input)]
[Pin(REQUEST_COREBEACON_LOG, "RequestCorebeaconLog", PinTypes.Input)]
[Pin(10, "OutPut", PinTypes.Output)]
public partial class FlowNode_SendLogMessage : FlowNode
{
    public const int REQUEST_ACTION_LOG = 0;
    public const int REQUEST_COREBEACON_LOG = 1;
    public const string BaseLoggerTitle = "application";
    public const LogLevel BaseLogLevel = LogLevel.Info;

    public string mLoggerTitle = BaseLoggerTitle;
    public string mTag = "login";
    public LogLevel mLogLevel = BaseLogLevel;
    public string mMessage = "";
    public bool bDevieceID = true;
    public bool bOsname;
    public bool bOkyakusamaCode;
    public bool bUserAgent = true;
    public Image mImage;
    public Label mText;

    public override void OnActivate(int pinID)
    {
        // Another pin posts nothing and goes straight to the output.
        if (pinID is REQUEST_ACTION_LOG or REQUEST_COREBEACON_LOG)
        {
            Enabled = false;
            // The try covers both the building and the posting, so the output below fires even if
            // either throws.
            try
            {
                var generator = new SendLogGenerator();
                generator.AddCommon(bDevieceID, bOsname, bOkyakusamaCode, bUserAgent);
                generator.Add("msg", mMessage);
                generator.AddOriginal(mImage, mText);
                var destination = pinID == REQUEST_COREBEACON_LOG ? Logger.Destination.Corebeacon : Logger.Destination.ActionLog;
                Logger.CreateLogger(mLoggerTitle, destination).Post(mTag, mLogLevel, generator.GetSendMessage());
            }
            catch (Exception e)
            {
                DebugUtility.Log(e.Message); // a lost record is no reason to stop a screen
            }
        }
        ActivateOutputLinks(10);
    }

    /// <summary>
    /// Until a device ID has been given, a record couldn't be tied to a device.
    /// </summary>
    public static bool IsSetup() => !string.IsNullOrEmpty(GameManager.Instance.DeviceId);

    /// <summary>
    /// Doesn't ask IsSetup itself; Send and SceneChangeEvent do so before they build anything.
    /// Title and level are the base ones.
    /// </summary>
    public static void SendLogMessage(SendLogGenerator generator, string tag, Logger.Destination destination) =>
        Logger.CreateLogger(BaseLoggerTitle, destination).Post(tag, BaseLogLevel, generator.GetSendMessage());

    public static void SceneChangeEvent(string category, string before, string after)
    {
        if (!IsSetup()) return;
        var generator = new SendLogGenerator();
        generator.AddCommon(true, false, false, true);
        generator.Add("before", before);
        generator.Add("after", after);
        SendLogMessage(generator, category, Logger.Destination.ActionLog);
    }

    public static void TrackEvent(string category, string name) =>
        Send(category, Logger.Destination.ActionLog, ("category", category), ("name", name));

    /// <summary>
    /// The category serves as the record's tag and as a pair inside it. The number is written the
    /// same way in each language, without regard to the player's settings.
    /// </summary>
    public static void TrackEvent(string category, string name, int value) =>
        Send(category, Logger.Destination.ActionLog, ("category", category), ("name", name), ("value", value.ToString(CultureInfo.InvariantCulture)));

    public static void TrackPurchase(string productId, string currency, double price) =>
        Send("purchase", Logger.Destination.Corebeacon, ("productId", productId), ("currency", currency), ("price", price.ToString(CultureInfo.CurrentCulture)));

    public static void PurchaseFlow(string? productId, string? api, string? status)
    {
        // Null joins as empty text, so this holds when all three are null or empty. A status
        // alone, such as "ok" without product or api, is still posted.
        if (string.IsNullOrEmpty(productId + api + status)) return;
        Send("purchaseflow", Logger.Destination.Corebeacon, ("productId", productId), ("api", api), ("status", status));
    }

    /// <summary>
    /// Takes the same pairs as TrackEvent with a value, but sends them to the other destination.
    /// </summary>
    public static void TrackSpend(string category, string name, int value) =>
        Send(category, Logger.Destination.Corebeacon, ("category", category), ("name", name), ("value", value.ToString(CultureInfo.InvariantCulture)));

    /// <summary>
    /// A null value is handed on to the generator under its name, not left out here.
    /// </summary>
    private static void Send(string tag, Logger.Destination destination, params (string Name, string? Value)[] pairs)
    {
        if (!IsSetup()) return;
        var generator = new SendLogGenerator();
        foreach (var (name, value) in pairs) generator.Add(name, value);
        generator.AddCommon(true, false, false, true);
        SendLogMessage(generator, tag, destination);
    }
}
