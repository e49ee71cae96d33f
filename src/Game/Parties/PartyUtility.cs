using static VIDA.PartyWindow2;

namespace VIDA;

/// <summary>What party screens and the player's data share about teams.</summary>
public static partial class PartyUtility
{
    /// <summary>So many levels above a quest's, a party's first try seldom fails, whoever is in it.</summary>
    private const int WinsAlone = 5;

    private const int LevelsARank = 2;

    /// <summary>So many times a quest's level is the most that a borrowed unit counts for.</summary>
    private const int MostHelp = 2;

    private static PlayerData Player => GameManager.Instance.Player;

    /// <summary>The kind of party screen that a quest asks for.</summary>
    public static EditPartyTypes GetEditPartyTypes(QuestParam quest) => quest.type switch
    {
        QuestTypes.Multi or QuestTypes.MultiGps => EditPartyTypes.MP,
        QuestTypes.Character => EditPartyTypes.Character,
        QuestTypes.Tower => EditPartyTypes.Tower,
        QuestTypes.VersusFree or QuestTypes.VersusRank => EditPartyTypes.Versus,
        QuestTypes.StoryExtra => EditPartyTypes.StoryExtra,
        QuestTypes.RankMatch => EditPartyTypes.RankMatch,
        QuestTypes.Raid => EditPartyTypes.Raid,
        QuestTypes.GuildRaid => EditPartyTypes.GuildRaid,
        QuestTypes.GvG => EditPartyTypes.GvG,
        QuestTypes.WorldRaid => EditPartyTypes.WorldRaid,
        QuestTypes.Event or QuestTypes.Gps or QuestTypes.Beginner or QuestTypes.GenesisStory or QuestTypes.GenesisBoss or QuestTypes.AdvanceStory
            or QuestTypes.AdvanceBoss or QuestTypes.UnitRental or QuestTypes.CombatPower or QuestTypes.DragonGod or QuestTypes.PointEvent => EditPartyTypes.Event,
        _ => EditPartyTypes.Auto,
    };

    /// <summary>Quests in which the story's hero comes by himself, so that nobody else may bring him.</summary>
    public static bool IsHeloQuest(QuestParam? quest) =>
        quest?.type is QuestTypes.Story or QuestTypes.Free or QuestTypes.Character or QuestTypes.StoryExtra;

    public static bool IsHeroesAvailable(EditPartyTypes type, QuestParam? quest) => type != EditPartyTypes.Normal;

    public static bool IsSoloStoryParty(QuestParam? quest) =>
        IsHeloQuest(quest) && quest!.EntryCondition is { unit: [var allowed] } && quest.units.GetList() is [var own] && own == allowed;

    public static bool IsSoloStoryOrEventParty(QuestParam? quest) =>
        quest is { EntryCondition.unit: not null, UseFixEditor: true, type: QuestTypes.Event or QuestTypes.Beginner } && quest.units.GetList() != null;

    /// <summary>Where the window of recommended teams lists a kind.</summary>
    public static int RecommendTypeToComparatorOrder(GlobalVars.RecommendType type) => type switch
    {
        GlobalVars.RecommendType.Hp => 1,
        >= GlobalVars.RecommendType.Attack and < GlobalVars.RecommendType.Hp => (int)type + 1,
        _ => 0,
    };

    public static UnitData? FindUnit(UnitData? unit, List<UnitData>? ownUnits) =>
        unit != null && ownUnits?.Exists(own => own.UniqueID == unit.UniqueID) == true ? unit : null;

    public static UnitData? FindUnit(long uniqueID, List<UnitData> ownUnits) => ownUnits.FindLast(own => own.UniqueID == uniqueID);

    public static int CalcTotalCombatPower(IEnumerable<UnitData?> units) => units.Sum(static unit => unit?.CalcTotalParameter() ?? 0);

    public static int CalcTotalCombatPower(IEnumerable<UnitData?>? units, SupportData? support, List<UnitData>? guests) =>
        CalcTotalCombatPower([.. units ?? [], support?.Unit, .. guests ?? []]);

    public static int CalcTotalCombatPower(PartyEditData team, List<UnitData> ownUnits, SupportData? support, List<UnitData>? guests, int lockedSlots = 0) =>
        CalcTotalCombatPower(Fighting(team, ownUnits, lockedSlots), support, guests);

    public static int CalcTotalAttack(IEnumerable<UnitData?> units) => units.Sum(static unit => unit == null ? 0 : unit.Status.param.atk + unit.Status.param.mag);

    public static int CalcTotalAttack(PartyEditData team, List<UnitData> ownUnits, SupportData? support, List<UnitData>? guests, int lockedSlots = 0) =>
        CalcTotalAttack(Fighting(team, ownUnits, lockedSlots).Append(support?.Unit).Concat(guests ?? []));

    /// <summary>
    /// "Can I win?" Everybody in front needs the level that the quest recommends: one hero doesn't carry three newcomers, unless they are far above it even
    /// as a mean. An empty place has none, and each rank that a job lacks costs its unit as much as two levels.
    /// </summary>
    /// <param name="friend">
    /// Whoever was borrowed fights beside them, and so makes up for the weakest. And where nobody lacks a rank, five need no more levels in all than four.
    /// </param>
    public static bool IsReadyFor(QuestParam quest, UnitData?[] front, UnitData? friend = null)
    {
        int rank = Sparring.JobRankAt(quest.lv);
        int[] levels = Array.ConvertAll(front, Worth);
        if (friend is not null)
        {
            int help = Math.Min(Worth(friend), MostHelp * quest.lv);
            if (Array.TrueForAll(front, unit => unit?.CurrentJob?.Rank >= rank) && levels.Sum() + help >= levels.Length * quest.lv) return true;
            levels = [.. levels.Append(Worth(friend)).Order().Skip(1)];
        }
        return levels.Length > 0 && (levels.Min() >= quest.lv || levels.Average() >= quest.lv + WinsAlone);

        int Worth(UnitData? unit) => unit is null ? 0 : unit.CalcLevel() - LevelsARank * Math.Max(0, rank - (unit.CurrentJob?.Rank ?? 0));
    }

    private static IEnumerable<UnitData?> Fighting(PartyEditData team, List<UnitData> ownUnits, int lockedSlots) =>
        team.Units.Where((_, slot) => (lockedSlots >> slot & 1) == 0).Select(unit => FindUnit(unit, ownUnits));
}
