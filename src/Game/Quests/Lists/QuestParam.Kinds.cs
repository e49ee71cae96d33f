/*
 * Sorts quests into kinds that the rest of the game asks for, and turns the server's names into
 * types and difficulties. Most of the properties look at type alone, and the wider groups are
 * built from the narrower ones, so a change to one carries into the groups above it. A few go by
 * other data instead: multi, end and the first map. Nothing is stored, so the answers follow the
 * fields as they are when asked.
 */
namespace VIDA;

public partial class QuestParam
{
    /// <summary>
    /// Values of multi from here on belong to events; the same number less 100 stands for the same
    /// room outside an event, as IsMultiVersus shows with 2 and 102.
    /// </summary>
    private const int FirstEventRoom = 100;

    // What the server calls a kind of battle that was left open.
    private static readonly (string Name, QuestTypes Type)[] TypeNames =
    [
        ("multi", QuestTypes.Multi), ("Arena", QuestTypes.Arena), ("Tutorial", QuestTypes.Tutorial), ("Free", QuestTypes.Free),
        ("Event", QuestTypes.Event), ("Character", QuestTypes.Character), ("tower", QuestTypes.Tower), ("vs", QuestTypes.VersusFree),
        ("vs", QuestTypes.VersusRank), ("vs_tower", QuestTypes.VersusFree), ("extra", QuestTypes.StoryExtra), ("multi_tower", QuestTypes.MultiTower),
        ("multi_areaquest", QuestTypes.MultiGps), ("raidboss", QuestTypes.Raid), ("genesis", QuestTypes.GenesisStory),
        ("genesis_raid", QuestTypes.GenesisBoss), ("advance", QuestTypes.AdvanceStory), ("advance_raid", QuestTypes.AdvanceBoss),
        ("guildraid", QuestTypes.GuildRaid), ("gvg", QuestTypes.GvG), ("worldraid", QuestTypes.WorldRaid),
        ("combatpower", QuestTypes.CombatPower), ("dragongod", QuestTypes.DragonGod), ("pointevent", QuestTypes.PointEvent),
        ("rm", QuestTypes.RankMatch),
    ];

    public bool IsStory => type == QuestTypes.Story;
    /// <summary>
    /// Goes by the type Free and not by the difficulty, so a quest can be one without the other.
    /// Code that wants the Elite difficulty must ask for it as well.
    /// </summary>
    public bool IsStoryElite => type == QuestTypes.Free;
    public bool IsStoryExtra => type == QuestTypes.StoryExtra;
    /// <summary>
    /// Takes in the three story types whatever their difficulty.
    /// </summary>
    public bool IsStoryAll => IsStory || IsStoryElite || IsStoryExtra;
    public bool IsEvent => type == QuestTypes.Event;
    public bool IsGps => type == QuestTypes.Gps;
    public bool IsMultiAreaQuest => type == QuestTypes.MultiGps;
    public bool IsVersus => type is QuestTypes.VersusFree or QuestTypes.VersusRank;
    public bool IsRankMatch => type == QuestTypes.RankMatch;
    public bool IsTower => type == QuestTypes.Tower;
    public bool IsMultiTower => type == QuestTypes.MultiTower;
    public bool IsRaid => type == QuestTypes.Raid;
    public bool IsGuildRaid => type == QuestTypes.GuildRaid;
    public bool IsWorldRaid => type == QuestTypes.WorldRaid;
    public bool IsGenesisStory => type == QuestTypes.GenesisStory;
    public bool IsGenesisBoss => type == QuestTypes.GenesisBoss;
    public bool IsGenesis => IsGenesisStory || IsGenesisBoss;
    public bool IsAdvanceStory => type == QuestTypes.AdvanceStory;
    public bool IsAdvanceBoss => type == QuestTypes.AdvanceBoss;
    public bool IsAdvance => IsAdvanceStory || IsAdvanceBoss;
    public bool IsGenAdvBoss => IsGenesisBoss || IsAdvanceBoss;
    public bool IsGvG => type == QuestTypes.GvG;
    public bool IsArena => type == QuestTypes.Arena;

