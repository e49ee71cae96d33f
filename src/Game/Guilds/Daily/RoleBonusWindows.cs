/*
 * Two windows about the bonus for a guild role: one lists what each level brings, the other shows
 * what the server has just handed out. The first reads master data and the player's guild on
 * Start. The second takes the response that FlowNode_ReqGuildRoleBonus holds and clears it once
 * shown, so the response must be there before the window starts.
 */
namespace VIDA;

/// <summary>What the player's role brings, by the guild's level.</summary>
public class GuildRoleBonusRewardInfo : GuildScreen
{
    public GameObject RewardListItemTemplate;
    public Label GuildCurrentFacilityLvText;

    public void Refresh(GuildRoleBonusParam? bonus)
    {
        GuildCurrentFacilityLvText.Show(Player.Guild?.GetFacilityData(GuildFacilityParam.eFacilityType.BASE_CAMP)?.Level ?? 1);
        // A tier names its rewards only by id; one whose id has no record is dropped and gets no
        // row.
        var tiers = from tier in bonus?.Rewards ?? [] let set = Hub.MasterParam.GetGuildRoleBonusRewardParam(tier.reward_id) where set is not null select (tier.lv, set.rewards);
        RewardListItemTemplate.Repeat(tiers, static (row, tier) =>
            row.Get<GuildRewardTier>()!.Setup(tier.lv, tier.rewards?.Select(static reward => (reward.type, reward.item_iname, reward.num))));
    }

    /// <summary>
    /// The first bonus wins that is for the player's role and whose period holds now, from StartAt
    /// up to but not including EndAt. With none, Refresh gets null and has no tiers to list.
    /// </summary>
    protected override void Start() => Refresh(Hub.MasterParam.GuildRoleBonusParams?.FirstOrDefault(static bonus =>
        bonus.RoleID == Player.PlayerGuild?.RoleId && bonus.StartAt <= Network.GetServerTime() && Network.GetServerTime() < bonus.EndAt));
}

/// <summary>The day's thanks, stamped as new or as collected before.</summary>
public class GuildRoleBonusRewardReceive : GuildScreen
{
    public Label TitleText, MainText;
    public GameObject RewardListItemTemplate, ReceivedStamp, AlreadyStamp;

    public enum eReceiveStatus
    {
        NOT_RECEIVED = 1,
        ALREADY_RECEIVED = 2,
    }

    protected override void Start()
    {
        if (FlowNode_ReqGuildRoleBonus.GetResponse() is not { } thanks) return;
        RewardListItemTemplate.ShowRewards(thanks.rewards?.Select(static reward => ((RaidRewardType)reward.item_type, reward.item_iname, reward.item_num)));
        AlreadyStamp.SetActive(thanks.status == (int)eReceiveStatus.ALREADY_RECEIVED);
        // The opposite of the other stamp, so a status other than ALREADY_RECEIVED counts as new.
        ReceivedStamp.SetActive(!AlreadyStamp.Active);
        bool isMaster = Player.PlayerGuild is { IsGuildMaster: true };
        TitleText.Text = LocalizedText.Get(isMaster ? "sys.GUILDMASTERREWARDTITLE" : "sys.GUILDMASTERREWARDTITLE_SUB");
        MainText.Text = LocalizedText.Get(isMaster ? "sys.GUILDMASTERREWARDTEXT" : "sys.GUILDMASTERREWARDTEXT_SUB");
        FlowNode_ReqGuildRoleBonus.Clear();
    }
}
