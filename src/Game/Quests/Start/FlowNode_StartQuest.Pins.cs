/*
 * Names the inputs and outputs of the node and the numbers by which code refers to them.
 * OnActivate compares its pinID with the PIN_IN values: SetMode derives the mode flags from it,
 * and IsStart tells which inputs begin a start. The PIN_OUT values go to GiveUp, Finish or
 * ActivateOutputLinks. Inputs and outputs share one range without a common value, and none is
 * negative, because Meaning uses -1 for an error without an output.
 */
namespace VIDA;

// The last number of an attribute is not the pin's value: Resume is pin 10 but has 51 here. A new
// pin needs both a constant and an attribute, and a new starting input also an entry in IsStart.
[Pin(PIN_IN_LOAD, "Load", PinTypes.Input, 1)]
[Pin(PIN_IN_LOAD_MULTI_PLAY, "LoadMultiPlay", PinTypes.Input, 2)]
[Pin(PIN_IN_LOAD_MULTI_TOWER, "LoadMultiTower", PinTypes.Input, 3)]
[Pin(PIN_IN_LOAD_VERSUS, "LoadVersus", PinTypes.Input, 4)]
[Pin(PIN_IN_LOAD_VERSUS_CPU, "LoadVersusCpu", PinTypes.Input, 5)]
[Pin(PIN_IN_LOAD_RANK_MATCH, "LoadRankMatch", PinTypes.Input, 6)]
[Pin(PIN_IN_LOAD_RANK_MATCH_NPC, "LoadRankMatchNpc", PinTypes.Input, 7)]
[Pin(PIN_IN_LOAD_RAID_BOSS, "LoadRaidBoss", PinTypes.Input, 8)]
[Pin(PIN_IN_LOAD_ORDEAL, "LoadOrdeal", PinTypes.Input, 9)]
[Pin(PIN_IN_LOAD_GENESIS_BOSS, "LoadGenesisBoss", PinTypes.Input, 10)]
[Pin(PIN_IN_LOAD_ADVANCE_BOSS, "LoadAdvanceBoss", PinTypes.Input, 11)]
[Pin(PIN_IN_LOAD_GUILD_RAID, "LoadGuildRaid", PinTypes.Input, 12)]
[Pin(PIN_IN_LOAD_GVG, "LoadGvG", PinTypes.Input, 13)]
[Pin(PIN_IN_LOAD_WORLD_RAID, "LoadWorldRaid", PinTypes.Input, 14)]
[Pin(PIN_IN_RESUME, "Resume", PinTypes.Input, 51)]
[Pin(PIN_IN_AUDIENCE_CONNECT, "AudienceConnect", PinTypes.Input, 101)]
[Pin(PIN_IN_AUDIENCE_START, "AudienceStart", PinTypes.Input, 102)]
[Pin(PIN_OUT_STARTED, "Started", PinTypes.Output, 201)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 202)]
[Pin(PIN_OUT_NO_MATCH_VERSION, "NoMatchVersion", PinTypes.Output, 203)]
[Pin(PIN_OUT_MULTI_MAINTENANCE, "MultiMaintenance", PinTypes.Output, 204)]
[Pin(PIN_OUT_NETWORK_SUCCESS, "NetworkSuccess", PinTypes.Output, 205)]
[Pin(PIN_OUT_COLOSEUM_RANK_MODIFY, "ColoRankModify", PinTypes.Output, 206)]
[Pin(PIN_OUT_MATCH_SUCCESS, "MatchSuccess", PinTypes.Output, 207)]
[Pin(PIN_OUT_NO_ROOM, "NoRoom", PinTypes.Output, 208)]
[Pin(PIN_OUT_NO_AUDIENCE_DATA, "NoAudienceData", PinTypes.Output, 209)]
[Pin(PIN_OUT_AUDIENCE_FAILED, "AudienceFailed", PinTypes.Output, 210)]
[Pin(PIN_OUT_AUDIENCE_FAILED_MAX, "AudienceFailedMax", PinTypes.Output, 211)]
[Pin(PIN_OUT_NOT_GPS_QUEST, "NotGpsQuest", PinTypes.Output, 212)]
[Pin(PIN_OUT_NOT_ROOM_MULTI_TOWER, "NotRoomMT", PinTypes.Output, 213)]
[Pin(PIN_OUT_QUEST_RESUME_FAILED_IS_REHASH, "QuestResumeFailed_IsRehash", PinTypes.Output, 214)]
[Pin(PIN_OUT_RAID_TIMEOUT, "RaidTimeOut", PinTypes.Output, 215)]
[Pin(PIN_OUT_RAID_OVER_RESCUE, "RaidOverRescue", PinTypes.Output, 216)]
[Pin(PIN_OUT_RAID_BEAT_RESCUE, "RaidBeatRescue", PinTypes.Output, 217)]
[Pin(PIN_OUT_RAID_OUT_OF_PERIOD, "RaidOutOfPeriod", PinTypes.Output, 218)]
[Pin(PIN_OUT_RAID_CAN_NOT_RESCUE_TIME_OVER, "RaidTimeOverRescue", PinTypes.Output, 219)]
[Pin(PIN_OUT_RAID_ALREADY_RESCUE_CANCEL, "RaidAlreadyRescueCancel", PinTypes.Output, 220)]
[Pin(PIN_OUT_GENESIS_OUT_OF_PERIOD, "GenesisOutOfPeriod", PinTypes.Output, 221)]
[Pin(PIN_OUT_RAID_SCHEDULE_TIMEOUT, "RaidScheduleTimeOut", PinTypes.Output, 222)]
[Pin(PIN_OUT_ADVANCE_NOT_OPEN, "AdvanceNotOpen", PinTypes.Output, 223)]
[Pin(PIN_OUT_GUILDRAID_NEED_REFRESH, "GuildRaidNeedRefresh", PinTypes.Output, 224)]
[Pin(PIN_OUT_WORLDRAID_NEED_REFRESH, "WorldRaidNeedRefresh", PinTypes.Output, 225)]
[Pin(PIN_OUT_WORLDRAID_OUT_OF_PERIOD, "WorldRaidOutOfPeriod", PinTypes.Output, 226)]
[Pin(PIN_OUT_STARTED_RESTORE_SET, "StartedRestorePositionSet", PinTypes.Output, 227)]
[Pin(PIN_OUT_DRAGONGOD_OUT_OF_PERIOD, "DragonGodOutOfPeriod", PinTypes.Output, 228)]
[Pin(PIN_OUT_DOWNLOAD_CANCEL, "Download Cancel", PinTypes.Output, 5000)]
[Pin(PIN_OUT_DOWNLOAD_TIMEOUT, "Download Timeout", PinTypes.Output, 5001)]
public partial class FlowNode_StartQuest
{
    // Sets none of the mode flags, and neither do the boss, ordeal, guild raid, GvG and world raid
    // inputs.
    public const int PIN_IN_LOAD = 0;
    // Takes the battle from GlobalVars.BtlID and doesn't look at QuestID.
    public const int PIN_IN_RESUME = 10;
    // Not a start for IsStart, so it neither enters the SceneChange section nor is held back while
    // the node is enabled.
    public const int PIN_IN_AUDIENCE_CONNECT = 20;
    // Uses the stream that AudienceConnect has opened, so that has to come first.
    public const int PIN_IN_AUDIENCE_START = 30;
    // Sets IsMultiPlay alone, as the multi tower input does.
    public const int PIN_IN_LOAD_MULTI_PLAY = 100;
    // Sets IsMultiPlay and IsMultiVersus.
    public const int PIN_IN_LOAD_VERSUS = 200;
    // Sets IsMultiPlay, IsMultiVersus and IsRankMatch.
    public const int PIN_IN_LOAD_RANK_MATCH = 250;
    // Sets IsRankMatch and IsVSCpuBattle but not IsMultiPlay, so no download question comes before
    // it.
    public const int PIN_IN_LOAD_RANK_MATCH_NPC = 251;
    public const int PIN_IN_LOAD_MULTI_TOWER = 500;
    public const int PIN_IN_LOAD_RAID_BOSS = 600;
    // Sets IsVSCpuBattle alone.
    public const int PIN_IN_LOAD_VERSUS_CPU = 700;
    public const int PIN_IN_LOAD_ORDEAL = 1000;
    public const int PIN_IN_LOAD_GENESIS_BOSS = 1200;
    public const int PIN_IN_LOAD_ADVANCE_BOSS = 1300;
    public const int PIN_IN_LOAD_GUILD_RAID = 1400;
    // GvGBattleMode follows the quest's IsGvG, not this input.
    public const int PIN_IN_LOAD_GVG = 1500;
    public const int PIN_IN_LOAD_WORLD_RAID = 1600;

