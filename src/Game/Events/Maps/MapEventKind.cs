namespace VIDA;

/// <summary>An event with a map of stages and a boss for each difficulty. The two kinds differ only in their records and paths.</summary>
public interface IMapEvent
{
    string AreaId { get; }
    string Name { get; }

    /// <summary>The box of prizes that belongs to it, or empty.</summary>
    string BoxIname { get; }

    /// <summary>Pages about the event and its bosses, or empty.</summary>
    string DetailUrl { get; }
    string BossHintUrl { get; }

    /// <summary>The boss names the quests that bring it out.</summary>
    bool IsBossCondQuests(QuestDifficulties difficulty);

    MapEventModeParam? Mode(QuestDifficulties difficulty);
    List<QuestParam> GetQuestList(QuestDifficulties difficulty, bool is_no_check_unlock = false);
    QuestParam? GetBossQuest(QuestDifficulties difficulty, bool is_no_check_unlock = false);
    int GetMaxStarNum(List<QuestParam>? quests);
    int GetNowStarNum(List<QuestParam>? quests);
    bool IsBossLiberation(QuestDifficulties difficulty);
    QuestParam? LiberationQuest(QuestDifficulties difficulty);
}

/// <summary>What the server has told of the events with maps.</summary>
public static class MapEvents
{
    private static GameManager Hub => GameManager.Instance;

    public static IMapEvent? Of(QuestParam? quest) => quest switch
    {
        { IsGenesis: true } => Hub.GetGenesisChapterParamFromAreaId(quest.ChapterID),
        { IsAdvance: true } => Hub.GetAdvanceEventParamFromAreaId(quest.ChapterID),
        _ => null,
    };

    /// <summary>Whether the player may fight it now, be it a stage or a boss.</summary>
    public static bool IsOpen(QuestParam quest) => quest.IsGenAdvBoss ? Of(quest)?.IsBossLiberation(quest.difficulty) == true : Hub.Player.IsQuestAvailable(quest);

    /// <summary>That whose map the player looks at, or looked at last.</summary>
    public static IMapEvent? Shown => (IMapEvent?)Hub.GetAdvanceEventParamFromAreaId(GlobalVars.SelectedChapter) ?? Hub.GetGenesisChapterParamFromAreaId(GlobalVars.SelectedChapter);

    public static bool CanPayFor(QuestParam boss) => TriesPaid(boss, 1) > 0;

    /// <summary>How many battles with a boss the player can pay for, up to so many. Other quests ask for nothing.</summary>
    public static int TriesPaid(QuestParam? quest, int most) => TriesPaid(ModeOf(quest), most);

    public static int TriesPaid(MapEventModeParam? mode, int most) => mode is { BossChallengeItemParam: { } item, BossChallengeItemNum: > 0 }
        ? Math.Min(most, Hub.Player.GetItemAmount(item.iname) / mode.BossChallengeItemNum)
        : most;

    /// <summary>What a try costs, and what the player has of it.</summary>
    public static string CostOf(MapEventModeParam? mode) => mode?.BossChallengeItemParam is { } item
        ? LocalizedText.Get("sys.EVENT_BOSS_COST", mode.BossChallengeItemNum, item.name, Hub.Player.GetItemAmount(item.iname)) : "";

    /// <summary>The difficulty that a boss belongs to.</summary>
    public static MapEventModeParam? ModeOf(QuestParam? boss) => boss is { IsGenAdvBoss: true } ? Of(boss)?.Mode(boss.difficulty) : null;

    /// <summary>An entry of an event's rewards, as it is shown.</summary>
    public static GiftRecieveItemData? Gift(int type, string? iname, int num) => GiftRecieveItemData.Of((RaidRewardType)type, iname ?? "", num);

    public static IEnumerable<GiftRecieveItemData> Gifts(AdvanceRewardParam? set) =>
        (set?.RewardList ?? []).Select(static one => Gift(one.ItemType, one.ItemIname, one.ItemNum)).OfType<GiftRecieveItemData>();

    public static IEnumerable<GiftRecieveItemData> Gifts(GenesisRewardParam? set) =>
        (set?.RewardList ?? []).Select(static one => Gift(one.ItemType, one.ItemIname, one.ItemNum)).OfType<GiftRecieveItemData>();

    public static IEnumerable<(int Need, IEnumerable<GiftRecieveItemData> Gifts)> StarRewards(this MapEventModeParam? mode) => mode switch
    {
        AdvanceEventModeInfoParam { StarParam: { } stars } => stars.StarList.Select(static star => (star.NeedStarNum, Gifts(Hub.GetAdvanceRewardParam(star.RewardId)))),
        GenesisChapterModeInfoParam { StarParam: { } stars } => stars.StarList.Select(static star => (star.NeedStarNum, Gifts(Hub.GetGenesisRewardParam(star.RewardId)))),
        _ => [],
    };

    /// <summary>Whether the boss comes back stronger, and with other rewards.</summary>
    public static bool HasRounds(this MapEventModeParam? mode) => mode is AdvanceEventModeInfoParam { LapBossParam: not null } or GenesisChapterModeInfoParam { LapBossParam: not null };

    public static IEnumerable<GiftRecieveItemData> BossRewards(this MapEventModeParam? mode, int round) => mode switch
    {
        AdvanceEventModeInfoParam advance => Gifts(advance.LapBossParam?.GetRoundReward(round) ?? advance.BossRewardParam),
        GenesisChapterModeInfoParam genesis => Gifts(genesis.LapBossParam?.GetRoundReward(round) ?? genesis.BossRewardParam),
        _ => [],
    };

    public static RewardData Bundle(IEnumerable<Json_Gift>? gifts)
    {
        var bundle = new RewardData();
        foreach (var json in gifts ?? [])
        {
            var gift = new GiftData();
            gift.Deserialize(json);
            bundle.AddGift(gift);
        }
        return bundle;
    }
}
