using static VIDA.FlowNode_StartQuest;

namespace Content.Kit;

/// <summary>Answers that few rooms need to hear, for <c>Ignores</c>.</summary>
public static class Unheard
{
    /// <summary>Of whoever starts a battle: most only come of one kind of quest.</summary>
    public static readonly PinRef[] OfStart =
    [
        PIN_OUT_STARTED, PIN_OUT_STARTED_RESTORE_SET, PIN_OUT_NETWORK_SUCCESS, PIN_OUT_MATCH_SUCCESS, PIN_OUT_FAILED,
        PIN_OUT_DOWNLOAD_CANCEL, PIN_OUT_DOWNLOAD_TIMEOUT, PIN_OUT_QUEST_RESUME_FAILED_IS_REHASH, PIN_OUT_COLOSEUM_RANK_MODIFY,
        PIN_OUT_NO_MATCH_VERSION, PIN_OUT_MULTI_MAINTENANCE, PIN_OUT_NO_ROOM, PIN_OUT_NOT_ROOM_MULTI_TOWER,
        PIN_OUT_NO_AUDIENCE_DATA, PIN_OUT_AUDIENCE_FAILED, PIN_OUT_AUDIENCE_FAILED_MAX,
        PIN_OUT_NOT_GPS_QUEST, PIN_OUT_GENESIS_OUT_OF_PERIOD, PIN_OUT_ADVANCE_NOT_OPEN, PIN_OUT_DRAGONGOD_OUT_OF_PERIOD,
        PIN_OUT_RAID_TIMEOUT, PIN_OUT_RAID_SCHEDULE_TIMEOUT, PIN_OUT_RAID_OUT_OF_PERIOD, PIN_OUT_RAID_OVER_RESCUE, PIN_OUT_RAID_BEAT_RESCUE,
        PIN_OUT_RAID_CAN_NOT_RESCUE_TIME_OVER, PIN_OUT_RAID_ALREADY_RESCUE_CANCEL,
        PIN_OUT_GUILDRAID_NEED_REFRESH, PIN_OUT_WORLDRAID_NEED_REFRESH, PIN_OUT_WORLDRAID_OUT_OF_PERIOD,
    ];

    /// <summary>Of whoever fetches the progress in quests: that an event has closed.</summary>
    public static readonly PinRef[] OfProgress =
    [
        "Reset to Title", FlowNode_ReqBtlCom.PIN_OUT_GENESIS_OUT_OF_PERIOD, FlowNode_ReqBtlCom.PIN_OUT_ADVANCE_NOT_OPEN, FlowNode_ReqBtlCom.PIN_OUT_DRAGONGOD_NOT_OPEN,
    ];

    /// <summary>Of whoever sells stamina, who says why not.</summary>
    public static readonly PinRef[] OfStamina =
        [FlowNode_BuyStamina.PIN_OUT_STAMINA_FULL, FlowNode_BuyStamina.PIN_OUT_NOT_ENOUGH_COIN, FlowNode_BuyStamina.PIN_OUT_BUY_LIMIT, "Close"];
}
