/*
 * Picks the request that starts or resumes a battle, by the quest's type and by the input pin kept
 * in mReqID. ResumeQuest works from the stored battle id, LoadQuestStart from mStartingQuest. The
 * tests in LoadQuestStart run from special kinds to the ordinary single-player quest, and each
 * branch returns, so their order decides which request goes out. Answers come back through
 * ResponseCallback, and what can't be started ends in GiveUp with the failed pin.
 */
namespace VIDA;

// What the server is asked.
public partial class FlowNode_StartQuest
{
    private void ResumeQuest()
    {
        // The id is copied before the shared value is set to 0, as the requests below still need
        // it.
        long battle = GlobalVars.BtlID;
        GlobalVars.BtlID.Set(0);
        GlobalVars.BtlIDStatus.Set(true);
        if (GlobalVars.QuestType is QuestTypes.Raid or QuestTypes.GvG) RefuseKind(GlobalVars.QuestType);
        else if (GlobalVars.QuestType == QuestTypes.GuildRaid && Hub.Player.PlayerGuild is { } place) ExecRequest(new ReqGuildRaidBtlResume(place.Gid, battle, ResponseCallback));
        else if (GlobalVars.QuestType is QuestTypes.GenesisBoss or QuestTypes.AdvanceBoss)
            ExecRequest(ReqMapEvent.BossResume(GlobalVars.QuestType == QuestTypes.GenesisBoss, battle, ResponseCallback));
        else if (GlobalVars.QuestType == QuestTypes.WorldRaid) ExecRequest(new ReqWorldRaidBtlResume(battle, ResponseCallback));
        else ExecRequest(new ReqBtlComResume(battle, ResponseCallback));
    }

    private void LoadQuestStart()
    {
        // Both modes are switched off first, so that nothing lingers from an earlier battle. GvG
        // is set again further down if the quest calls for it.
        Hub.AudienceMode = false;
        GlobalVars.GvGBattleMode.Set(false);
        var quest = mStartingQuest;
        if (quest is null)
        {
            DebugUtility.LogError($"There is no quest {GlobalVars.SelectedQuestID}.");
            GiveUp(PIN_OUT_FAILED);
            return;
        }
        // Tested before the input pins, so a boss or an Ordeal quest takes this way whichever
        // input was used.
        if (quest.IsGenAdvBoss || quest.type == QuestTypes.Ordeal)
        {
            ExecRequest(quest.IsGenAdvBoss ? ReqMapEvent.BossStart(quest, ResponseCallback) : new ReqBtlOrdealReq(quest.iname, ResponseCallback));
            return;
        }
        if (mReqID == PIN_IN_LOAD_WORLD_RAID)
        {
            ExecRequest(new ReqWorldRaidBtlReq(WorldRaidManager.BossIname ?? "", ResponseCallback));
            return;
        }
        // Such a battle needs no request here: the success pin fires at once and the scene starts
        // with null in place of an answer.
        if (quest.IsPreCalcResult)
        {
            // A GvG battle is only for a player who has joined a guild; no guild at all fails the
            // test too.
            if (quest.IsGvG && Hub.Player.PlayerGuild is not { IsJoined: true })
            {
                GiveUp(PIN_OUT_FAILED);
                return;
            }
            GlobalVars.GvGBattleMode.Set(quest.IsGvG);
            ActivateOutputLinks(PIN_OUT_NETWORK_SUCCESS);
            StartTask(StartScene(null));
            return;
        }
        if (mReqID == PIN_IN_LOAD_GUILD_RAID)
        {
            // The manager may be absent or return no request, and either case gives up.
            if (GuildRaidManager.Instance?.StartRequest(ResponseCallback) is { } request) ExecRequest(request);
            else GiveUp(PIN_OUT_FAILED);
            return;
        }
        if (mReqID is PIN_IN_LOAD_VERSUS or PIN_IN_LOAD_VERSUS_CPU)
        {
            // Against the computer the chosen deck goes along, or deck 1 if none is set. Against a
            // player the room's name goes as the token.
            ExecRequest(Hub.IsVSCpuBattle
                ? new RoomRequest("vs/com/req", new { quest.iname, deck_id = GlobalVars.VersusCpu.Get()?.Deck ?? 1 }, ResponseCallback)
                : new RoomRequest(VersusRequestNode.MatchPath("req"), new { quest.iname, token = GlobalVars.SelectedMultiPlayRoomName }, ResponseCallback));
            return;
        }
        if (mReqID == PIN_IN_LOAD_MULTI_PLAY)
        {
            // Self may be null, in which case the request carries player id -1 and seat 0.
            var (room, self) = (PhotonManager.Instance, PhotonManager.Instance.GetSelfPlayerParameter());
            ExecRequest(new ReqBtlComReq(quest.iname, null, null, ResponseCallback, true, (int)PlayerPartyTypes.Multiplay, room.IsHost(),
                GlobalVars.Location.X, GlobalVars.Location.Y, self?.PlayerId ?? -1, self?.data.seat ?? 0, null, false));
            return;
        }
        // From here on only single-player battles from three inputs may pass; the rest is refused,
        // not sent as an ordinary quest.
        if (Hub.IsMultiPlay || mReqID is not (PIN_IN_LOAD or PIN_IN_LOAD_ORDEAL or PIN_IN_LOAD_GVG))
        {
            RefuseKind(quest.type);
            return;
        }

        // Must come before the request is built, because the request reads both values.
        // Auto-repeat thus goes out without a friend or support unit.
        if (PartyWindow2.IsAutoRepeatQuestCheck)
        {
            GlobalVars.SelectedFriendID = null;
            GlobalVars.SelectedSupport.Set(null);
        }
        // The party slot follows from the quest's type, whereas multiplayer names its slot
        // outright.
        int party = (int)QuestParam.QuestToPartyIndex(quest.type);
        ExecRequest(new ReqBtlComReq(
            quest.iname, GlobalVars.SelectedFriendID, GlobalVars.SelectedSupport.Get(), ResponseCallback, false, party, false,
            GlobalVars.Location.X, GlobalVars.Location.Y, -1, 0, GlobalVars.SelectedRankingQuestParam, PartyWindow2.IsAutoRepeatQuestCheck));
    }

    // Contests, raids and rooms bring requests of their own.
    private void RefuseKind(QuestTypes type)
    {
        // Logs the kind and the input, then fails, so that the flow doesn't wait for an answer.
        DebugUtility.LogError($"Battles of the kind {type} cannot be started yet (input {mReqID}).");
        GiveUp(PIN_OUT_FAILED);
    }
}
