namespace VIDA;

/// <summary>
/// What the server last told of the events in which victories earn points. It outlasts their room: the way there bears a mark while
/// rewards wait.
/// </summary>
public static class PointQuestManager
{
    public enum RewardStatus
    {
        NONE = 0,
        ACHIEVEMENT = 1,
        RECEIVED = 2,
    }

    public static PointQuestRewardStatus[] RewardStatusList { get; private set; } = [];
    public static PointQuestBestPoint[] BestPointList { get; private set; } = [];
    public static PointQuestPlayerInfoData PointQuestPlayerInfo { get; private set; } = new();

    /// <summary>The event's stall, if it has one.</summary>
    public static JSON_ShopListArray.Shops? ShopInfo { get; private set; }
    public static ReqPointQuestGuild.Response GuildStanding { get; set; } = new();

    /// <summary>The player's own rewards wait, and the guild's.</summary>
    public static bool IsReward { get; private set; }
    public static bool IsGuildReward { get; private set; }

    /// <summary>Rewards can be fetched for some time after the last battle.</summary>
    public static ChapterParam[] GetChapterList() =>
        DragonGodParam.IsOpenDragonGod() ? [.. GameManager.Instance.mAreas.Where(static area => SectionParam.IsPointQuestSection(area.section))] : [];

    public static void SetRewardStatus(JSON_PointQuestRewardStatusData[]? statuses) => RewardStatusList = PointQuestRewardStatus.ListOf(statuses);

    public static void SetBestPoint(JSON_PointQuestBestPointData[]? points) =>
        BestPointList = [.. (points ?? []).Where(static one => one is not null).Select(static one => new PointQuestBestPoint(one.qid, one.best_point))];

    /// <summary>A stall without a name, or one that doesn't say what it is, can't be entered.</summary>
    public static void SetShop(JSON_ShopListArray.Shops? shop) => ShopInfo = shop is { gname.Length: > 0 } && EventShopList.ParseMsg(shop) is not null ? shop : null;

    public static void SetPlayerInfo(JSON_PointQuestPlayerInfoData? info)
    {
        if (new PointQuestPlayerInfoData() is var player && player.Deserialize(info)) PointQuestPlayerInfo = player;
    }

    public static void SetRewardInfo(int isReward, int isGuildReward) => (IsReward, IsGuildReward) = (isReward != 0, isGuildReward != 0);

    public static IEnumerable<GiftRecieveItemData> GiftsOf(PointQuestEventRewardParam? reward) => (reward?.Rewards ?? [])
        .Select(static one => MapEvents.Gift((int)one.ItemType, one.ItemIname, one.ItemNum)).OfType<GiftRecieveItemData>();

    /// <summary>What was claimed, for the window of gifts.</summary>
    public static void Publish(JSON_PointQuestRewardData[]? rewards) =>
        GlobalVars.LastReward.Set(MapEvents.Bundle((rewards ?? []).Select(static one => (RaidRewardType)one.item_itype switch
        {
            RaidRewardType.Gold => new Json_Gift { gold = one.item_num },
            RaidRewardType.Coin => new Json_Gift { coin = one.item_num },
            _ => new Json_Gift { iname = one.item_iname, num = one.item_num },
        })));
}

/// <summary>Shows while rewards for points wait.</summary>
public class PointQuestRewardBadge : Component
{
    public BadgeStyleType BadgeStyle = BadgeStyleType.ALL;
    public GameObject? Badge;

    public enum BadgeStyleType { PERSON = 0, PORT = 1, ALL = 2 }

    private bool IsReward => BadgeStyle != BadgeStyleType.PORT && PointQuestManager.IsReward || BadgeStyle != BadgeStyleType.PERSON && PointQuestManager.IsGuildReward;

    protected override void Update() => GameUtility.SetGameObjectActive(Badge, IsReward && GameManager.Instance.Player.CheckUnlock(UnlockTargets.PointEvent));
}
