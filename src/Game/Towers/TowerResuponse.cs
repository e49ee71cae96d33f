using static VIDA.JSON_ReqTowerResuponse;

namespace VIDA;

/// <summary>How the player's climb of a tower stands, as the server last told it.</summary>
public partial class TowerResuponse
{
    /// <summary>From then on healing costs nothing.</summary>
    public long rtime;
    public Status? status;

    /// <summary>The floor to be fought next.</summary>
    public TowerFloorParam? currentFloor;
    public string? TowerID;
    public short reset_cost;

    /// <summary>How often the tower was begun anew.</summary>
    public byte round;

    /// <summary>The top is reached; only beginning anew leads on.</summary>
    public bool is_reset;

    /// <summary>As the how-manieth player the last battle reached the top.</summary>
    public int arrived_num;
    public int clear;
    public int speedRank, techRank;

    // This climb, and the best one.
    public int turn_num, died_num, retire_num, recover_num, challenge_num, lose_num, reset_num;
    public int spd_score, tec_score, ret_score, rcv_score, challenge_score, lose_score, reset_score;
    public RandDeckResult[]? lot_enemies;

    /// <summary>The best climb until the last battle ended.</summary>
    public int[] OldBestScore = new int[(int)TOWER_SCORE_TYPE.NUM];

    public sealed record Status(string fname, QuestStates state);

    /// <summary>What is graded, of this climb and of the best one.</summary>
    public int[] NowScore => [turn_num, died_num, retire_num, recover_num];
    public int[] BestScore => [spd_score, tec_score, ret_score, rcv_score];

    /// <summary>What stays when the tower is begun anew.</summary>
    public Json_RankStatus Best => new()
    {
        spd_rank = speedRank, tec_rank = techRank, spd_score = spd_score, tec_score = tec_score, ret_score = ret_score, rcv_score = rcv_score,
    };

    public long FreeRecoverTime => rtime;
    public TOWER_CLEAR_FLAG ClearFlag => (TOWER_CLEAR_FLAG)clear;
    public bool IsNotClear => ClearFlag == TOWER_CLEAR_FLAG.NOT_CLEAR;
    public bool IsFirstClear => ClearFlag == TOWER_CLEAR_FLAG.CLEAR_AND_SCORE && arrived_num > 0;
    public bool IsRoundClear => ClearFlag == TOWER_CLEAR_FLAG.CLEAR && arrived_num == 0;

    private static GameManager Hub => GameManager.Instance;

    public TowerFloorParam? GetCurrentFloor() => currentFloor;

    public void Deserialize(JSON_ReqTowerResuponse? json)
    {
        if (json == null) return;
        TowerID = GlobalVars.SelectedTowerID;
        rtime = json.rtime;
        reset_cost = json.reset_cost;
        round = json.round;
        is_reset = json.is_reset == 1;
        Deserialize(json.stats ?? (Hub.FindFirstTowerFloor(TowerID) is { } first ? new Json_TowerStatus { fname = first.iname, questStates = QuestStates.New } : null));
        Deserialize(json.pdeck);
        if (json.lot_enemies is { Length: > 0 }) lot_enemies = [.. json.lot_enemies];
        Deserialize(json.edeck);
        Deserialize(json.rank);
        UpdateCurrentFloor();
    }

    /// <summary>The floors below the named one are cleared, those above it new.</summary>
    public void Deserialize(Json_TowerStatus? json)
    {
        if (json == null) return;
        status = new Status(json.fname, json.questStates);
        if (Hub.FindTowerFloor(json.fname) is not { } reached) return;
        var quests = new List<QuestParam>();
        foreach (var (index, floor) in Hub.FindTowerFloors(reached.tower_id).Index())
        {
            floor.FloorIndex = (short)index;
            if (floor.GetQuestParam() is { } quest) quests.Add(quest);
        }
        foreach (var quest in quests)
        {
            (quest.state, quest.clear_missions) = (QuestStates.New, 0);
            Array.Clear(quest.mission_values ?? []); // an earlier climb may have left something
        }
        SetQuestState(quests, reached.GetQuestParam(), QuestStates.Cleared, recursive: true);
        reached.GetQuestParam()?.state = status.state;
    }

    public void Deserialize(Json_RankStatus? json)
    {
        if (json == null) return;
        turn_num = json.turn_num;
        died_num = json.died_num;
        retire_num = json.retire_num;
        recover_num = json.recovery_num;
        spd_score = json.spd_score;
        tec_score = json.tec_score;
        ret_score = json.ret_score;
        rcv_score = json.rcv_score;
        (challenge_num, lose_num, reset_num) = (json.challenge_num, json.lose_num, json.reset_num);
        (challenge_score, lose_score, reset_score) = (json.challenge_score, json.lose_score, json.reset_score);
        (speedRank, techRank) = (json.spd_rank, json.tec_rank);
    }

    public void SetQuestState(List<QuestParam> quests, QuestParam? quest, QuestStates state, bool recursive)
    {
        if (quest == null) return;
        quest.state = state;
        if (!recursive) return;
        foreach (string below in quest.cond_quests ?? []) SetQuestState(quests, quests.Find(other => other.iname == below), state, recursive);
    }

    public void UpdateCurrentFloor()
    {
        if (status == null)
        {
            currentFloor = Hub.FindFirstTowerFloor(GlobalVars.SelectedTowerID);
            return;
        }
        currentFloor = Hub.FindTowerFloor(status.fname);
        DebugUtility.Assert(currentFloor != null, $"フロア [{status.fname}] が見つかりません");
        if (currentFloor != null && status.state == QuestStates.Cleared) currentFloor = Hub.FindNextTowerFloor(currentFloor.tower_id, currentFloor.iname) ?? currentFloor;
    }

    /// <summary>The price falls minute by minute, and is nothing from a minute before the free time on.</summary>
    public int CalcRecoverCost() => Hub.FindTower(TowerID) is { } tower
        ? RecoverCost(TimeManager.FromUnixTime(rtime) - TimeManager.ServerTime, tower.unit_recover_minute, tower.unit_recover_coin)
        : 0;

    /// <summary>The same rule for client and server.</summary>
    public static int RecoverCost(TimeSpan untilFree, int minutes, int coins)
    {
        double left = Math.Ceiling(untilFree.TotalMinutes - 1);
        return left <= 0 ? 0 : left >= minutes ? coins : (int)Math.Ceiling(left / minutes * coins);
    }
}
