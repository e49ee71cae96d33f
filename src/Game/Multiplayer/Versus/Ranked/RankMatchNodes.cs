using static VIDA.Network;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Asks once a day how the last season ended.</summary>
[Pin(PIN_IN_REQUEST, "Req", Input), Pin(PIN_OUT_YES, "Yes", Output), Pin(PIN_OUT_NO, "No", Output), Pin(PIN_OUT_NO_MATCH_VERSION, "NoMatchVersion", Output)]
[Pin(PIN_OUT_MULTI_MAINTENANCE, "MultiMaintenance", Output)]
public class FlowNode_ReqRankMatchReward : RequestNode<ReqRankMatchReward.Response>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_YES = 1, PIN_OUT_NO = 2, PIN_OUT_NO_MATCH_VERSION = 5000, PIN_OUT_MULTI_MAINTENANCE = 6000;

    private bool isChecked, isSettled;

    private static int Today => TimeManager.ServerTime is var now ? now.Year * 10000 + now.Month * 100 + now.Day : 0;

    public override void OnActivate(int pinID)
    {
        if (isChecked) return;
        isChecked = true;
        if (PlayerPrefsUtility.GetInt(PlayerPrefsUtility.RANKMATCH_SEASON_REWARD_RECEIVE_DATE) < Today) Send(Ask, PIN_OUT_YES);
        else Finish(PIN_OUT_NO);
    }

    protected override WebAPI Ask() => new ReqRankMatchReward();

    protected override void Take(ReqRankMatchReward.Response body)
    {
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.RANKMATCH_SEASON_REWARD_RECEIVE_DATE, Today, true);
        isSettled = body.rank != 0;
        if (!isSettled) return;
        Player.mRankMatchSeasonResult.Deserialize(body);
        GlobalVars.RankMatchSeasonReward = [Hub.GetVersusRankClassRewardList(body.reward.ranking), Hub.GetVersusRankClassRewardList(body.reward.type)];
    }

    protected override void Done(int pin) => Finish(isSettled ? PIN_OUT_YES : PIN_OUT_NO);

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.MultiVersionMismatch or EErrCode.VS_Version => Leave(PIN_OUT_NO_MATCH_VERSION),
        EErrCode.MultiMaintenance or EErrCode.VsMaintenance or EErrCode.MultiVersionMaintenance or EErrCode.MultiTowerMaintenance => Leave(PIN_OUT_MULTI_MAINTENANCE),
        _ => Leave(PIN_OUT_NO), // a season's end is told another day
    };
}

/// <summary>Brings how far the season's missions are.</summary>
[Pin(PIN_IN_REQUEST, "Get", Input), Pin(PIN_OUT_SUCCESS, "Success", Output), Pin(PIN_OUT_OUT_OF_DATE, "OutOfDate", Output)]
[Pin(PIN_OUT_NO_MATCH_VERSION, "NoMatchVersion", Output), Pin(PIN_OUT_MULTI_MAINTENANCE, "MultiMaintenance", Output)]
public class FlowNode_MP_API_RankMatchMissionProgress : RequestNode<ReqRankMatchMission.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101, PIN_OUT_OUT_OF_DATE = 4802, PIN_OUT_NO_MATCH_VERSION = 5000, PIN_OUT_MULTI_MAINTENANCE = 6000;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    /// <summary>An answer that tells of none leaves what was known.</summary>
    public static void Read(ReqRankMatchMission.Response answer)
    {
        if (answer.missionprogs is not { } missions) return;
        Player.RankMatchMissionState = [.. MasterRows.Each(missions, static (RankMatchMissionState state, ReqRankMatchMission.MissionProgress entry) =>
            state.Deserialize(entry.iname, entry.prog, entry.rewarded_at))];
    }

    protected override WebAPI Ask() => new ReqRankMatchMission();

    protected override void Take(ReqRankMatchMission.Response body) => Read(body);

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.OutOfDateQuest => Leave(PIN_OUT_OUT_OF_DATE),
        EErrCode.MultiVersionMismatch or EErrCode.VS_Version => Leave(PIN_OUT_NO_MATCH_VERSION),
        EErrCode.MultiMaintenance or EErrCode.VsMaintenance or EErrCode.MultiVersionMaintenance or EErrCode.MultiTowerMaintenance => Leave(PIN_OUT_MULTI_MAINTENANCE),
        _ => OnFailed,
    };
}

