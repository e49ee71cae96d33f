namespace VIDA;

/// <summary>Goes on by the kind of the chosen quest, chapter or archive.</summary>
[NodeType("System/CheckSelectedQuestType", DefaultNodeColor)]
[Pin(INPUT_CHECK, "判定", PinTypes.Input, 0)]
[Pin(OUTPUT_STORY, "ストーリー", PinTypes.Output, 1001)]
[Pin(OUTPUT_MULTI, "[マルチ]", PinTypes.Output, 2001)]
[Pin(OUTPUT_ARENA, "闘技場", PinTypes.Output, 1002)]
[Pin(OUTPUT_TUTORIAL, "チュートリアル", PinTypes.Output, 1003)]
[Pin(OUTPUT_FREE, "フリー", PinTypes.Output, 1004)]
[Pin(OUTPUT_EVENT, "イベント", PinTypes.Output, 1005)]
[Pin(OUTPUT_CHARACTER, "キャラクター", PinTypes.Output, 1006)]
[Pin(OUTPUT_TOWER, "塔", PinTypes.Output, 1007)]
[Pin(OUTPUT_VERSUSFREE, "[PvP]フリー", PinTypes.Output, 3001)]
[Pin(OUTPUT_VERSUSRANK, "[PvP]タワーマッチ", PinTypes.Output, 3002)]
[Pin(OUTPUT_GPS, "GPS", PinTypes.Output, 1008)]
[Pin(OUTPUT_EXTRA, "Exクエスト", PinTypes.Output, 1009)]
[Pin(OUTPUT_MULTITOWER, "[マルチ]塔", PinTypes.Output, 2002)]
[Pin(OUTPUT_BEGINNER, "初心者", PinTypes.Output, 1010)]
[Pin(OUTPUT_MULTIGPS, "[マルチ]GPS", PinTypes.Output, 2003)]
[Pin(OUTPUT_ORDEAL, "試練", PinTypes.Output, 1011)]
[Pin(OUTPUT_RANKMATCH, "[PvP]ランクマッチ", PinTypes.Output, 3003)]
[Pin(OUTPUT_RAID, "レイド", PinTypes.Output, 1012)]
[Pin(OUTPUT_GENESIS_STORY, "創世編ストーリー", PinTypes.Output, 1013)]
[Pin(OUTPUT_GENESIS_BOSS, "創世編ボス", PinTypes.Output, 1014)]
[Pin(OUTPUT_ADVANCE_STORY, "新イベントストーリー", PinTypes.Output, 1015)]
[Pin(OUTPUT_ADVANCE_BOSS, "新イベントボス", PinTypes.Output, 1016)]
[Pin(OUTPUT_GUILD_RAID, "ギルドレイド", PinTypes.Output, 1019)]
[Pin(OUTPUT_COMBATPOWER, "戦闘力クエスト", PinTypes.Output, 1021)]
[Pin(OUTPUT_DRAGONGOD, "竜神編", PinTypes.Output, 1022)]
[Pin(OUTPUT_POINTEVENT, "ポイントイベント", PinTypes.Output, 1023)]
public class FlowNode_CheckSelectedQuestType : FlowNode
{
    public const int INPUT_CHECK = 0;
    public const int OUTPUT_STORY = 1001;
    public const int OUTPUT_MULTI = 2001;
    public const int OUTPUT_ARENA = 1002;
    public const int OUTPUT_TUTORIAL = 1003;
    public const int OUTPUT_FREE = 1004;
    public const int OUTPUT_EVENT = 1005;
    public const int OUTPUT_CHARACTER = 1006;
    public const int OUTPUT_TOWER = 1007;
    public const int OUTPUT_VERSUSFREE = 3001;
    public const int OUTPUT_VERSUSRANK = 3002;
    public const int OUTPUT_GPS = 1008;
    public const int OUTPUT_EXTRA = 1009;
    public const int OUTPUT_MULTITOWER = 2002;
    public const int OUTPUT_BEGINNER = 1010;
    public const int OUTPUT_MULTIGPS = 2003;
    public const int OUTPUT_ORDEAL = 1011;
    public const int OUTPUT_RANKMATCH = 3003;
    public const int OUTPUT_RAID = 1012;
    public const int OUTPUT_GENESIS_STORY = 1013;
    public const int OUTPUT_GENESIS_BOSS = 1014;
    public const int OUTPUT_ADVANCE_STORY = 1015;
    public const int OUTPUT_ADVANCE_BOSS = 1016;
    public const int OUTPUT_UNIT_RENTAL = 1017;
    public const int OUTPUT_GUILD_RAID = 1019;
    public const int OUTPUT_GVG = 1020;
    public const int OUTPUT_COMBATPOWER = 1021;
    public const int OUTPUT_DRAGONGOD = 1022;
    public const int OUTPUT_POINTEVENT = 1023;

