/*
 * Takes the player's record from a server's answer into the fields of this class. The full
 * Deserialize reads everything, the one with flags only chosen groups, and the others the shorter
 * records of trophies, bundles and currencies. Before balances are overwritten they are compared
 * with the new ones, and what is missing counts as spent for missions of events on the board. That
 * order matters: compare first, then assign, then update the unlocks, which depend on level, VIP
 * rank and cleared quests.
 */
namespace VIDA;

// The player record of a server's answer, and the money and counters in it.
public partial class PlayerData
{
    /// <summary>The first record after the start sets what is there; from then on, less of something means it was spent.</summary>
    private bool mResourceStartup;
    /// <summary>
    /// One bit per UnlockTargets value. It is 0 until UpdateUnlocks has run, so CheckUnlock answers
    /// false before that.
    /// </summary>
    private long mUnlocks;

    /// <summary>Which parts of a record to take.</summary>
    [Flags]
    public enum EDeserializeFlags
    {
        /// <summary>
        /// Powers of two, so they combine: Gold | Stamina is 5 and takes gold, stamina and the
        /// purchase counters of both.
        /// </summary>
        None = 0,
        Gold = 1,
        Coin = 2,
        Stamina = 4,
        Cave = 8,
        AbilityUp = 16,
        Arena = 32,
        Tour = 64,
    }

    /// <summary>
    /// One shared bit is enough, so a target made of several bits counts as open when any of them
    /// is.
    /// </summary>
    public bool CheckUnlock(UnlockTargets target) => ((long)target & mUnlocks) != 0;

    public void Deserialize(Json_PlayerData? json)
    {
        // Thrown before anything has changed, so a missing record leaves the player as before.
        if (json == null) throw new InvalidJSONException();
        // Has to come before the assignments, as it needs the old balances, the old stamina and
        // the old level.
        if (mResourceStartup) CompareResources(json);
        mResourceStartup = true;

        ReadIdentity(json);
        mExp = json.exp;
        mGold = json.gold;
        mLv = CalcLevel();
        mUnitCap = json.unitbox_max;
        mAbilityPoint = json.abilpt;
        // Emptied first, so a full record without coins leaves the purses at 0, whereas the other
        // overloads keep them.
        mFreeCoin = mPaidCoin = mComCoin = 0;
        mTourCoin = json.enseicoin;
        mArenaCoin = json.arenacoin;
        mMultiCoin = json.multicoin;
        mPiecePoint = json.kakeracoin;
        mVipPoint = mVipRank = 0;
        // A record without this entry keeps the end date known so far; the same goes for premium.
        if (json.vip != null) mVipExpiredAt = json.vip.expired_at;
        if (json.premium != null) mPremiumExpiredAt = json.premium.expired_at;
        if (json.coin != null) SetCoins(json.coin);
        ReadCounters(json);
        ReadFreeSummons(json);
        ReadFriendsAndMail(json);
        mChallengeMultiNum = json.cnt_multi;
        mStaminaBuyNum = json.cnt_stmrecover;
        mGoldBuyNum = json.cnt_buygold;
        mSelectedAward = json.selected_award;
        mPlayerPaidAmount = json.paying;
        if (json.g_shop != null) ReadGuerrillaShop(json.g_shop);
        // Comes after level and VIP rank are set, since it compares both with what each unlock
        // demands.
        UpdateUnlocks();
    }

    /// <summary>
    /// A missing record is answered with false, not an exception. Experience and level are not read
    /// under any flag, so the unlocks need no update.
    /// </summary>
    public bool Deserialize(Json_PlayerData? json, EDeserializeFlags flag)
    {
        if (json == null) return false;
        CompareResources(json);
        if (flag.HasFlag(EDeserializeFlags.Gold)) (mGold, mGoldBuyNum) = (json.gold, json.cnt_buygold);
        if (flag.HasFlag(EDeserializeFlags.Coin) && json.coin != null) SetCoins(json.coin);
        if (flag.HasFlag(EDeserializeFlags.Stamina))
        {
            if (json.stamina != null) ReadStamina(json.stamina);
            mStaminaBuyNum = json.cnt_stmrecover;
        }
        if (flag.HasFlag(EDeserializeFlags.Cave) && json.cave != null) ReadCave(json.cave);
        if (flag.HasFlag(EDeserializeFlags.AbilityUp) && json.abilup != null) ReadAbilityUp(json.abilup);
        if (flag.HasFlag(EDeserializeFlags.Arena) && json.arena != null) ReadArena(json.arena);
        if (flag.HasFlag(EDeserializeFlags.Tour) && json.tour != null) mTourNum = json.tour.num;
        return true;
    }

    public void Deserialize(Json_TrophyPlayerData? json)
    {
        if (json == null) throw new InvalidJSONException();
        Spent("GOLD", mGold, json.gold);
        CompareCoins(json.coin);
        // Needs mLv and mStamina as they were, so it must stay above the lines that set them.
        SpentStamina(json.exp, json.stamina);
        mExp = json.exp;
        mGold = json.gold;
        mLv = CalcLevel();
        if (json.coin != null) SetCoins(json.coin);
        if (json.stamina != null) ReadStamina(json.stamina);
        UpdateUnlocks();
    }