/// <summary>Whether the party can be sent into a ranked match as it is.</summary>
[Pin(PINID_CHECK_UNIT_SLOT, "Check Unit Slot", Input), Pin(PINID_UNIT_SLOT_OK, "Unit Slot OK", Output), Pin(PINID_UNIT_SLOT_NG, "Unit Slot NG", Output)]
[Pin(PINID_UNIT_PLACE_NG, "Unit Place NG", Output), Pin(PINID_UNIT_SAME_NG, "Unit Same NG", Output)]
public class FlowNode_CheckRankMatchUnitSlot : RoomNode
{
    public const int PINID_CHECK_UNIT_SLOT = 120, PINID_UNIT_SLOT_OK = 200, PINID_UNIT_SLOT_NG = 201, PINID_UNIT_PLACE_NG = 202, PINID_UNIT_SAME_NG = 203;

    public override void OnActivate(int pinID)
    {
        var party = Hub.Player.Partys[(int)PlayerPartyTypes.RankMatch];
        UnitData?[] units = [.. Enumerable.Range(0, party.VSWAITMEMBER_START).Select(slot => Hub.Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(slot)))];
        if (units.Contains(null)) ActivateOutputLinks(PINID_UNIT_SLOT_NG);
        else if (units.Index().DistinctBy(static one => PhotonPlayerData.PlaceOf(one.Index, true)).Count() < units.Length) ActivateOutputLinks(PINID_UNIT_PLACE_NG);
        else if (UnitSameGroupParam.IsSameUnitInParty(units) is { Count: > 0 } groups)
            Refuse("sys.PARTY_SAMEUNIT_INPARTY", string.Join(LocalizedText.Get("sys.PARTYEDITOR_SAMEUNIT_PLUS"), groups.Select(static group => group.GetGroupUnitAllNameText())));
        else if (RankMatchManager.Instance is { } season && !Array.TrueForAll(units, season.IsUnitCond)) Refuse("sys.PARTY_UNITNOTPOSSIBLE_INPARTY");
        else ActivateOutputLinks(PINID_UNIT_SLOT_OK);
    }

    private void Refuse(string why, params object[] values) => UIUtility.NegativeSystemMessage("", LocalizedText.Get(why, values), _ => ActivateOutputLinks(PINID_UNIT_SAME_NG));
}

[Pin(PIN_IN_CHECK, "Check", Input), Pin(PIN_OUT_YES, "Yes", Output), Pin(PIN_OUT_NO, "No", Output)]
public class FlowNode_MP_IsEnoughRankMatchBP : RoomNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_YES = 100, PIN_OUT_NO = 101;

    public override void OnActivate(int pinID) => ActivateOutputLinks(Hub.Player.RankMatchBattlePoint > 0 ? PIN_OUT_YES : PIN_OUT_NO);
}

/// <summary>Whether a season runs, is being reckoned up, or is paid.</summary>
[Pin(PIN_IN_TEST, "Test", Input), Pin(PIN_OUT_OPEN, "Open", Output), Pin(PIN_OUT_AGGREGATING, "Aggregating", Output), Pin(PIN_OUT_REWARDING, "Rewarding", Output)]
public class FlowNode_MP_JudgeRankMatchSchedule : RoomNode
{
    public const int PIN_IN_TEST = 1, PIN_OUT_OPEN = 10, PIN_OUT_AGGREGATING = 11, PIN_OUT_REWARDING = 12;