    /// <summary>The battle is worked out before it is shown.</summary>
    public bool IsPreCalcResult => IsArena || IsGvG;
    public bool IsCombatPowerQuest => type == QuestTypes.CombatPower;
    public bool IsDragonGodQuest => type == QuestTypes.DragonGod;
    public bool IsPointEventQuest => type == QuestTypes.PointEvent;
    public bool IsPointQuest => IsDragonGodQuest || IsPointEventQuest;
    public bool IsMultiCoop => type is QuestTypes.Multi or QuestTypes.MultiGps;
    /// <summary>
    /// The multi tower is kept out of IsMultiCoop, so code meant for it too must ask this one.
    /// </summary>
    public bool IsMultiCoopWithTower => IsMultiCoop || IsMultiTower;
    public bool IsMultiPvP => IsVersus || IsRankMatch;
    public bool IsMultiPvPAuto => IsMultiPvP;
    /// <summary>
    /// Goes by type, whereas IsMulti goes by the number in multi; the two needn't agree.
    /// </summary>
    public bool IsMultiAll => IsMultiCoopWithTower || IsMultiPvP;

    /// <summary>
    /// Types are named one by one, so a new one is left out until it is added. Co-op is in this
    /// list but not in the one for rental units.
    /// </summary>
    public bool IsQuestDrops => type is QuestTypes.Story or QuestTypes.Multi or QuestTypes.Free or QuestTypes.Event or QuestTypes.Character or QuestTypes.Gps
        or QuestTypes.StoryExtra or QuestTypes.Beginner or QuestTypes.MultiGps;

    /// <summary>
    /// Towers, arena, guild battles and the types played with or against others are not in it.
    /// </summary>
    public bool EnableRentalUnit => type is QuestTypes.Story or QuestTypes.Free or QuestTypes.Event or QuestTypes.Character or QuestTypes.Gps
        or QuestTypes.StoryExtra or QuestTypes.Beginner or QuestTypes.Raid or QuestTypes.GenesisStory or QuestTypes.GenesisBoss or QuestTypes.AdvanceStory
        or QuestTypes.AdvanceBoss or QuestTypes.UnitRental or QuestTypes.DragonGod or QuestTypes.PointEvent;

    public bool IsMulti => multi != 0;
    /// <summary>
    /// A multi of 102 is both an event and versus, 2 is versus only, 100 an event only, and 0 is no
    /// multi at all.
    /// </summary>
    public bool IsMultiEvent => multi >= FirstEventRoom;
    public bool IsMultiVersus => multi is 2 or FirstEventRoom + 2;
    public bool IsJigen => end != 0;

    /// <summary>There is no map to fight on, only a story to read.</summary>
    public bool IsScenario => map.Count == 0 || string.IsNullOrEmpty(map[0].mapSetName);

    /// <summary>
    /// Case counts, and the first entry wins: "vs" gives VersusFree although VersusRank has the
    /// same name, so a rank battle doesn't survive the way through NameOf and back. An unknown name
    /// or null finds the default entry, whose type is the enum's value 0.
    /// </summary>
    public static QuestTypes ToQuestType(string? name) =>
        Array.Find(TypeNames, entry => entry.Name == name).Type;

    /// <summary>The name by which <see cref="ToQuestType"/> knows a type. Those without one are all alike to it.</summary>
    public static string NameOf(QuestTypes type) => Array.Find(TypeNames, entry => entry.Type == type).Name ?? nameof(QuestTypes.Story);

    /// <summary>
    /// Case counts here too; null and unknown words become Normal.
    /// </summary>
    public static QuestDifficulties GetQuestDifficulties(string? value) => value switch
    {
        "HARD" => QuestDifficulties.Elite,
        "EXTRA" => QuestDifficulties.Extra,
        _ => QuestDifficulties.Normal,
    };
}
