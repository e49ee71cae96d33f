/*
 * Turns the server's answer to a start or resume into either a running battle or one of the node's
 * outputs. OnSuccess sends errors to OnRefused, which uses Meaning to choose the output, and sends
 * usable battles on to AskForDownload or DownloadApproved. A start holds the SceneChange section
 * from its activation, so a path that ends here has to leave it once: GiveUp and OnFailed do so
 * themselves, and OnRefused does it by hand when it shows a message.
 */
using static VIDA.Network;

namespace VIDA;

// What the server said.
public partial class FlowNode_StartQuest
{
    public override void OnSuccess(WWWResult www)
    {
        if (IsError)
        {
            OnRefused();
            return;
        }
        // This comes before RemoveAPI, so the request is still in place when OnRetry runs.
        if (ReadBody<Json_Battle>(www) is not { } battle)
        {
            OnRetry();
            return;
        }
        // A lap boss needs a round of at least 1: round 0 fails here, round 1 goes on. An answer
        // without btlinfo passes this check.
        if (battle.btlinfo is { round: < 1 } lap && MapEvents.ModeOf(Hub.FindQuest(lap.qid)) is { IsLapBoss: true })
        {
            DebugUtility.LogError($"LapBoss: round info error! q={lap.qid}");
            OnFailed();
            return;
        }
        RemoveAPI();
        if (battle.is_rehash != 0)
        {
            // ResumeQuest has set this ID to 0 before asking, so it is put back from the answer.
            // GiveUp runs in the callback of the message, so the section stays held until then.
            GlobalVars.BtlID.Set(battle.btlid);
            UIUtility.SystemMessage("", LocalizedText.Get("sys.FAILED_RESUMEQUEST"), _ => GiveUp(PIN_OUT_QUEST_RESUME_FAILED_IS_REHASH));
            return;
        }
        if (battle.is_timeover != 0)
        {
            // The time is up, so the suspended battle is dropped before the node leaves.
            BattleCore.RemoveSuspendData();
            GiveUp(PIN_OUT_RAID_TIMEOUT);
            return;
        }
        if (battle.guild_trophies is { } missions) Hub.Player.GuildTrophyData.OverwriteGuildTrophyProgress(missions, true);
        // A battle that is taken up again doesn't come from the boss's window, which else notes this.
        if (battle is { btlinfo.IsRaidQuest: true, rescue_member_relation: > 0 })
            (RaidManager.SelectedLastRaidOwnerType, RaidManager.SelectedLastRaidRescueMemberType) = (RaidOwnerType.Rescue, (RaidRescueMemberType)battle.rescue_member_relation);
        if (AsksBeforeMatch) AskForDownload(battle);
        else DownloadApproved(battle);
    }

    /// <summary>Leaves by the output of the present error.</summary>
    protected virtual void OnRefused()
    {
        // These codes take the general way out through OnFailed and are sorted out before Meaning
        // is asked.
        if (ErrCode is EErrCode.QuestEnd or EErrCode.NoBtlInfo or EErrCode.ColoCostShort or EErrCode.ColoBattleNotEnd or EErrCode.VS_NotSelfBattle
            or EErrCode.VS_NotPlayer or EErrCode.VS_NotQuestInfo or EErrCode.VS_NotQuestData or EErrCode.VS_BattleNotEnd or EErrCode.VS_ComBattleEnd
            or EErrCode.VS_TowerNotPlay or EErrCode.VS_NotContinuousEnemy or EErrCode.VS_RowerNotMatching or EErrCode.MT_NotClearFloor)
        {
            OnFailed();
            return;
        }
        // Raid_OverRescue gives (901, true, true): suspend data is removed, the message shown,
        // then output 901 fires. MultiVersionMismatch gives (3, false, false) and leaves by 3 at
        // once. A code without an entry gives -1 and goes to Refuse.
        var (pin, closed, told) = Meaning(ErrCode);
        if (pin < 0)
        {
            Refuse();
            return;
        }
        // Taken before ResetError, as the message is shown only after the error has been reset.
        string message = ErrMsg ?? "";
        RemoveAPI();
        ResetError();
        if (closed) BattleCore.RemoveSuspendData();
        if (!told)
        {
            GiveUp(pin);
            return;
        }
        Enabled = false;
        // Here the section is left before the message appears, and the output waits for its
        // callback. GiveUp would do both at once.
        CriticalSection.Leave(CriticalSections.SceneChange);
        UIUtility.SystemMessage(message, _ => ActivateOutputLinks(pin));
    }

    /// <summary>The output of an error, whether the battle is gone for good, and whether the player reads why.</summary>
    private static (int Pin, bool Closed, bool Told) Meaning(EErrCode code) => code switch
    {
        EErrCode.MultiMaintenance or EErrCode.VsMaintenance or EErrCode.MultiVersionMaintenance or EErrCode.MultiTowerMaintenance =>
            (PIN_OUT_MULTI_MAINTENANCE, false, false),
        EErrCode.MultiVersionMismatch => (PIN_OUT_NO_MATCH_VERSION, false, false),
        EErrCode.NotGpsQuest => (PIN_OUT_NOT_GPS_QUEST, false, false),
        EErrCode.MT_NoRoom => (PIN_OUT_NOT_ROOM_MULTI_TOWER, false, false),
        EErrCode.Genesis_OutOfPeriod => (PIN_OUT_GENESIS_OUT_OF_PERIOD, true, false),
        EErrCode.Advance_KeyClose or EErrCode.Advance_NotOpen => (PIN_OUT_ADVANCE_NOT_OPEN, true, false),
        EErrCode.Raid_OutOfPeriod => (PIN_OUT_RAID_OUT_OF_PERIOD, true, true),
        EErrCode.Raid_OutOfOenTime => (PIN_OUT_RAID_SCHEDULE_TIMEOUT, true, true),
        EErrCode.Raid_AlreadyBeat => (PIN_OUT_RAID_BEAT_RESCUE, true, true),
        EErrCode.Raid_OverRescue => (PIN_OUT_RAID_OVER_RESCUE, true, true),
        EErrCode.Raid_AlredyRescueCancel => (PIN_OUT_RAID_ALREADY_RESCUE_CANCEL, true, true),
        >= EErrCode.Raid_NotRaidbossCurrent and <= EErrCode.Raid_CanNotRescueTimeOver => (PIN_OUT_RAID_CAN_NOT_RESCUE_TIME_OVER, true, true),
        EErrCode.VS_NotAvailableUnit => (PIN_OUT_FAILED, true, true),
        EErrCode.Guild_NotJoined or (>= (EErrCode)27001 and <= (EErrCode)27007) or (EErrCode)27010 => (PIN_OUT_GUILDRAID_NEED_REFRESH, true, true),
        EErrCode.WorldRaid_OutOfPeriod => (PIN_OUT_WORLDRAID_OUT_OF_PERIOD, true, true),
        EErrCode.WorldRaid_EnabletimeOutOfPeriod or EErrCode.WorldRaid_AlreadyBeat => (PIN_OUT_WORLDRAID_NEED_REFRESH, true, true),
        EErrCode.NOT_OPEN_DRAGONGOD => (PIN_OUT_DRAGONGOD_OUT_OF_PERIOD, true, true),
        _ => (-1, false, false),
    };
}
