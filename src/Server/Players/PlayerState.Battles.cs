namespace Server.Players;

internal sealed partial class PlayerState
{
    /// <summary>Whole crews by their strength.</summary>
    public const string PowerBoard = "power";

    /// <summary>How far the player came in each quest.</summary>
    public Section<JSON_QuestProgress> Quests { get; } = new("quests", static quest => quest.i) { Moments = [nameof(JSON_QuestProgress.n)] };

    /// <summary>Today's tries at the story's extra quests, which share them.</summary>
    public Single<JSON_StoryExChallengeCount> ExtraTries { get; } = new("story_ex_challenge");

    /// <summary>The battle that was begun and has not ended.</summary>
    public Single<Json_Battle> Battle { get; } = new("_battle") { Moments = [nameof(Json_BtlInfo.start_at), nameof(JSON_RaidBossInfo.start_time)] };

    /// <summary>The battle that was won last. Its party can still be shown to others.</summary>
    public Single<Json_Battle> Won { get; } = new("_won");

    /// <summary>The last victory in each quest that the player chose to show to others.</summary>
    public Section<BattleRecord> Records { get; } = new("_records", static record => record.Quest) { Marks = static record => [new(BattleRecord.BoardOf(record.Quest), record.At)] };

    /// <summary>The best score in each quest that is ranked, or was a month ago.</summary>
    public Section<QuestScore> QuestScores { get; } = new("_questScores", static score => QuestScore.KeyOf(score.Schedule, score.Quest))
    {
        Marks = static score => [new(QuestScore.BoardOf(score.Schedule, score.Quest), QuestScore.MarkOf(score.Main, score.Sub))],
    };

    /// <summary>How strong the player says the crew is, by element.</summary>
    public Section<ReqCombatPowerUpdate.Request.CombatPowers> Powers { get; } = new("_powers", static power => power.type) { Marks = static power => power.type == "TOTAL" ? [new(PowerBoard, power.power)] : [] };

    /// <summary>Quests and chapters that were opened by strength, with the strength that did it.</summary>
    public Section<JSON_QuestCombatPower> OpenedQuests { get; } = new("_openedQuests", static quest => quest.i);
    public Section<JSON_AreaCombatPower> OpenedAreas { get; } = new("_openedAreas", static area => area.i);

    /// <summary>What units wear in those parties that have their own outfits.</summary>
    public Section<JSON_PartyOverWrite> Decks { get; } = new("party_decks", static deck => $"{deck.ptype}/{deck.party_no}");

    /// <summary>Kind of party and unit, where the player has dressed the unit for that kind.</summary>
    public Single<HashSet<string>> Tailored { get; } = new("_tailored");

    public sealed class QuestScore
    {
        public int Schedule;
        public string Quest = "";

        /// <summary>The actions it took, and the strength of the party.</summary>
        public int Main, Sub;
        public Json_Unit[] Crew = [];
        public Json_Support? Friend;

        public static string KeyOf(int schedule, string quest) => $"{schedule}/{quest}";

        public static string BoardOf(int schedule, string quest) => "quest/" + KeyOf(schedule, quest);

        /// <summary>Fewer actions come first, and then weaker parties.</summary>
        public static long MarkOf(int main, int sub) => -((long)main << 32) - sub;
    }

    public sealed class BattleRecord
    {
        public string Quest = "";
        public long At;
        public int[] Achieved = [];
        public Json_Unit[] Crew = [];
        public Json_Support? Friend;
        public RecentPartyList.JSON_Item[] Items = [];

        public static string BoardOf(string quest) => "won/" + quest;
    }
}
