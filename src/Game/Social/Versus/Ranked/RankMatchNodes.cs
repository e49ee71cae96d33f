/*
 * Serves the ranked match screens with requests for the last season's result and the mission
 * progress, with checks of party, battle points and schedule, and with the units to show. The
 * requests build their call in Ask, store the reply in Take and turn refusals into pins in On,
 * while the checks answer from values already held. The schedule checks read what the ranked
 * status and start requests left in Hub, so those must have run before.
 */
using static VIDA.Network;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Asks once a day how the last season ended.</summary>
[Pin(0, "Req", Input), Pin(1, "Yes", Output), Pin(2, "No", Output), Pin(5000, "NoMatchVersion", Output), Pin(6000, "MultiMaintenance", Output)]
public class FlowNode_ReqRankMatchReward : RequestNode<ReqRankMatchReward.Response>
{
    /// <summary>
    /// isSettled carries from Take to Done whether the reply held a rank.
    /// </summary>
    private bool isChecked, isSettled;

    /// <summary>
    /// Packs the day into one number that grows with time: month 3 and day 5 add 305 to the year
    /// times 10000, so a later day compares greater.
    /// </summary>
    private static int Today => TimeManager.ServerTime is var now ? now.Year * 10000 + now.Month * 100 + now.Day : 0;

    public override void OnActivate(int pinID)
    {
        // A second activation of the same node returns without firing any pin.
        if (isChecked) return;
        isChecked = true;
        // Asks only if the stored day lies before today; the same day leads straight to No.
        if (PlayerPrefsUtility.GetInt(PlayerPrefsUtility.RANKMATCH_SEASON_REWARD_RECEIVE_DATE) < Today) Send(Ask, 1);
        else Finish(2);
    }

    protected override WebAPI Ask() => new ReqRankMatchReward();

    protected override void Take(ReqRankMatchReward.Response body)
    {
        // Stored for any reply that is taken, even one with rank 0, so the question is not put
        // again that day.
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.RANKMATCH_SEASON_REWARD_RECEIVE_DATE, Today, true);
        // With rank 0 the result and the rewards known before stay untouched.
        isSettled = body.rank != 0;
        if (!isSettled) return;
        var result = Player.mRankMatchSeasonResult;
        (result.mScheduleId, result.mScore, result.mRank, result.mClass) = (body.schedule_id, body.score, body.rank, (RankMatchClass)body.type);
        // Index 0 holds the rewards for the ranking, index 1 those for the class.
        GlobalVars.RankMatchSeasonReward = [Hub.GetVersusRankClassRewardList(body.reward.ranking), Hub.GetVersusRankClassRewardList(body.reward.type)];
    }

    /// <summary>
    /// Ignores the pin given to Send, since only the reply tells Yes from No.
    /// </summary>
    protected override void Done(int pin) => Finish(isSettled ? 1 : 2);

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.MultiVersionMismatch or EErrCode.VS_Version => Leave(5000),
        EErrCode.MultiMaintenance or EErrCode.VsMaintenance or EErrCode.MultiVersionMaintenance or EErrCode.MultiTowerMaintenance => Leave(6000),
        _ => Leave(2), // a season's end is told another day
    };
}

/// <summary>Brings how far the season's missions are.</summary>
[Pin(1, "Get", Input), Pin(101, "Success", Output), Pin(4802, "OutOfDate", Output), Pin(5000, "NoMatchVersion", Output), Pin(6000, "MultiMaintenance", Output)]
public class FlowNode_MP_API_RankMatchMissionProgress : RequestNode<ReqRankMatchMission.Response>
{
    protected override (int Input, int Output) Way => (1, 101);

    /// <summary>
    /// Replaces the whole list, so missions that the answer lacks are gone; a null array gives an
    /// empty list.
    /// </summary>
    public static void Read(ReqRankMatchMission.Response answer) => Player.RankMatchMissionState = [.. (answer.missionprogs ?? []).Select(static entry =>
    {
        var state = new RankMatchMissionState();
        state.Deserialize(entry.iname, entry.prog, entry.rewarded_at);
        return state;
    })];

    protected override WebAPI Ask() => new ReqRankMatchMission();

    protected override void Take(ReqRankMatchMission.Response body) => Read(body);

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.OutOfDateQuest => Leave(4802),
        EErrCode.MultiVersionMismatch or EErrCode.VS_Version => Leave(5000),
        EErrCode.MultiMaintenance or EErrCode.VsMaintenance or EErrCode.MultiVersionMaintenance or EErrCode.MultiTowerMaintenance => Leave(6000),
        _ => OnFailed,
    };
}

