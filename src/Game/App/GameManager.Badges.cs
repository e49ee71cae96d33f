using System.Collections;

namespace VIDA;

public partial class GameManager
{
    /// <summary>Marks on the home screen that something waits.</summary>
    [Flags]
    public enum BadgeTypes
    {
        Unit = 1,
        UnitUnlock = 2,
        GoldGacha = 4,
        RareGacha = 8,
        DailyMission = 16,
        Arena = 32,
        Multiplay = 64,
        Friend = 128,
        GiftBox = 256,
        ItemEquipment = 512,
        Bundles = 1024,
        FreeGemsOfferwall = 2048,
        EventBoard = 4096,
        All = -1,
    }

    /// <summary>Places of the numbers that some marks carry.</summary>
    public enum BadgeCountTypes
    {
        Unit = 0,
        UnitUnlock = 1,
        GoldGacha = 2,
        RareGacha = 3,
        DailyMission = 4,
        Arena = 5,
        Multiplay = 6,
        Friend = 7,
        GiftBox = 8,
        ItemEquipment = 9,
        Bundles = 10,
        FreeGemsOfferwall = 11,
        EventBoard = 12,
        All = -1,
    }

    public BadgeTypes BadgeFlags;

    /// <summary>Marks that are still being counted, a few units a frame.</summary>
    public BadgeTypes IsBusyUpdateBadges;

    private int[]? BadgeCount;
    private List<UnitParam>? mBadgeUnitUnlocks;
    private GameTask? mUnitBadges, mUnlockBadges;

    /// <summary>Counts these marks again after something changed; the others stay.</summary>
    public void RequestUpdateBadges(BadgeTypes type)
    {
        BadgeCount ??= new int[13];
        if (Asks(BadgeTypes.DailyMission))
        {
            mPlayer.TrophyData.UpdateTrophyStates();
            Mark(BadgeTypes.DailyMission, mPlayer.TrophyData.TrophyStatesList.Exists(state => state.Param?.IsShowBadge(state) == true));
            type |= BadgeTypes.EventBoard; // its rewards are missions
        }
        if (Asks(BadgeTypes.GiftBox))
        {
            Mark(BadgeTypes.GiftBox, mPlayer.UnreadMail || mPlayer.UnreadMailPeriod || mPlayer.UnreadMessage);
            BadgeCount[(int)BadgeCountTypes.GiftBox] = mPlayer.UnreadMailCount;
        }
        if (Asks(BadgeTypes.Friend)) Mark(BadgeTypes.Friend, mPlayer.FollowerNum >= 1);
        if (Asks(BadgeTypes.Unit)) CountAnew(ref mUnitBadges, UpdateUnitsBadges());
        if (Asks(BadgeTypes.UnitUnlock)) CountAnew(ref mUnlockBadges, UpdateUnitUnlockBadges());
        if (Asks(BadgeTypes.GoldGacha)) Mark(BadgeTypes.GoldGacha, mPlayer.CheckFreeGachaGold());
        if (Asks(BadgeTypes.RareGacha)) Mark(BadgeTypes.RareGacha, mPlayer.CheckFreeGachaCoin());
        if (Asks(BadgeTypes.Arena))
            Mark(BadgeTypes.Arena, mPlayer.CheckUnlock(UnlockTargets.Arena) && mPlayer.ChallengeArenaNum == mPlayer.ChallengeArenaMax);
        if (Asks(BadgeTypes.Multiplay))
            Mark(BadgeTypes.Multiplay, mPlayer.CheckUnlock(UnlockTargets.MultiPlay) && mPlayer.ChallengeMultiNum == 0);
        if (Asks(BadgeTypes.Bundles))
            Count(BadgeTypes.Bundles, BadgeCountTypes.Bundles, mPlayer.GetBundleParam().Count(static bundle => !bundle.ProductId.Contains("rew", StringComparison.Ordinal)), mPlayer.GetBundleParam().Count > 0);
        if (Asks(BadgeTypes.FreeGemsOfferwall))
            Mark(BadgeTypes.FreeGemsOfferwall, AnalyticsManager.HasOfferwallToShow() && AnalyticsManager.LastKnownSessionIDOfShownOfferwall != Network.SessionID);
        if (Asks(BadgeTypes.EventBoard))
        {
            int waiting = mPlayer.GetEventBoardParam().Where(static board => board.IsAvailablePeriod(TimeManager.ServerTime)).Sum(RewardsWaiting);
            Count(BadgeTypes.EventBoard, BadgeCountTypes.EventBoard, waiting, waiting > 0);
        }

        bool Asks(BadgeTypes badge) => (type & badge) != 0;

        void Count(BadgeTypes badge, BadgeCountTypes place, int count, bool on)
        {
            Mark(badge, on);
            BadgeCount[(int)place] = count;
        }
    }

    /// <summary>How many rewards of an event the player could take now.</summary>
    public int RewardsWaiting(EventBoardParam board) => board.EventType == EventBoardType.BuyUseBonus
        ? mMasterParam.FindCoinBuyUseBonusParam(board.EventCategoryId) is { } bonus && mPlayer.IsExistReceivableCoinBuyUseBonus(bonus.Iname) ? 1 : 0
        : EventBoard.DueOf(board).Count();

    public bool CheckBadges(BadgeTypes type) => (BadgeFlags & type) != 0;

    public bool CheckBusyBadges(BadgeTypes type) => (IsBusyUpdateBadges & type) != 0;

    public int CheckBadgesNumber(BadgeCountTypes type) => BadgeCount is { } counts && (uint)type < counts.Length ? counts[(int)type] : 0;

    /// <summary>Whether the player could have the unit now, as of the last count.</summary>
    public bool CheckEnableUnitUnlock(UnitParam unit) => mBadgeUnitUnlocks?.Contains(unit) == true;

    private void Mark(BadgeTypes badge, bool on) => BadgeFlags = on ? BadgeFlags | badge : BadgeFlags & ~badge;

    private void CountAnew(ref GameTask? count, IEnumerator anew)
    {
        count?.Stop(); // it would count what has changed since
        count = StartTask(anew);
    }

    private IEnumerator UpdateUnitsBadges()
    {
        UnitData[] units = [.. mPlayer.Units ?? []];
        for (int i = 0; i < units.Length; i++)
        {
            IsBusyUpdateBadges |= BadgeTypes.Unit;
            units[i].UpdateGrowthBadges();
            if (i % 50 == 49) yield return WaitFor.Seconds(0.1f);
            else if (GameLoop.IsLate) yield return null;
        }
        Mark(BadgeTypes.Unit, Array.Exists(units, static unit => (unit.BadgeState & UnitBadgeTypes.EnableEquipment) != 0));
        IsBusyUpdateBadges &= ~BadgeTypes.Unit;
    }

    private IEnumerator UpdateUnitUnlockBadges()
    {
        var all = mMasterParam.GetAllUnits();
        var ready = mBadgeUnitUnlocks = [];
        for (int i = 0; i < all.Length; i++)
        {
            IsBusyUpdateBadges |= BadgeTypes.UnitUnlock;
            if (all[i].CheckEnableUnlock()) ready.Add(all[i]);
            if (i % 100 == 99) yield return WaitFor.Seconds(0.1f);
        }
        Mark(BadgeTypes.UnitUnlock, ready.Count > 0);
        IsBusyUpdateBadges &= ~BadgeTypes.UnitUnlock;
    }
}