    public eDataType m_TargetDataType;

    public override void OnActivate(int pinID)
    {
        if (pinID != INPUT_CHECK) return;
        var hub = GameManager.Instance;
        var type = m_TargetDataType switch
        {
            eDataType.GlobalVars_SelectedQuestID => hub.FindQuest(GlobalVars.SelectedQuestID)?.type ?? QuestTypes.None,
            eDataType.GlobalVars_SelectedArchiveID => KindOf(hub.FindArea(GlobalVars.SelectedArchiveID)),
            _ => KindOf(hub.FindArea(GlobalVars.SelectedChapter)),
        };
        int pin = PinOf(type);
        if (pin != 0) ActivateOutputLinks(pin);
        else DebugUtility.LogError($"クエストの種類が判別できませんでした => m_TargetDataType : {m_TargetDataType} type : {type}");
    }

    // The first quest tells; one that is open for a time, or for a single player, comes before others.
    private static QuestTypes KindOf(ChapterParam? chapter)
    {
        while (chapter is { children.Count: > 0 }) chapter = chapter.children[0];
        return chapter?.quests.OrderBy(static quest => !quest.IsJigen).ThenBy(static quest => quest.IsMulti).FirstOrDefault()?.type ?? QuestTypes.None;
    }

    private static int PinOf(QuestTypes type) => type switch
    {
        QuestTypes.Story => OUTPUT_STORY,
        QuestTypes.Multi => OUTPUT_MULTI,
        QuestTypes.Arena => OUTPUT_ARENA,
        QuestTypes.Tutorial => OUTPUT_TUTORIAL,
        QuestTypes.Free => OUTPUT_FREE,
        QuestTypes.Event => OUTPUT_EVENT,
        QuestTypes.Character => OUTPUT_CHARACTER,
        QuestTypes.Tower => OUTPUT_TOWER,
        QuestTypes.VersusFree => OUTPUT_VERSUSFREE,
        QuestTypes.VersusRank => OUTPUT_VERSUSRANK,
        QuestTypes.Gps => OUTPUT_GPS,
        QuestTypes.StoryExtra => OUTPUT_EXTRA,
        QuestTypes.MultiTower => OUTPUT_MULTITOWER,
        QuestTypes.Beginner => OUTPUT_BEGINNER,
        QuestTypes.MultiGps => OUTPUT_MULTIGPS,
        QuestTypes.Ordeal => OUTPUT_ORDEAL,
        QuestTypes.RankMatch => OUTPUT_RANKMATCH,
        QuestTypes.Raid => OUTPUT_RAID,
        QuestTypes.GenesisStory => OUTPUT_GENESIS_STORY,
        QuestTypes.GenesisBoss => OUTPUT_GENESIS_BOSS,
        QuestTypes.AdvanceStory => OUTPUT_ADVANCE_STORY,
        QuestTypes.AdvanceBoss => OUTPUT_ADVANCE_BOSS,
        QuestTypes.UnitRental => OUTPUT_UNIT_RENTAL,
        QuestTypes.GuildRaid => OUTPUT_GUILD_RAID,
        QuestTypes.GvG => OUTPUT_GVG,
        QuestTypes.CombatPower => OUTPUT_COMBATPOWER,
        QuestTypes.DragonGod => OUTPUT_DRAGONGOD,
        QuestTypes.PointEvent => OUTPUT_POINTEVENT,
        _ => 0,
    };

    public enum eDataType
    {
        GlobalVars_SelectedChapter = 0,
        GlobalVars_SelectedArchiveID = 1,
        GlobalVars_SelectedQuestID = 2,
    }
}
