/*
 * Polls the room held in Hub.AudienceRoomParam until its match can be watched or has to be given
 * up. Update waits for its timer and for a change in the lobby's list, then looks the room up
 * again and passes it to Follow, or to Leave if it is gone or closed to watchers. Follow writes a
 * fresh copy back to the Hub, so the next pass judges by the newest state. Leave and the start of
 * watching both disable the screen, which ends the polling.
 */
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Keeps an eye on the room of friends that the player wants to watch, and tells when their match can be seen, or that it can't.</summary>
[Pin(PIN_IN_IGNORE_CONNECT_ON, "IGNORE_CONNECT_ON", Input), Pin(PIN_IN_IGNORE_CONNECT_OFF, "IGNORE_CONNECT_OFF", Input), Pin(PIN_IN_NETWORK_ABORT, "NETWORK_ABORT", Input)]
[Pin(PIN_OUT_FORCE_LEAVE, "FORCE_LEAVE", Output), Pin(PIN_OUT_AUDIENCE_DISABLE, "AUDIENCE_DISABLE", Output), Pin(PIN_OUT_START_AUDIENCE, "START_AUDIENCE", Output)]
[Pin(PIN_OUT_WAIT_AUDIENCE, "WAIT_AUDIENCE", Output), Pin(PIN_OUT_DISBANDED, "DISBANDED", Output)]
public class VersusAudienceFriendRoom : Screen
{
    public const int PIN_IN_IGNORE_CONNECT_ON = 1, PIN_IN_IGNORE_CONNECT_OFF = 2, PIN_IN_NETWORK_ABORT = 11;
    public const int PIN_OUT_FORCE_LEAVE = 101, PIN_OUT_AUDIENCE_DISABLE = 102, PIN_OUT_START_AUDIENCE = 103, PIN_OUT_WAIT_AUDIENCE = 104, PIN_OUT_DISBANDED = 105;

    public float UPDATE_INTERVAL = 2;
    public GameObject? RoomObj;
    public Label? AudienceTxt;

    private float mUpdateTime;
    /// <summary>
    /// Nothing here sets mFinishWait back, so WAIT_AUDIENCE fires at most once for each screen.
    /// </summary>
    private bool mFinishWait, mIgnoreConnect;

    // The room may be ready before anything in the list changes.
    private bool IsChangeList = true;

    private static PhotonManager Rooms => PhotonManager.Instance;

    /// <summary>Stops watching, or the attempt to.</summary>
    public static void NetworkAbort()
    {
        Network.Abort();
        Hub.DestroyAudienceManager();
        Hub.AudienceMode = false;
    }

    public override void Activated(int pinID)
    {
        // A pin that is neither the abort nor IGNORE_CONNECT_ON lands in the else and switches the
        // ignoring off.
        if (pinID == PIN_IN_NETWORK_ABORT) NetworkAbort();
        else mIgnoreConnect = pinID == PIN_IN_IGNORE_CONNECT_ON;
    }

    protected override void Start()
    {
        Refresh(null);
        Rooms.onChangeRoomList += OnChangeRoomList;
    }

    protected override void OnDestroy()
    {
        if (PhotonManager.GetInstanceIfInitialized() is { } rooms) rooms.onChangeRoomList -= OnChangeRoomList;
    }

    protected override void Update()
    {
        // Follow refills the timer; once it has run out, each frame gets past it until the list
        // changes.
        if ((mUpdateTime -= Clock.Delta) > 0 || Hub.AudienceRoomParam is not { data: { } data } chosen) return;
        if (!mIgnoreConnect && !Rooms.IsInLobby && (!chosen.battle || data.isDraft && !chosen.draft)) Leave(PIN_OUT_FORCE_LEAVE);
        else if (!IsChangeList) return;
        else if (Rooms.GetVersusRoomForLobby(data.roomId) is not { } found) Leave(PIN_OUT_DISBANDED);
        else if (found.data?.audienceAllowed != true) Leave(PIN_OUT_AUDIENCE_DISABLE);
        else Follow(found);
    }

    private void OnChangeRoomList() => IsChangeList = true;

    private void Follow(PhotonRoomParameter found)
    {
        Refresh(found);
        Hub.AudienceRoomParam = found.Clone();
        (mUpdateTime, IsChangeList) = (UPDATE_INTERVAL, false);
        // A draft match starts on its draft flag, another on battle. With isDraft and battle true
        // but draft false, the first pass fires WAIT_AUDIENCE, later ones stay silent, and
        // START_AUDIENCE follows once draft is true.
        if (found.data!.isDraft ? found.draft : found.battle)
        {
            Enabled = false;
            Fire(PIN_OUT_START_AUDIENCE);
        }
        else if (found.battle && !mFinishWait)
        {
            mFinishWait = true;
            Fire(PIN_OUT_WAIT_AUDIENCE);
        }
    }

    /// <summary>
    /// Clears the choice before firing, so whoever hears the pin finds no room still chosen.
    /// </summary>
    private void Leave(int pin)
    {
        (Hub.AudienceRoomParam, Enabled) = (null, false);
        Fire(pin);
    }

    private void Refresh(PhotonRoomParameter? room)
    {
        if (!RoomObj || (room ?? Hub.AudienceRoomParam) is not { } shown) return;
        RoomObj!.Get<VersusViewRoomInfo>()!.Refresh(shown);
        GameUtility.SetText(AudienceTxt, LocalizedText.Get("sys.MULTI_VERSUS_AUDIENCE_NUM", shown.audience, shown.audienceMax));
    }
}
