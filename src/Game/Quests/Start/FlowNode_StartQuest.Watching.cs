/*
 * Connects the player to a running match as a spectator and later starts the watched battle.
 * ConnectToMatch opens the stream through StartAudience; a later activation calls
 * StartWatchedBattle, which reads what the stream has brought. Both set AudienceMode again after
 * SetMode has cleared it, and failures go through StopWatching.
 */
using System.Collections;
using static VIDA.Network;

namespace VIDA;

// A match of others, which the player only watches.
public partial class FlowNode_StartQuest
{
    private const float Settling = 0.5f;

    private void ConnectToMatch()
    {
        // Without a room nothing starts and no output fires.
        if (Hub.AudienceRoomParam is not { } room) return;
        Hub.AudienceMode = Enabled = true;
        StartTask(StartAudience(room));
    }

    private IEnumerator StartAudience(PhotonRoomParameter room)
    {
        var watched = Hub.AudienceManager;
        watched.Reset();
        RequestAPI(new ReqVersusAudience(GlobalVars.SelectedMultiPlayPhotonAppID, room.name, watched.Logger));
        while (!IsStreamConnecting && !IsError) yield return null;
        watched.ResetTime();
        // Ends on a connection, a lost stream or after CONNECTTIME_MAX; which one it was is sorted
        // out below.
        for (float waited = 0; !watched.IsConnected && IsStreamConnecting && waited < VersusAudienceManager.CONNECTTIME_MAX; waited += Clock.Delta) yield return null;
        yield return WaitFor.Seconds(Settling); // a refusal ends the answer
        // The two known refusals have their own outputs. Otherwise an error, a closed stream or a
        // missing connection gives AUDIENCE_FAILED.
        int pin = ErrCode switch
        {
            EErrCode.NoWatching => PIN_OUT_AUDIENCE_FAILED_MAX,
            EErrCode.RoomNoRoom => PIN_OUT_NO_ROOM,
            _ => IsError || !IsStreamConnecting || !watched.IsConnected ? PIN_OUT_AUDIENCE_FAILED : PIN_OUT_NETWORK_SUCCESS,
        };
        if (pin != PIN_OUT_NETWORK_SUCCESS) StopWatching();
        Finish(pin);
    }

    private void StartWatchedBattle()
    {
        var watched = Hub.AudienceManager;
        watched.AddStartQuest();
        var info = watched.GetStartedParam()?.btlinfo;
        // The && binds first: a retry error counts only while there is no battle info.
        if (IsError || !IsStreamConnecting || info is null && watched.IsRetryError)
        {
            StopWatching();
            ActivateOutputLinks(PIN_OUT_AUDIENCE_FAILED);
        }
        else if (info is null)
        {
            Hub.AudienceMode = true; // what comes before the battle is watched too
            ActivateOutputLinks(PIN_OUT_NO_AUDIENCE_DATA);
        }
        else
        {
            Hub.AudienceMode = Enabled = true;
            // Without room data the speed is 1, which gives (false, 1, 1); a btlSpd of 2 gives
            // (true, 2, 2).
            int speed = watched.RoomData?.btlSpd ?? 1;
            (GlobalVars.SelectedMultiPlayHiSpeed, GlobalVars.SelectedMultiPlayBtlSpeed, GlobalVars.SelectedPvPPlayBtlSpeed) = (speed > 1, speed, speed);
            // OnActivate enters the section only for the inputs in IsStart, so it is done here for
            // Launch to leave.
            CriticalSection.Enter(CriticalSections.SceneChange);
            StartTask(StartScene(new() { btlinfo = info }));
        }
    }

    private static void StopWatching()
    {
        // The request is aborted first, then its error is cleared, so that the node can be used
        // again.
        Abort();
        ResetError();
        Hub.AudienceMode = false;
    }
}