/// <summary>Whether the party can be sent into a ranked match as it is.</summary>
[Pin(120, "Check Unit Slot", Input), Pin(200, "Unit Slot OK", Output), Pin(201, "Unit Slot NG", Output), Pin(202, "Unit Place NG", Output), Pin(203, "Unit Same NG", Output)]
public class FlowNode_CheckRankMatchUnitSlot : RoomNode
{
    public override void OnActivate(int pinID)
    {
        var party = Hub.Player.Partys[(int)PlayerPartyTypes.RankMatch];
        // One entry for each slot below VSWAITMEMBER_START, with null where no unit is found.
        // Nulls are answered first with 201, so the later checks see only real units.
        UnitData?[] units = [.. Enumerable.Range(0, party.VSWAITMEMBER_START).Select(slot => Hub.Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(slot)))];
        if (units.Contains(null)) ActivateOutputLinks(201);
        else if (units.Index().DistinctBy(static one => PhotonPlayerData.PlaceOf(one.Index, true)).Count() < units.Length) ActivateOutputLinks(202);
        else if (RankMatchManager.Instance is { } season && !Array.TrueForAll(units, season.IsUnitCond))
            UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.PARTY_UNITNOTPOSSIBLE_INPARTY"), _ => ActivateOutputLinks(203));
        else ActivateOutputLinks(200);
    }
}

[Pin(0, "Check", Input), Pin(100, "Yes", Output), Pin(101, "No", Output)]
public class FlowNode_MP_IsEnoughRankMatchBP : RoomNode
{
    public override void OnActivate(int pinID) => ActivateOutputLinks(Hub.Player.RankMatchBattlePoint > 0 ? 100 : 101);
}

/// <summary>Whether a season runs, is being reckoned up, or is paid.</summary>
[Pin(1, "Test", Input), Pin(10, "Open", Output), Pin(11, "Aggregating", Output), Pin(12, "Rewarding", Output)]
public class FlowNode_MP_JudgeRankMatchSchedule : RoomNode
{
    /// <summary>
    /// A positive schedule id means Open whatever the status says. Without one, every status other
    /// than Aggregating counts as Rewarding.
    /// </summary>
    public override void OnActivate(int pinID) => ActivateOutputLinks(
        Hub.RankMatchScheduleId > 0 ? 10 : Hub.RankMatchRankingStatus == ReqRankMatchStatus.RankingStatus.Aggregating ? 11 : 12);
}

[Pin(1, "Is open RankMatch", Input), Pin(201, "Yes", Output), Pin(202, "No", Output)]
public class FlowNode_MP_VersusIsOpenRankMatch : RoomNode
{
    public override void OnActivate(int pinID)
    {
        // Renews the shared flag as well as answering. The end is exclusive, and an expiry of 0,
        // left by a reply without a schedule, gives No.
        Hub.RankMatchBegin = GetServerTime() < Hub.RankMatchExpiredTime;
        ActivateOutputLinks(Hub.RankMatchBegin ? 201 : 202);
    }
}

/// <summary>Shows the units of one side of a match: of those who have met, or of the player and the machine.</summary>
[Pin(1, "Set", Input), Pin(11, "Out", Output)]
public class FlowNode_MP_BindRankMatchUnit : RoomNode
{
    public GameObject[] Targets = [];
    public TargetType Type;

    public enum TargetType { Player, Enemy }

    public override void OnActivate(int pinID)
    {
        // The list from the start of the match is preferred; the room's current list serves only
        // when that one is null or empty.
        var players = Room.StartedPlayers is { Count: > 0 } started ? started : Room.GetCurrentRoomPlayerList();
        // Compares two truths: for Player the UID must be the own one, for Enemy it must not be.
        var side = players.Find(player => player.data.UID == PhotonPlayerData.OwnUID == (Type == TargetType.Player))?.data;
        // Without a record for the side, only a CPU battle still yields units, the machine's or
        // the player's own; otherwise the list is empty and every target is hidden.
        UnitData?[] units = side is not null ? Array.ConvertAll(side.units ?? [], static entry => entry.unit)
            : !Hub.IsVSCpuBattle ? []
            : Type == TargetType.Enemy ? GlobalVars.VersusCpu.Get()?.Units ?? []
            : Array.ConvertAll(PhotonPlayerData.Create().units, static entry => entry.unit);
        foreach (var (i, target) in Targets.Index())
        {
            // With two units and three targets, the third is bound to null and switched off; units
            // beyond the targets are not shown.
            DataSource.Bind(target, units.ElementAtOrDefault(i));
            target.SetActive(units.ElementAtOrDefault(i) is not null);
            GameParameter.UpdateAll(target);
        }
        ActivateOutputLinks(11);
    }
}

/// <summary>From the moment in which an opponent is sought, the party is announced and stays as it is.</summary>
[Pin(0, "True", Input), Pin(1, "False", Input), Pin(10, "End", Output)]
public class FlowNode_SetRankMatchAttackble : FlowNode
{
    public override void OnActivate(int pinID)
    {
        // Kept in the preferences, where FlowNode_IsVersusLimitPartyEdit reads it.
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.RANKMATCH_SELECED_ONLY, pinID == 0 ? 1 : 0);
        ActivateOutputLinks(10);
    }
}

/// <summary>Whether that holds just now.</summary>
[Pin(0, "Start", Input), Pin(10, "True", Output), Pin(20, "False", Output)]
public class FlowNode_IsVersusLimitPartyEdit : FlowNode
{
    /// <summary>
    /// The stored 1 counts only while a RankMatchManager exists, so a value left from earlier does
    /// not bind the party elsewhere.
    /// </summary>
    public override void OnActivate(int pinID) =>
        ActivateOutputLinks(RankMatchManager.Instance is not null && PlayerPrefsUtility.GetInt(PlayerPrefsUtility.RANKMATCH_SELECED_ONLY) == 1 ? 10 : 20);
}