    public void Deserialize(Json_BundlePlayerData? json)
    {
        if (json == null) throw new InvalidJSONException();
        // Put into the shape of a Json_Coin, so that the same comparison and assignment serve here
        // too.
        var coin = new Json_Coin { free = json.free_coin, paid = json.paid_coin, com = json.com_coin };
        CompareCoins(coin);
        SetCoins(coin);
        UpdateUnlocks();
    }

    /// <summary>
    /// The record itself must not be null. Without coins in it, the purses stay as they are while
    /// gold and the other currencies are replaced.
    /// </summary>
    public void Deserialize(Json_Currencies json)
    {
        Spent("GOLD", mGold, json.gold);
        CompareCoins(json.coin);
        mGold = json.gold;
        if (json.coin != null) SetCoins(json.coin);
        mArenaCoin = json.arenacoin;
        mMultiCoin = json.multicoin;
        mTourCoin = json.enseicoin;
        mPiecePoint = json.kakeracoin;
    }

    /// <summary>Opens features by level, VIP rank and cleared quests. What no record names is always open.</summary>
    public void UpdateUnlocks()
    {
        long open = 0, named = 0;
        foreach (var unlock in Master.Unlocks ?? [])
        {
            // Noted even when the conditions fail, as that is what keeps the target closed in the
            // last step.
            named |= (long)unlock.UnlockTarget;
            if (mLv >= unlock.PlayerLevel && mVipRank >= unlock.VipRank && IsClearUnclockConditions_Quest(unlock.ClearQuests))
                open |= (long)unlock.UnlockTarget;
        }
        // At level 10, with target 1 from level 5 and target 2 from level 20, named is 3 and open
        // is 1. 1 | ~3 sets every bit but that of target 2. Where several records name one target,
        // any that is met opens it.
        mUnlocks = open | ~named;
    }

    /// <summary>Has the device remind of the next free summon.</summary>
    public void UpdateFreeRareGacha() => Hub.RegisterCustomNotificationsForRareSummon(GetNextFreeGachaCoinCoolDownSec());

    private void ReadIdentity(Json_PlayerData json)
    {
        mName = json.name;
        // Written only when the name differs from the stored one, which spares a write with each
        // record.
        if (!PlayerPrefsUtility.HasKey("PlayerName") || PlayerPrefsUtility.GetString("PlayerName") != (mName ?? "")) PlayerPrefsUtility.SetString("PlayerName", mName);
        mCuid = json.cuid;
        mFuid = json.fuid;
        mTuid = json.tuid?.id;
        mTuidExpiredAt = json.tuid?.expired_at ?? 0;
        mNewGameAt = json.newgame_at;
        mLoginCount = json.logincont;
        // Leaves the invitation settings untouched, so anything read regardless of multi belongs
        // above this line.
        if (json.multi == null) return;
        mMultiInvitaionFlag = json.multi.is_multi_push != 0;
        mMultiInvitaionComment = json.multi.multi_comment;
    }

    /// <summary>
    /// Each group stands alone: one missing from the record keeps its former values.
    /// </summary>
    private void ReadCounters(Json_PlayerData json)
    {
        if (json.stamina != null) ReadStamina(json.stamina);
        if (json.cave != null) ReadCave(json.cave);
        if (json.abilup != null) ReadAbilityUp(json.abilup);
        if (json.arena != null) ReadArena(json.arena);
        if (json.tour != null) mTourNum = json.tour.num;
    }

    private void ReadFreeSummons(Json_PlayerData json)
    {
        if (json.gachag != null) (FreeGachaGold.num, FreeGachaGold.at) = (json.gachag.num, json.gachag.at);
        if (json.gachac != null) (FreeGachaCoin.num, FreeGachaCoin.at) = (json.gachac.num, json.gachac.at);
        if (json.gachap == null) return;
        (PaidGacha.num, PaidGacha.at) = (json.gachap.num, json.gachap.at);
        // Follows the reading of FreeGachaCoin, because the time to wait is reckoned from its last
        // use.
        UpdateFreeRareGacha();
    }

    private void ReadFriendsAndMail(Json_PlayerData json)
    {
        if (json.friends != null)
        {
            mFriendNum = json.friends.friendnum;
            mFollowerNum = json.friends.follower?.Length ?? 0;
            if (json.friends.follower != null) mFollowerUID = [.. json.friends.follower];
        }
        // The figures read the other way round from CountMail: here 0 raises the flag and anything
        // else lowers it.
        mUnreadMail = json.mail_f_unread == 0;
        mUnreadMailPeriod = json.mail_unread == 0;
        SetMailCount(json.mail_count);
    }

    /// <summary>What waits in the letterbox. Each answer says so, since anything may send a parcel.</summary>
    public void CountMail(int undated, int dated, int teaching)
    {
        (mUnreadMail, mUnreadMailPeriod, MailTeaches) = (undated > 0, dated > 0, teaching > 0);
        // After the flags, so that a badge update asked for by SetMailCount finds them already
        // new. 2 undated and 1 dated make 3.
        SetMailCount(undated + dated);
    }

