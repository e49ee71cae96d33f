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

    /// <summary>On a door behind which it can be taken at once. The others have a dot, and stay bare on the first day, which has enough to see.</summary>
    public Label? Number;

    private static GameManager Hub => GameManager.Instance;
    private static PlayerData Player => Hub.Player;

    public override void Refresh()
    {
        Sign.SetActive((Number.Exists() || !Player.IsFirstDay) && Array.Exists(For, Waits));
        int letters = For is [Waiting.Letters] ? Math.Min(Player.UnreadMailCount, Most) : 0;
        GameUtility.SetText(Number, letters > 0 ? letters.ToString(CultureInfo.InvariantCulture) : "!");
    }

    protected override void OnEnable() => Refresh();

    private static bool Waits(Waiting what) => what switch
    {
        Waiting.Letters => Hub.CheckBadges(GameManager.BadgeTypes.GiftBox),
        Waiting.Missions => Hub.CheckBadges(GameManager.BadgeTypes.DailyMission) || Player.IsSeasonActive() && Player.SeasonPassInfo is { showBadge: true },
        Waiting.Presents => TotalLoginBonusWindow.IsDue,
        Waiting.Summons => Hub.CheckBadges(GameManager.BadgeTypes.RareGacha | GameManager.BadgeTypes.Kiln), // what is free for gold is so again after ten minutes
        Waiting.Cards => Hub.CheckBadges(GameManager.BadgeTypes.Fair),
        Waiting.GemShop => Hub.CheckBadges(GameManager.BadgeTypes.GemShop) || FirstChargeButton.IsValidState(FirstChargeState.Purchased) || CoinBuyUseBonusIcon.IsDue,
        Waiting.Pay => Player.HasArenaReward || Player.HasDuelReward,
        Waiting.Ranked => Hub.CheckBadges(GameManager.BadgeTypes.Ranked),
        Waiting.Points => PointQuestManager.IsReward && Player.CheckUnlock(UnlockTargets.PointEvent),
        Waiting.Board => Hub.CheckBadges(GameManager.BadgeTypes.EventBoard),
        Waiting.Expedition => Hub.CheckBadges(GameManager.BadgeTypes.Expedition),
        Waiting.Guild => GuildBadge.IsDue(Player),
        _ => Hub.CheckBadges(GameManager.BadgeTypes.Friend) || Player.ValidFriendPresent,
    };
}
