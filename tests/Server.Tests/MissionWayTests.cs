using System.Text.RegularExpressions;

namespace Server.Tests;

/// <summary>What missions say of quests, and the ways that they offer to where they make progress.</summary>
public partial class MissionWayTests : SeasonedTest
{
    /// <summary>What stands in the lists of quests. Each room is that of a way's first place.</summary>
    private static readonly Dictionary<MissionPlace, Predicate<QuestParam>> Lists = new()
    {
        [MissionPlace.Quest] = static quest => quest.IsStoryAll && quest.ChapterID == GlobalVars.SelectedChapter.Get(),
        [MissionPlace.Event] = static quest => quest.type is QuestTypes.Event or QuestTypes.CombatPower,
        [MissionPlace.Tower] = static quest => quest.type == QuestTypes.Tower,
        [MissionPlace.Ordeal] = static quest => quest.type == QuestTypes.Ordeal,
        [MissionPlace.Multi] = static quest => quest.IsMulti,
        [MissionPlace.Arena] = static quest => quest.type == QuestTypes.Arena,
        [MissionPlace.Versus] = static quest => quest.IsVersus,
        [MissionPlace.Raid] = static quest => quest.type == QuestTypes.Raid,
        [MissionPlace.Guild] = static quest => quest.type is QuestTypes.GuildRaid or QuestTypes.GvG,
        [MissionPlace.GuildRaid] = static quest => quest.type == QuestTypes.GuildRaid,
    };

    /// <summary>Without a kind, words mean all quests that have stars.</summary>
    private static readonly (string Word, Predicate<QuestParam> Means)[] Kinds =
    [
        ("extra story", static quest => quest.IsStoryExtra), ("story", static quest => quest.IsStory), ("elite", static quest => quest.IsStoryElite),
        ("event", static quest => quest.type == QuestTypes.Event), ("", static quest => quest.bonusObjective is { Length: > 0 }),
    ];

    public MissionWayTests()
    {
        Hub.Deserialize(Read<FlowNode_ReqLoginPack.JSON_ReqLoginPackResponse>(Ask("login/param")).quests);
        var friend = new SupportData { Unit = Hub.Player.Units![0] };
        GlobalVars.SelectedSupport.Set(friend);
        GlobalVars.OrdealSupports = [friend];
    }

    private static GameManager Hub => GameManager.Instance;

    private static QuestParam[] Quests => [.. Hub.Quests.Where(static quest => quest.map.Count > 0), .. Hub.FindTowerFloors("QE_TW_STAIRS").Select(static floor => Hub.FindQuest(floor.iname)!)];

    /// <summary>From the list of missions, and from the handbook's window. Whoever fights there gets further.</summary>
    [Fact]
    public void A_way_is_offered_only_where_it_leads_somewhere()
    {
        var (list, handbook) = (new GameObject().Add<TrophyWindow>(), new GameObject().Add<ChallengeMissionDetail>());
        var arrival = new GameObject().Add<Arrival>();
        foreach (var screen in (Component[])[list, handbook])
        {
            var graph = screen.GameObject.Add<FlowNode_GameObject>();
            graph.Target = screen;
            graph.OutputLinks = [.. ShortcutAttribute.Of(screen).Select(way => new FlowNode.Link { Dest = arrival, SrcPinID = way.PinID, DestPinID = (int)way.Places[0] })];
        }
        var purchases = GameSettings.Instance.Shop_ShopIdToShopTypeConvTbl.Select(static shop =>
        {
            var mission = new TrophyParam { CategoryParam = new() };
            mission.Deserialize(new() { iname = shop, type = (int)TrophyConditionTypes.buyatshop, sval = [shop + ","], ival = 1 });
            return mission;
        });
        var counting = WhatCounts(Win);

        Assert.All(Hub.Trophies.Concat(purchases).Where(HasWay), mission =>
        {
            arrival.Places.Clear();
            if (mission.IsChallengeMission)
            {
                DataSource.Bind(handbook.GameObject, mission);
                handbook.OnTry();
            }
            else new MissionShortcuts(list, MissionShortcuts.Manner.MissionList).Follow(mission);
            var refusal = Objects.First<Win_Btn_Decide_Flx>(); // says why nobody can go there yet
            if (refusal.Exists()) Objects.DestroyNow(refusal!.GameObject);
            else
            {
                var place = Assert.Single(arrival.Places);
                var goal = mission.Objectives[0];
                var quests = IsCountedByServer(goal.type) ? NamedBy(goal) : [.. counting[mission.iname]];
                Assert.True(place != MissionPlace.Nowhere && (quests.Length == 0 || Lists.TryGetValue(place, out var stands) && Array.Exists(quests, stands)), $"{mission.iname}, “{goal.GetDescription()}”, leads to {place}");
            }
        });
    }