    private void SetMailCount(int count)
    {
        // Answers come often, and badges are only asked for again when the number has changed.
        if (mUnreadMailCount == count) return;
        mUnreadMailCount = count;
        GameManager.GetInstanceIfInitialized()?.RequestUpdateBadges(GameManager.BadgeTypes.GiftBox); // the mark at home can be seen behind the letterbox
    }

    /// <summary>The shop tells that it opened once for each new period.</summary>
    private void ReadGuerrillaShop(Json_GuerrillaShopPeriod json)
    {
        // The period is already known, so the flag is not raised again after someone has lowered
        // it.
        if (json.time_start == mGuerrillaShopStart && json.time_end == mGuerrillaShopEnd) return;
        long now = Network.GetServerTime();
        // The start belongs to the period, the end does not. A period still to come is stored all
        // the same.
        if (json.time_start <= now && now < json.time_end) IsGuerrillaShopStarted = true;
        (mGuerrillaShopStart, mGuerrillaShopEnd) = (json.time_start, json.time_end);
    }

    private void SetCoins(Json_Coin json) => (mFreeCoin, mPaidCoin, mComCoin) = (json.free, json.paid, json.com);

    private void ReadStamina(Json_Stamina json) => Read(mStamina, json);

    /// <summary>
    /// Takes its target as a parameter, so SpentStamina can read a record into a value of its own
    /// without touching mStamina.
    /// </summary>
    private static void Read(TimeRecoveryValue stamina, Json_Stamina json) =>
        stamina.Take(json.pt, json.max, Fix.StaminaRecoveryVal, Fix.StaminaRecoverySec, json.at);

    /// <summary>
    /// The maximum comes from Fix, as for ability ranks, while stamina gets its maximum from the
    /// record.
    /// </summary>
    private void ReadCave(Json_Cave json) =>
        mCaveStamina.Take(json.pt, Fix.CaveStaminaMax, Fix.CaveStaminaRecoveryVal, Fix.CaveStaminaRecoverySec, json.at);

    private void ReadAbilityUp(Json_AbilityUp json) =>
        mAbilityRankUpCount.Take(json.num, Fix.AbilityRankUpCountMax, Fix.AbilityRankUpCountRecoveryVal, Fix.AbilityRankUpCountRecoverySec, json.at);

    private void ReadArena(Json_Arena json)
    {
        mChallengeArenaNum = json.num;
        // Runs from 0 to 1 in a single step, so it is full after one cool-down, which is what
        // CheckChangeArena waits for.
        mChallengeArenaTimer.Take(0, 1, 1, Fix.ChallengeArenaCoolDownSec, json.at);
        mArenaResetCount = json.cnt_resetcost;
    }

    private void CompareResources(Json_PlayerData json)
    {
        Spent("GOLD", mGold, json.gold);
        Spent("ABIL", mAbilityPoint, json.abilpt);
        CompareCoins(json.coin);
        SpentStamina(json.exp, json.stamina);
    }

    private void CompareCoins(Json_Coin? json)
    {
        // No coins in the record means nothing is known about them, not that they were spent.
        if (json == null) return;
        Spent("COINFREE", mFreeCoin, json.free);
        Spent("COINPAID", mPaidCoin, json.paid);
        Spent("COINCOM", mComCoin, json.com);
    }

    /// <summary>Levels that come with the same answer have brought some stamina back, and so has the time since the server noted it.</summary>
    private void SpentStamina(int exp, Json_Stamina? json)
    {
        if (json == null) return;
        // A throwaway value that reckons the server's stamina up to now, so both sides of the
        // comparison include the time passed.
        var now = new TimeRecoveryValue();
        Read(now, json);
        // With 40 before, two levels gained and a StaminaAdd2 of 5, 50 would be expected; if the
        // server says 35, 15 were spent. Max keeps a lower level from shrinking the expected
        // amount.
        Spent("STAMINA", mStamina.val + Math.Max(CalcLevelFromExp(exp) - mLv, 0) * Fix.StaminaAdd2, now.val);
    }

    private void Spent(string resource, int before, int now)
    {
        // A gain or an equal balance counts nothing: from 100 to 70 reports 30, from 70 to 100 is
        // silent.
        if (now < before) TriggerResourceTrophy(resource, before - now);
    }

    /// <summary>Spending counts for missions of the events that are on the board.</summary>
    private void TriggerResourceTrophy(string resourceType, int val)
    {
        foreach (var objective in Master.GetTrophiesOfType(TrophyConditionTypes.consume).Reverse())
        {
            // Passes over objectives whose category is not that of an event on the board.
            if (!mEventBoards.Exists(board => board.mEventCategoryId == objective.Param.CategoryParam?.iname)) continue;
            // An objective may list several resources and moves on for the one spent; without a
            // list it never does.
            foreach (string resource in objective.sval ?? [])
                if (resource == resourceType) mTrophyData.AddTrophyCounter(objective, val);
        }
    }
}