    public override void OnActivate(int pinID) => ActivateOutputLinks(
        Hub.RankMatchScheduleId > 0 ? PIN_OUT_OPEN : Hub.RankMatchRankingStatus == ReqRankMatchStatus.RankingStatus.Aggregating ? PIN_OUT_AGGREGATING : PIN_OUT_REWARDING);
}

[Pin(PIN_IN_IS_OPEN_RANKMATCH, "Is open RankMatch", Input), Pin(PIN_OUT_YES, "Yes", Output), Pin(PIN_OUT_NO, "No", Output)]
public class FlowNode_MP_VersusIsOpenRankMatch : RoomNode
{
    public const int PIN_IN_IS_OPEN_RANKMATCH = 1, PIN_OUT_YES = 201, PIN_OUT_NO = 202;

    public override void OnActivate(int pinID) => ActivateOutputLinks(Hub.CheckRankMatchBegin() ? PIN_OUT_YES : PIN_OUT_NO);
}

/// <summary>Shows the units of one side of a match: of those who have met, or of the player and the machine.</summary>
[Pin(PIN_IN_SET, "Set", Input), Pin(PIN_OUT_SET, "Out", Output)]
public class FlowNode_MP_BindRankMatchUnit : RoomNode
{
    public const int PIN_IN_SET = 1, PIN_OUT_SET = 11;

    public GameObject[] Targets = [];
    public TargetType Type;

    public enum TargetType { Player, Enemy }

    public override void OnActivate(int pinID)
    {
        var players = Room.StartedPlayers is { Count: > 0 } started ? started : Room.GetCurrentRoomPlayerList();
        var side = players.Find(player => player.data.UID == PhotonPlayerData.OwnUID == (Type == TargetType.Player))?.data;
        UnitData?[] units = side is not null ? Array.ConvertAll(side.units ?? [], static entry => entry.unit)
            : !Hub.IsVSCpuBattle ? []
            : Type == TargetType.Enemy ? GlobalVars.VersusCpu.Get()?.Units ?? []
            : Array.ConvertAll(PhotonPlayerData.Create().units, static entry => entry.unit);
        foreach (var (i, target) in Targets.Index())
        {
            DataSource.Bind(target, units.ElementAtOrDefault(i));
            target.SetActive(units.ElementAtOrDefault(i) is not null);
            GameParameter.UpdateAll(target);
        }
        ActivateOutputLinks(PIN_OUT_SET);
    }
}

/// <summary>From the moment in which an opponent is sought, the party is announced and stays as it is.</summary>
[Pin(PIN_INPUT_TRUE, "True", Input), Pin(PIN_INPUT_FALSE, "False", Input), Pin(PIN_OUTPUT_END, "End", Output)]
public class FlowNode_SetRankMatchAttackble : FlowNode
{
    public const int PIN_INPUT_TRUE = 0, PIN_INPUT_FALSE = 1, PIN_OUTPUT_END = 10;

    public override void OnActivate(int pinID)
    {
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.RANKMATCH_SELECED_ONLY, pinID == PIN_INPUT_TRUE ? 1 : 0);
        ActivateOutputLinks(PIN_OUTPUT_END);
    }
}

/// <summary>Whether that holds just now.</summary>
[Pin(PIN_IN_CHECK, "Start", Input), Pin(PIN_OUT_YES, "True", Output), Pin(PIN_OUT_NO, "False", Output)]
public class FlowNode_IsVersusLimitPartyEdit : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_YES = 10, PIN_OUT_NO = 20;

    public override void OnActivate(int pinID) =>
        ActivateOutputLinks(pinID == PIN_IN_CHECK && RankMatchManager.Instance is not null && PlayerPrefsUtility.GetInt(PlayerPrefsUtility.RANKMATCH_SELECED_ONLY) == 1 ? PIN_OUT_YES : PIN_OUT_NO);
}
