namespace VIDA;

// What the player is told on arriving at home, one thing after the other.
public partial class HomeWindow
{
    /// <summary>In seconds, the least that anybody needs to find a door and click on it.</summary>
    private const float QuickestReach = 0.5f;

    private static readonly Notice[] AllNotices = Enum.GetValues<Notice>();

    private float mCoveredAt;
    private bool mNewsShown;
    private bool mNewsWait;
    private bool mIsReqRentalUnitCheck;
    private bool mIsReqWorldRaidRewardCheck;

    private enum Notice
    {
        PromoCode,
        LoginBonus,
        GachaRedraw,
        GuildTrophy,
        News,
        CombatPowerQuest,
        RankMatch,
        Raid,
        GuildRaid,
        HotDeal,
        Beginner,
    }

    private static bool HasDealToShow =>
        GameManager.Instance.HotDealManageData.IsNewlyGeneratedHotDeal() || FlowNode_IsImmediatelyAfterLoginHotDeal.IsImmediatelyAfterLogin();

    /// <summary>Whoever comes back from a room may find the hall open through which he went there.</summary>
    internal static bool IsWindowOpen => Objects.First<ContentHeight>() is not null;

    /// <summary>A door was clicked, is open, or leads away.</summary>
    internal bool IsPlayerBusy => mDesirdSceneSet || mClick is not null || IsWindowOpen;

    /// <summary>
    /// Whether the player can't have reached for a door yet, since the town showed or its last news closed. Whatever opens later would catch that click.
    /// </summary>
    internal bool IsUntouched => !IsPlayerBusy && Clock.UnscaledNow - mCoveredAt < QuickestReach;

    /// <summary>A room stands. At home this begins the notices; elsewhere nobody is kept waiting.</summary>
    private void Arrive()
    {
        if (mIgnorePopups)
        {
            Rest();
        }
        else
        {
            mIsReqRentalUnitCheck = mIsReqWorldRaidRewardCheck = true;
            Continue(AllNotices);
        }
        if (mDesiredSceneIsHome)
        {
            UnlockContents();
            DravoIDLoginCheck();
        }
        Fire(mDesiredSceneIsHome ? PIN_OUT_HOME_ENTER : PIN_OUT_HOME_LEAVE);
    }

    /// <summary>Goes on with the first of these that is due, or comes to rest.</summary>
    private void Continue(params ReadOnlySpan<Notice> notices)
    {
        foreach (var notice in notices)
        {
            if (!IsDue(notice)) continue;
            if (notice == Notice.News && IsPlayerBusy)
            {
                mNewsWait = true; // until they come back to it
                continue;
            }
            mStateMachine!.GotoState(StateOf(notice));
            return;
        }
        Rest();
    }

    /// <summary>Goes on with all that follow one in their usual order.</summary>
    private void ContinueFrom(Notice first) => Continue(AllNotices.AsSpan((int)first));

    private void Rest(bool tell = true)
    {
        MiscBeforeDefaultState();
        mStateMachine!.GotoState<State_Default>();
        if (tell && mDesiredSceneIsHome) Fire(PIN_OUT_POPUPS_DONE);
    }

    private bool IsDue(Notice notice)
    {
        var player = GameManager.Instance.Player;
        return notice switch
        {
            Notice.PromoCode => player.GetNeedPromoCodeNotification(),
            Notice.LoginBonus => !mNewsShown && !GlobalVars.IsTitleStart && player.IsFirstLogin,
            Notice.GachaRedraw => FlowNode_Variable.Get("REDRAW_GACHA_PENDING") == "1",
            Notice.GuildTrophy => !GlobalVars.IsGuildTrophy,
            Notice.News => !GlobalVars.IsLoginInfoNotified && GameUtility.isLoginInfoDisplay() && LoginInfoWindow.HasNew,
            Notice.CombatPowerQuest => !mIsEndCombatPowerQuestOpen,
            Notice.RankMatch => !GlobalVars.IsRankMatchRewarded,
            Notice.Raid => !GlobalVars.IsRaidRewarded,
            Notice.GuildRaid => !GlobalVars.IsGuildRaidRewarded,
            Notice.HotDeal => !mIgnorePopups && !mIsEndHotDealOpen && HasDealToShow,
            _ => player.NeedsShowBeginnerNotify(),
        };
    }

    private static Type StateOf(Notice notice) => notice switch
    {
        Notice.PromoCode => typeof(State_PromoCodeNotification),
        Notice.LoginBonus => typeof(State_LoginBonus),
        Notice.GachaRedraw => typeof(State_GachaRedraw),
        Notice.GuildTrophy => typeof(State_GuildTrophy),
        Notice.News => typeof(State_News),
        Notice.CombatPowerQuest => typeof(State_CombatPowerQuestTryUnlock),
        Notice.RankMatch => typeof(State_RankMatchReward),
        Notice.Raid => typeof(State_RaidReward),
        Notice.GuildRaid => typeof(State_GuildRaidReward),
        Notice.HotDeal => typeof(State_HotDeal),
        _ => typeof(State_BeginnerNotify),
    };
}
