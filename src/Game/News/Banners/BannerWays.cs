namespace VIDA;

/// <summary>Where a banner leads, in the order of the strip's pins.</summary>
public enum BannerWay
{
    Story, Event, Shop, Gacha, URL, Multi, Arena, PVP, Ordeal, Beginner, Advance, Genesis, GenesisTop, Guild, PointQuest,
}

/// <summary>What a tap on a banner does, on the strip at home and in the list of all.</summary>
public static class BannerWays
{
    private static GameManager Hub => GameManager.Instance;

    /// <summary>Tells the player why, if so.</summary>
    public static bool IsLocked(UnlockTargets feature) => LevelLock.ShowLockMessage(Hub.Player.Lv, Hub.Player.VipRank, feature);

    /// <summary>Leaves the choice in <see cref="GlobalVars"/> for the room behind it. Null where the way is shut.</summary>
    public static BannerWay? Follow(BannerParam banner)
    {
        var quest = string.IsNullOrEmpty(banner.sval) ? null : Hub.FindQuest(banner.sval);
        if (FeatureOf(banner, quest) is { } feature && IsLocked(feature)) return null;
        switch (banner.type)
        {
            case BannerType.storyQuest when setQuestVariables(banner.sval, story: true):
                GlobalVars.SelectedQuestID = null;
                return BannerWay.Story;
            case BannerType.eventQuest:
                QuestParam.GotoEventListQuest(quest);
                return BannerWay.Event;
            case BannerType.towerQuest:
                QuestParam.GotoEventListChapter();
                GlobalVars.ReqEventPageListType = GlobalVars.EventQuestListType.Tower;
                return BannerWay.Event;
            case BannerType.gacha:
                GlobalVars.SelectedGachaTableId = banner.sval is { Length: > 0 } named ? named : banner.banr_sprite; // it wears the picture of a tab
                return BannerWay.Gacha;
            case BannerType.url:
                if (!string.IsNullOrEmpty(banner.sval)) Browser.Open(banner.sval);
                return BannerWay.URL;
            case BannerType.advanceQuest when quest?.Chapter is { } chapter:
                QuestParam.GotoAdvanceListQuest(chapter);
                return BannerWay.Advance;
            case BannerType.genesisQuest when quest?.Chapter is { } chapter:
                if (!quest.IsAvailable()) return BannerWay.GenesisTop;
                QuestParam.GotoGenesisListQuest(chapter);
                return BannerWay.Genesis;
            case BannerType.guildTraining:
                GlobalVars.IsGoToGuildTraining.Set(true);
                return BannerWay.Guild;
            case BannerType.dragongod when quest?.Chapter is { } chapter:
                QuestParam.GotoDragonGodListQuest(quest, chapter);
                return BannerWay.PointQuest;
            case BannerType.pointevent when quest?.Chapter is { } chapter:
                QuestParam.GotoPointEventListQuest(quest, chapter);
                return BannerWay.PointQuest;
            case BannerType.multiQuest: return BannerWay.Multi;
            case BannerType.shop: return BannerWay.Shop;
            case BannerType.arena: return BannerWay.Arena;
            case BannerType.pvp: return BannerWay.PVP;
            case BannerType.ordealQuest: return BannerWay.Ordeal;
            case BannerType.beginner: return BannerWay.Beginner;
            case BannerType.guild: return BannerWay.Guild;
            default: return null;
        }
    }

    /// <summary>Chooses the chapter of a quest that the player has; of the story, else that where the player is.</summary>
    public static bool setQuestVariables(string? questId, bool story)
    {
        var quest = Available(questId) ?? (story && Hub.Player.FindLastStoryQuest() is { } last && IsOpen(last) ? last : null);
        if (quest is null) return false;
        GlobalVars.SelectedSection.Set(quest.Chapter?.section);
        GlobalVars.SelectedChapter.Set(quest.ChapterID);
        return true;
    }

    /// <summary>Those that have a picture, still lead to something and pass the test, each once, in the order of their priority.</summary>
    internal static BannerParam[] Sift(Func<BannerParam, bool> valid)
    {
        BannerParam[] found = [.. (Hub.MasterParam.Banners ?? []).Where(banner => !string.IsNullOrEmpty(banner.banner) && !IsSpent(banner) && valid(banner)).DistinctBy(static banner => banner.iname)];
        // Tables are written for just this order of equals.
        for (int i = 0; i < found.Length; i++)
            for (int j = i + 1; j < found.Length; j++)
                if (found[j].priority < found[i].priority) (found[i], found[j]) = (found[j], found[i]);
        return found;
    }

    // A banner that names no summons wears the picture of a tab.
    private static bool IsSpent(BannerParam banner) =>
        banner.type == BannerType.gacha && string.IsNullOrEmpty(banner.sval) && Hub.Player.SpentKilnTabs.Contains(banner.banr_sprite);

    internal static QuestParam? Available(string? iname) => Hub.Player.AvailableQuests.FirstOrDefault(quest => quest.iname == iname);

    internal static bool IsOpen(QuestParam? quest) => quest?.IsDateUnlock(Network.GetServerTime()) == true;

    /// <summary>A quest that the player has not come to yet is judged by the one where the player is.</summary>
    internal static bool IsStoryOpen(string? iname) =>
        Hub.Player.FindLastStoryQuest() is { } last && IsOpen(Available(iname) is { state: not QuestStates.New } played ? played : last);

    /// <summary>Gives a banner the period of what it shows, and says whether that runs.</summary>
    internal static bool RunsFor(BannerParam banner, long start, long end)
    {
        (banner.begin_at, banner.end_at) = (Text(start), Text(end));
        return banner.IsAvailablePeriod(TimeManager.ServerTime);

        static string Text(long time) => TimeManager.FromUnixTime(time).ToString("yyyy/MM/dd HH:mm:ss", System.Globalization.CultureInfo.InvariantCulture);
    }

    private static UnlockTargets? FeatureOf(BannerParam banner, QuestParam? quest) => banner.type switch
    {
        BannerType.storyQuest or BannerType.eventQuest when LevelLock.IsNeedCheckUnlockConds(quest) => LevelLock.GetTargetByQuestId(banner.sval, UnlockTargets.EventQuest),
        BannerType.eventQuest or BannerType.advanceQuest or BannerType.genesisQuest => UnlockTargets.EventQuest,
        BannerType.multiQuest => UnlockTargets.MultiPlay,
        BannerType.towerQuest => UnlockTargets.TowerQuest,
        BannerType.arena => UnlockTargets.Arena,
        BannerType.pvp => UnlockTargets.MultiVS,
        BannerType.ordealQuest => UnlockTargets.Ordeal,
        BannerType.guild or BannerType.guildTraining => UnlockTargets.Guild,
        BannerType.dragongod => UnlockTargets.DragonGod,
        BannerType.pointevent => UnlockTargets.PointEvent,
        BannerType.shop => UnlockTargets.LimitedShop,
        _ => null,
    };
}