    // Fires when the battle's scene has woken, and only if ReplaceScene is off: QuestLauncher
    // hands the quest over without firing an output.
    public const int PIN_OUT_STARTED = 1;
    // Used for a missing quest, for a kind that may not start, and after the message of
    // VS_NotAvailableUnit.
    public const int PIN_OUT_FAILED = 2;
    public const int PIN_OUT_NO_MATCH_VERSION = 3;
    public const int PIN_OUT_MULTI_MAINTENANCE = 4;
    // Says that the way to the battle is free, not that it has begun; the scene is loaded
    // afterwards. It also ends a successful AudienceConnect.
    public const int PIN_OUT_NETWORK_SUCCESS = 5;
    public const int PIN_OUT_COLOSEUM_RANK_MODIFY = 6;
    public const int PIN_OUT_MATCH_SUCCESS = 7;
    public const int PIN_OUT_NO_ROOM = 8;
    // The stream is fine, but the watched battle has no data yet.
    public const int PIN_OUT_NO_AUDIENCE_DATA = 9;
    public const int PIN_OUT_AUDIENCE_FAILED = 300;
    public const int PIN_OUT_AUDIENCE_FAILED_MAX = 301;
    public const int PIN_OUT_NOT_GPS_QUEST = 400;
    public const int PIN_OUT_NOT_ROOM_MULTI_TOWER = 501;
    public const int PIN_OUT_QUEST_RESUME_FAILED_IS_REHASH = 800;
    public const int PIN_OUT_RAID_TIMEOUT = 900;
    public const int PIN_OUT_RAID_OVER_RESCUE = 901;
    public const int PIN_OUT_RAID_BEAT_RESCUE = 902;
    public const int PIN_OUT_RAID_OUT_OF_PERIOD = 903;
    // Shared by a whole range of raid errors, from Raid_NotRaidbossCurrent to
    // Raid_CanNotRescueTimeOver.
    public const int PIN_OUT_RAID_CAN_NOT_RESCUE_TIME_OVER = 904;
    public const int PIN_OUT_RAID_ALREADY_RESCUE_CANCEL = 905;
    public const int PIN_OUT_RAID_SCHEDULE_TIMEOUT = 906;
    public const int PIN_OUT_GENESIS_OUT_OF_PERIOD = 1250;
    public const int PIN_OUT_ADVANCE_NOT_OPEN = 1260;
    public const int PIN_OUT_GUILDRAID_NEED_REFRESH = 1410;
    public const int PIN_OUT_WORLDRAID_NEED_REFRESH = 1610;
    public const int PIN_OUT_WORLDRAID_OUT_OF_PERIOD = 1620;
    // Fires in the middle of StartScene, just before the restore point is set, so the start goes
    // on after it.
    public const int PIN_OUT_STARTED_RESTORE_SET = 1710;
    public const int PIN_OUT_DRAGONGOD_OUT_OF_PERIOD = 1720;
    public const int PIN_OUT_DOWNLOAD_CANCEL = 5000;
    // Also the output when the download is declined, since CallOff ends here too.
    public const int PIN_OUT_DOWNLOAD_TIMEOUT = 5001;
}