    [Fact]
    public void A_mission_counts_the_quests_that_it_names()
    {
        var (won, lost) = (WhatCounts(Win), WhatCounts(static quest => Hub.Player.OnQuestLose(quest.iname)));

        var missions = Hub.Trophies.Where(static mission => !IsCountedByServer(mission.Objectives[0].type) && NamedBy(mission.Objectives[0]).Length > 0).ToArray();
        Assert.All(Kinds, kind => Assert.Contains(missions, mission => Named().Match(mission.Objectives[0].GetDescription()).Groups["kind"].Value == kind.Word));
        Assert.All(missions, mission =>
        {
            string words = mission.Objectives[0].GetDescription();
            var forgotten = NamedBy(mission.Objectives[0]).Select(KindOf).Except((words.StartsWith("Win") ? won : lost)[mission.iname].Select(KindOf)).ToArray();
            Assert.True(forgotten.Length == 0, $"{mission.iname}, “{words}”, leaves out {string.Join(", ", forgotten)}");
        });

        static (QuestTypes, QuestDifficulties) KindOf(QuestParam quest) => (quest.type, quest.difficulty);
    }

    /// <summary>None if the words speak of no quests, or of one by its name.</summary>
    private static QuestParam[] NamedBy(TrophyObjective goal)
    {
        if (Named().Match(goal.GetDescription()) is not { Success: true, Groups: var words }) return [];
        var means = Array.Find(Kinds, kind => kind.Word == words["kind"].Value).Means;
        return [.. Quests.Where(quest => means(quest) && (!words["land"].Success || goal.ContainsSval(quest.ChapterID)))];
    }

    private static bool IsCountedByServer(TrophyConditionTypes kind) => kind.IsExtraClear() || kind == TrophyConditionTypes.specific_type_unit_trophy;

    // A page of the handbook itself is only shown when it is paid.
    private static bool HasWay(TrophyParam mission) =>
        mission.IsChallengeMission ? !mission.IsChallengeMissionRoot && ChallengeMissionDetail.IsChallengeable(mission) : MissionShortcuts.HasGoButton(mission);

    [GeneratedRegex("^(Win|Lose) .*?(?<kind>extra story|story|elite|event|) ?quests?( in (?<land>[A-Z][a-z]+))?")]
    private static partial Regex Named();

    /// <summary>With everybody, and all stars.</summary>
    private static void Win(QuestParam quest) => Hub.Player.OnQuestWin(quest.iname, new() { allBonusFlags = 0b111 }, [.. Hub.Player.Units!]);

    /// <summary>The quests that bring each mission on.</summary>
    private static ILookup<string, QuestParam> WhatCounts(Action<QuestParam> deed) => Quests.SelectMany(quest =>
    {
        var progress = Hub.Player.TrophyData;
        progress.ClearTrophies();
        deed(quest);
        return progress.TrophyStatesList.Where(static state => state.Count.Sum() > 0).Select(state => (state.iname, quest)).ToArray();
    }).ToLookup(static one => one.iname, static one => one.quest);

    private sealed class Arrival : FlowNode
    {
        public readonly List<MissionPlace> Places = [];

        public override void OnActivate(int pinID) => Places.Add((MissionPlace)pinID);
    }
}
