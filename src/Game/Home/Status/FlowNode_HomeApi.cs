namespace VIDA;

/// <summary>Brings the town's marks and flags up to date. The graph goes on whether that worked or not.</summary>
[NodeType("System/HomeApi", DefaultNodeColor)]
[Pin(100, "Start", PinTypes.Input, 0)]
[Pin(PIN_SUCCESS, "Success", PinTypes.Output, PIN_SUCCESS)]
[Pin(21, "Failed", PinTypes.Output, 21)]
public class FlowNode_HomeApi : RequestNode<JSON_HomeApiResponse>
{
    public const int PIN_SUCCESS = 20;

    protected override (int Input, int Output) Way => (100, PIN_SUCCESS);

    // Then there is nothing to mark.
    protected override bool NeedsBody => false;

    protected override WebAPI Ask()
    {
        MultiInvitationBadge.isValid = false;
        bool roleReward = IsDue(GlobalVars.IsHomeAPIAddGuildRoleBonus) && Player.PlayerGuild is { IsJoined: true, IsLeading: true };
        return new HomeApi(Player.MultiInvitaionFlag, GuildManager.IsNeedGuildInviteRequest(TimeManager.Now()),
            CoinBuyUseBonusWindow.IsDirtyBonusProgress(), !Player.AutoRepeatQuestProgress.IsInitialized, Player.PartyOverWriteDatas is null,
            roleReward, IsDue(GlobalVars.IsHomeAPI), WorldRaidManager.IsWithinChallenge(), ResponseCallback);
    }

    protected override void Take(JSON_HomeApiResponse home)
    {
        ReadFlags(home.player ?? new());
        foreach (string friend in home.new_friends ?? []) NotifyList.Tell(LocalizedText.Get("sys.INN_SAID_YES", friend));
        if (home.joined_guild is { } guild) NotifyList.Tell(LocalizedText.Get("sys.GUILD_LETS_IN", guild));
        if (home.player is { } status) ReadGuild(home, status);
        else (Player.HasGuildReward, Player.IsGuildGvGJoin, Player.GuildLeagueRate) = (false, false, 0);
        GlobalVars.MultiTowerCMS = home.multi_tower;
        CoinBuyUseBonusWindow.SyncCoin();
        ReadEvents(home);
        ReadProgress(home);
    }

    // The town opens all the same.
    protected override Action On(Network.EErrCode code) => Leave(PIN_SUCCESS);

    /// <summary>Whether a wish is due that is made only once.</summary>
    private static bool IsDue(GlobalVars.GlobalVar<bool> wish)
    {
        bool due = wish;
        wish.Set(false);
        return due;
    }

    private static void ReadFlags(JSON_HomeApiResponse.Player status)
    {
        var player = Player;
        player.AtHome = status;
        (player.ValidGpsGift, player.ValidFriendPresent) = (status.areamail_enabled != 0, status.present_granted != 0);
        (player.HasArenaReward, player.HasDuelReward, player.HasGvGReward) = (status.colo_reward != 0, status.duel_reward != 0, status.gvg_reward != 0);
        PointQuestManager.SetRewardInfo(status.pointquest_reward, 0);
        player.FirstChargeStatus = status.charge_bonus;
        player.NoteSpareRunes(status.rune_places);
        player.SpentKilnTabs = status.kiln_spent ?? [];
        MultiInvitationReceiveWindow.SetBadge(status.multi_inv != 0, status.invited_by);
    }

    private static void ReadGuild(JSON_HomeApiResponse home, JSON_HomeApiResponse.Player status)
    {
        var player = Player;
        if (status.applied_member_num >= 0)
        {
            if (status.applied_member_num > GuildManager.NotifyEntryRequestCount)
                NotifyList.Tell(LocalizedText.Get("sys.NOTIFY_GUILD_ENTRY_REQUEST", status.applied_member_num));
            GuildManager.NotifyEntryRequestCount = status.applied_member_num;
        }
        if (status.guild_role_reward_status >= 0) player.HasGuildReward = status.guild_role_reward_status == 1;
        if (home.gvg_rate >= 0) (player.GuildLeagueRate, player.IsGuildGvGJoin) = (home.gvg_rate, home.gvg_league_disp == 1);
        if (home.is_guild_master_delegated > 0) player.HomeGuildBadge = true;
    }

    private static void ReadEvents(JSON_HomeApiResponse home)
    {
        if (home.pubinfo is { } news) LoginNewsInfo.SetPubInfo(news);
        if (home.season_pass is { } pass)
        {
            Player.SetSeasonPassInfo(new SeasonPassInfo
            {
                active = pass.active != 0, status = (SeasonPassInfo.TownIconStatus)pass.status, remainingDays = pass.remaining_days,
                rank = home.player?.rank ?? 0, showBadge = pass.unclaimed_milestones + pass.unclaimed_rewards > 0,
            });
        }
        if (home.genesis is { } times)
        {
            var genesis = new GenesisCMS();
            genesis.Deserialize(times);
            Player.SetGenesisCMS(genesis);
        }
        Hub.HotDealManageData.Deserialize(home.hot_deals, is_refresh: false);
    }

    private static void ReadProgress(JSON_HomeApiResponse home)
    {
        var player = Player;
        if (home.bonus_stats is not null) player.Deserialize(home.bonus_stats);
        if (home.bonus_rewards is not null) player.Deserialize(home.bonus_rewards);
        if (!player.AutoRepeatQuestProgress.IsInitialized && home.auto_repeat is { } repeat) player.Deserialize(repeat, override_drop: true);
        player.Deserialize(home.party_decks);
        HomeWindow.Current?.SetWorldRaidLastBossStatus((HomeWindow.WorldRaidLastBossStatus)home.worldraid_last_boss_status);
        HomeWindow.Current?.SetAdventureStatus((eAdventureStatus)home.adventure_status);
    }
}
