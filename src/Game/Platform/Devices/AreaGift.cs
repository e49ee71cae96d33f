/*
 * Handles presents tied to a place: a node that answers a location request with failure, a node
 * that asks the server for the present, and an icon that shows while one is waiting. The first two
 * share GlobalVars.Location, which the request sends as it stands. A received present updates the
 * player's data locally, and the icon follows from that on its next update.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Would find out where the device is. This edition never does.</summary>
[NodeType("Common/Location", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output)]
public class FlowNode_Location : FlowNode
{
    public const int PIN_IN_START = 100, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILED = 2;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_START) return;
        // Cleared before the failure pin fires, so whatever follows finds no old position.
        GlobalVars.Location = default;
        ActivateOutputLinks(PIN_OUT_FAILED);
    }
}

public class GpsGift : WebAPI
{
    /// <summary>
    /// X is sent as latitude and Y as longitude. The invariant culture keeps the decimal point, as
    /// a decimal comma would break the JSON.
    /// </summary>
    public GpsGift(Vector2 location, Network.ResponseCallback response) => (name, body, callback) =
        ("mail/area", GetRequestString(string.Create(CultureInfo.InvariantCulture, $"\"location\":{{\"lat\":{location.X},\"lng\":{location.Y}}}")), response);
}

/// <summary>Asks for the present of the place where the player is.</summary>
[NodeType("System/WebApi/GpsGift", DefaultNodeColor)]
[Pin(100, "Start", PinTypes.Input)]
[Pin(Received, "GPSギフト受け取った", PinTypes.Output)]
[Pin(ReceivedBefore, "GPSギフト受け取り済み", PinTypes.Output)]
[Pin(NotReceived, "GPSギフト受け取れなかった", PinTypes.Output)]
public class FlowNode_GpsGift : RequestNode<object>
{
    public const int Received = 20, ReceivedBefore = 21, NotReceived = 22;

    public override void OnActivate(int pinID)
    {
        // Offline play ends on the NotReceived pin without sending a request.
        if (IsOffline) Finish(NotReceived);
        else Send(Ask, Received);
    }

    protected override WebAPI Ask() => new GpsGift(GlobalVars.Location, ResponseCallback);

    /// <summary>
    /// The reply's content isn't used; its arrival is enough to mark the present as taken.
    /// </summary>
    protected override void Take(object body)
    {
        (Player.UnreadMailPeriod, Player.ValidGpsGift) = (true, false);
        Player.UnreadMailCount++;
        // Asked for after the count has gone up, so the badge can show the new mail.
        Hub.RequestUpdateBadges(GameManager.BadgeTypes.GiftBox);
    }

    /// <summary>
    /// Two refusals are ordinary outcomes with pins of their own; other codes go to Refuse.
    /// </summary>
    protected override Action On(Network.EErrCode code) => code switch
    {
        Network.EErrCode.NotGpsMail => Leave(NotReceived),
        Network.EErrCode.ReceivedGpsMail => Leave(ReceivedBefore),
        _ => Refuse,
    };
}

/// <summary>Shows its picture while a place has a present.</summary>
public class GpsGiftIcon : Component
{
    private Image? image;

    protected override void Awake() => (image = this.Get<Image>())?.Enabled = false;

    /// <summary>
    /// Checked on each update. Without a running GameManager the pattern fails and the picture
    /// stays hidden.
    /// </summary>
    protected override void Update() => image.OrNull()?.Enabled = GameManager.GetInstanceIfInitialized() is { Player.ValidGpsGift: true };
}
