namespace VIDA;

// Short notices at the edge of the screen.
public partial class HomeWindow
{
    private const string LastLevel = PlayerData.SAIGONI_HOME_HIRAITA_LV, LastVip = PlayerData.SAIGONI_HOME_HIRAITA_VIPLV;
    private const string Announced = "UNLOCK_LEVEL_NOTIFIED", Followers = "FRIENDS";

    /// <summary>Announces the features that opened since the last visit.</summary>
    public void UnlockContents()
    {
        if (!mDesiredSceneIsHome || mDesirdSceneSet || (CriticalSection.GetActive() & CriticalSections.SceneChange) != 0) return;
        var player = GameManager.Instance.Player;
        bool known = PlayerPrefsUtility.HasKey(LastLevel) && PlayerPrefsUtility.HasKey(LastVip);
        int level = known ? PlayerPrefsUtility.GetInt(LastLevel) : 0, vip = known ? PlayerPrefsUtility.GetInt(LastVip) : 0;
        bool changed = known && (level < player.Lv || vip < player.VipRank);
        bool grew = changed && level > 0; // whoever brings a crew to a new device knows what is open
        long announced = PlayerPrefsUtility.GetLong(Announced);
        foreach (var unlock in GameManager.Instance.MasterParam.Unlocks ?? [])
        {
            if (unlock.IsExistConds_ClearQuest())
            {
                if ((announced & (long)unlock.UnlockTarget) != 0 || player.Lv < unlock.PlayerLevel || player.VipRank < unlock.VipRank ||
                    !player.IsClearUnclockConditions_Quest(unlock.ClearQuests)) continue;
                announced |= (long)unlock.UnlockTarget;
                PlayerPrefsUtility.SetLong(Announced, announced);
                if (changed && !grew) continue;
            }
            else if (!grew || !IsReached(unlock.PlayerLevel, level, player.Lv) || !IsReached(unlock.VipRank, vip, player.VipRank))
            {
                continue;
            }
            NotifyList.PushContentsUnlock(unlock);
        }
        if (changed)
        {
            PlayerPrefsUtility.SetInt(LastLevel, player.Lv);
            PlayerPrefsUtility.SetInt(LastVip, player.VipRank);
        }
        LevelLock.UpdateLockStates();
        GlobalVars.GPPPopupEnabled = true;
    }

    private static bool IsReached(int needed, int before, int now) => needed == 0 || before < needed && needed <= now;

    private void DravoIDLoginCheck()
    {
        if (!mDesiredSceneIsHome || mDesirdSceneSet || (CriticalSection.GetActive() & CriticalSections.SceneChange) != 0) return;
        var game = GameManager.Instance;
        game.Player.OnFacebookLogin();
        if (game.AuthStatus == ReqDravoAuth.eAuthStatus.Synchronized) game.Player.OnDravoIDLogin();
    }

    private void MiscBeforeDefaultState()
    {
        NotifyNewFriendRequests();
        var player = GameManager.Instance.Player;
        if (!mNewsShown && !GlobalVars.IsTitleStart && (player.IsFirstLogin || DebugLoginBonus))
        {
            mNewsShown = true;
            if (player.RecentLoginBonus is { } bonus)
            {
                var item = new ItemData();
                if (item.Setup(0, bonus.coin >= 1 ? "$COIN" : bonus.iname, bonus.coin >= 1 ? bonus.coin : bonus.num)) NotifyList.PushLoginBonus(item);
            }
        }
        NotifySupportResult();
    }

    private static void NotifySupportResult()
    {
        var player = GameManager.Instance.Player;
        if (player.SupportGold <= 0) return;
        NotifyList.PushQuestSupport(player.SupportCount, player.SupportGold);
        player.OnGoldChange(player.SupportGold);
        player.SupportGold = 0; // told once
    }

    private static void NotifyNewFriendRequests()
    {
        string[] seen = PlayerPrefsUtility.HasKey(Followers) ? PlayerPrefsUtility.GetString(Followers)!.Split(',') : [];
        var followers = GameManager.Instance.Player.FollowerUID;
        int count = followers.Count(follower => !seen.Contains(follower));
        if (count > 0) NotifyList.Tell(LocalizedText.Get("sys.FRIENDREQS", count));
        PlayerPrefsUtility.SetString(Followers, string.Join(',', followers), true);
    }
}
