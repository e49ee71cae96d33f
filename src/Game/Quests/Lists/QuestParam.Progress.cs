using System.Numerics;

namespace VIDA;

/// <summary>How far the player has come in a quest, and how often it may still be tried.</summary>
public partial class QuestParam
{
    /// <summary>A key opens it for so many victories, however many days they take.</summary>
    public bool IsCounted => Chapter?.GetKeyQuestType() == KeyQuestTypes.Count;

    public bool IsKeyQuest => Chapter is not null && Chapter.IsKeyQuest();
    public int MissionNum => bonusObjective?.Length ?? 0;
    public bool HasMission() => MissionNum > 0;

    /// <summary>Cleared so well that it can be repeated without the player.</summary>
    public bool IsAutoRepeat => type is QuestTypes.Story or QuestTypes.Free or QuestTypes.Event or QuestTypes.StoryExtra or QuestTypes.GenesisStory
        or QuestTypes.AdvanceStory && IsMissionCompleteALL() && IsAutoRepeatQuestFlag;

    /// <summary>Whether the crew fights its next battle there by itself.</summary>
    public bool BeginsOnAuto => GameUtility.Config_UseAutoPlay && (state == QuestStates.Cleared || !GameUtility.Config_AutoPlaySinceBattle);

    public bool IsKeyUnlock(long serverTime = -1) => Chapter is not null && Chapter.IsKeyUnlock(OrNow(serverTime));

    public int GetChallangeCount() => IsCounted ? key_cnt : dailyCount;

    public void SetChallangeCount(int count)
    {
        if (IsCounted) key_cnt = count;
        else dailyCount = (short)count;
    }

    /// <summary>What the first victory will bring.</summary>
    public GiftRecieveItemData[] GetPrizesAhead()
    {
        return state == QuestStates.Cleared ? [] : [.. (FirstClearItems ?? []).Select(static text => Gift(text.Split(',')))];

        static GiftRecieveItemData Gift(string[] prize)
        {
            int num = prize.Length > 1 && int.TryParse(prize[1], out int many) ? many : 1;
            return GameManager.Instance.MasterParam.ContainsUnitID(prize[0]) ? new(prize[0], GiftTypes.Unit, 0, num)
                : GiftRecieveItemData.Of(prize[0], num) ?? new(prize[0], GiftTypes.Item, 0, num);
        }
    }

    public int GetChallangeLimit() => IsCounted
        ? key_limit
        : GameManager.Instance.Player.GetChallengeLimitCount(ExpansionPurchaseParam.eExpansionType.ChallengeCount, iname, challengeLimit);

    /// <summary>How often it can still be played, and that in words. None if there is no limit.</summary>
    public (int Left, string Words)? TriesLeft()
    {
        if (GetChallangeLimit() is not (> 0 and var limit)) return null;
        int left = Math.Max(0, GetRaidTicketCount_LimitMax(this, limit));
        return (left, LocalizedText.Get(IsCounted ? "sys.KEY_TRIES_LEFT" : "sys.CHAPTER_TRIES_LEFT", left, limit));
    }

    /// <summary>Won before, with all stars.</summary>
    public bool CanBeSkipped => state == QuestStates.Cleared && (!HasMission() || IsMissionCompleteALL());

    public bool CheckEnableChallange() =>
        !(GetChallangeLimit() is >= 1 and var limit && GetChallangeCount() >= limit) && (Chapter is null || Chapter.CheckEnableChallange(out _));

    public int GetChapterChallangeCount() => FindLimitedChapter()?.challengeCount ?? 0;
    public int GetChapterChallangeLimit() => FindLimitedChapter()?.ChallengeLimitCount() ?? 0;

    public bool CheckEnableReset() => dailyReset < ResetMax;
    public int GetRestResetCount() => Math.Max(0, ResetMax - dailyReset);

    /// <summary>The most runs that may be skipped at once; nothing is left when it is 0 or less.</summary>
    public static int GetRaidTicketCount_LimitMax(QuestParam? quest, int ini_max)
    {
        if (quest is null) return ini_max;
        int most = quest.SharedTries().Select(static tries => tries.Left).Append(ini_max).Min();
        return quest.GetChallangeLimit() is > 0 and var limit ? Math.Min(most, limit - quest.GetChallangeCount()) : most;
    }

    /// <summary>Tries that it has together with others: the story's extra quests share those of a day, and so do the quests of some chapters.</summary>
    public IEnumerable<(string With, int Left)> SharedTries()
    {
        var game = GameManager.Instance;
        if (IsStoryExtra && game.MasterParam.FixParam.StoryExChallengeMax > 0) yield return ("", game.Player.StoryExChallengeCount.RestChallengeCount);
        if (GetChapterChallangeLimit() is > 0 and var limit) yield return (FindLimitedChapter()!.iname, limit - GetChapterChallangeCount());
    }

    public int RequiredApWithPlayerLv(int playerLv, bool campaign = true)
    {
        if (playerLv < aplv) return 0;
        var relief = campaign ? GameManager.Instance.FindQuestCampaigns(this).FirstOrDefault(static value => value.type == QuestCampaignValueTypes.Ap) : null;
        return relief is null ? point : (int)MathF.Floor(relief.GetRate() * point);
    }

    public bool IsMissionClear(int index) => (clear_missions >> index & 1) != 0;

    /// <summary>One that is still to be won limits what is used from the bag.</summary>
    public bool HasStarForThrift => (bonusObjective ?? []).Index().Any(star => !IsMissionClear(star.Index) && star.Item.Type == EMissionType.MaxItemCount);

    /// <summary>A star that is still to be won asks for this unit. One that is lent will do.</summary>
    public bool HasStarFor(string? unit) => (bonusObjective ?? []).Index().Any(star =>
        !IsMissionClear(star.Index) && star.Item is { Type: EMissionType.Finisher or EMissionType.LimitedUnitID } goal && goal.TypeParam == unit);

    public int GetClearMissionNum() => BitOperations.PopCount((uint)clear_missions & AllMissions());
    public bool IsMissionCompleteALL() => HasMission() && ((uint)clear_missions & AllMissions()) == AllMissions();

    public void SetMissionFlag(int index, bool isClear)
    {
        if (index >= MissionNum) return;
        clear_missions = isClear ? clear_missions | 1 << index : clear_missions & ~(1 << index);
    }

    public void SetMissionValue(int index, int value)
    {
        if (index < mission_values?.Length) mission_values[index] = value;
    }

    public int GetMissionValue(int index) => index < mission_values?.Length ? mission_values[index] : 0;
    public bool CheckMissionValueIsDefault(int index) => GetMissionValue(index) == -1;

    public bool UnLockCombatPowerQuest() =>
        CombatPowerQuestParam.GetCombatPowerQuestParamByQuest(iname) is not { } wanted || CombatPowerValue >= wanted.Num;

    public string GetClearBestTime()
    {
        if (GameManager.GetInstanceIfInitialized() is not { } game || best_clear_time < 1) return LocalizedText.Get("sys.AUTO_REPEAT_QUEST_CLEAR_BEST_TIME_NONE");
        int seconds = best_clear_time;
        if (game.GetQuestPlayTime() > 0) seconds = Math.Min(seconds, (int)game.GetQuestPlayTime());
        return Written.Clock(seconds);
    }

    private static long OrNow(long serverTime) => serverTime < 0 ? Network.GetServerTime() : serverTime;

    private uint AllMissions() => (uint)((1UL << MissionNum) - 1);

    private ChapterParam? FindLimitedChapter()
    {
        ChapterParam? limited = null;
        Chapter?.CheckEnableChallange(out limited);
        return limited;
    }
}
