using System.Globalization;

namespace VIDA;

/// <summary>What can wait behind a door at home: something of the player's that costs nothing, or somebody who wants an answer.</summary>
public enum Waiting
{
    Letters,
    Missions,
    Presents,
    Summons,
    Cards,
    GemShop,
    Pay,
    Ranked,
    Points,
    Board,
    Expedition,
    Guild,
    Friends,
}

/// <summary>The red sign on such a door, and on the one before it. All that lights it stands here; each goes out when it has been taken.</summary>
public class WaitingSign : EverySecond
{
    private const int Most = 99;

    public Waiting[] For = [];
    public GameObject Sign;

    /// <summary>On a door behind which it can be taken at once. The others have a present, and stay bare on the first day, which has enough to see.</summary>
    public Label? Number;

    private static GameManager Hub => GameManager.Instance;
    private static PlayerData Player => Hub.Player;

    public static bool Waits(Waiting what) => what switch
    {
        Waiting.Letters => Hub.CheckBadges(GameManager.BadgeTypes.GiftBox),
        Waiting.Missions => Hub.CheckBadges(GameManager.BadgeTypes.DailyMission) || Player.IsCanGetRewardTrophyStarMission()
            || Player.IsSeasonActive() && Player.SeasonPassInfo is { showBadge: true },
        Waiting.Presents => TotalLoginBonusWindow.IsDue,
        // What is free for gold doesn't count: it is so again after ten minutes.
        Waiting.Summons => Hub.CheckBadges(GameManager.BadgeTypes.RareGacha) || Player.AtHome.kiln_waits != 0,
        Waiting.Cards => Player.AtHome.drawcard_enabled != 0,
        Waiting.GemShop => Player.AtHome.gemshop_waits != 0 || FirstChargeButton.IsValidState(FirstChargeState.Purchased) || CoinBuyUseBonusIcon.IsDue,
        Waiting.Pay => Player.HasArenaReward || Player.HasDuelReward,
        Waiting.Ranked => Player.AtHome.ranked_waits != 0,
        Waiting.Points => PointQuestManager.IsReward && Player.CheckUnlock(UnlockTargets.PointEvent),
        Waiting.Board => Hub.CheckBadges(GameManager.BadgeTypes.EventBoard),
        Waiting.Expedition => HomeWindow.Current is { AdventureStatus: eAdventureStatus.Done },
        Waiting.Guild => GuildBadge.IsDue(Player),
        _ => Hub.CheckBadges(GameManager.BadgeTypes.Friend) || Player.ValidFriendPresent,
    };

    public override void Refresh()
    {
        Sign.SetActive((Number.Exists() || !Player.IsFirstDay) && Array.Exists(For, Waits));
        int letters = For is [Waiting.Letters] ? Math.Min(Player.UnreadMailCount, Most) : 0;
        GameUtility.SetText(Number, letters > 0 ? letters.ToString(CultureInfo.InvariantCulture) : "!");
    }

    protected override void OnEnable() => Refresh();
}
