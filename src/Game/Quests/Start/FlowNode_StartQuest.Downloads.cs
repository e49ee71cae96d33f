/*
 * Lets the players of a match agree to downloads before the battle's scene is loaded.
 * AskForDownload leads either to DownloadApproved, which starts the scene, or to CallOff, which
 * has the server abandon the battle and ends the node once that is answered.
 */
using static VIDA.Network;

namespace VIDA;

// A match doesn't wait for ever for a player who wants to hear of downloads first.
public partial class FlowNode_StartQuest
{
    /// <summary>The pictures of a draft have come while the players picked.</summary>
    private static bool AsksBeforeMatch => GameUtility.Config_ToggleDownloadPrompt && (Hub.IsMultiVersus || Hub.IsRankMatch) && !FlowNode_MP_RoomIsDraft.IsInDraftRoom;

    /// <summary>
    /// Gathers the units of the player's side and those of the started players; missing lists and
    /// empty entries are skipped. Needs btlinfo and mStartingQuest to be set.
    /// </summary>
    private void AskForDownload(Json_Battle battle)
    {
        var others = PhotonManager.Instance.StartedPlayers.SelectMany(static player => player.data.units ?? []).Select(static entry => entry.unit).OfType<UnitData>();
        AssetDownloader.StartConfirmDownloadQuestContent([.. battle.btlinfo!.GetPlayerSideUnits(), .. others], null, mStartingQuest!,
            _ => DownloadApproved(battle), () => CallOff(battle), GameSettings.Instance.ForApple_DownloadPopupTimeoutSec);
    }

    private void DownloadApproved(Json_Battle battle)
    {
        // Fires before the scene is loaded, while the node is still at work.
        ActivateOutputLinks(PIN_OUT_NETWORK_SUCCESS);
        if (Hub.IsMultiVersus) PhotonManager.Instance.AddBattleInfoJsonForAudience(Engine.RecordJson.Write(battle.btlinfo!));
        StartTask(StartScene(battle));
    }

    private void CallOff(Json_Battle battle)
    {
        AssetDownloader.ClearDownloadRequests(resetDownlaodApproved: true);
        // The server has already opened this battle, so it is abandoned by its ID.
        RequestAPI(BattleKind.Of(mStartingQuest!.type).Abandon(battle.btlid, OnForceBattleCancel));
    }

    private void OnForceBattleCancel(WWWResult www)
    {
        if (IsError)
        {
            OnFailed();
            return;
        }
        RemoveAPI();
        DownloadPopupTimeout();
    }

    private void DownloadPopupTimeout()
    {
        // Reached only after the server has accepted the abandoning.
        Hub.ForgetCompany();
        GiveUp(PIN_OUT_DOWNLOAD_TIMEOUT);
    }
}
