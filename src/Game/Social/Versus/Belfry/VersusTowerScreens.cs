/*
 * Draws the tower of versus matches: the player's standing, the list of floors and the two reward
 * lists. VersusTowerMatchInfo fills itself once at Start, while VersusTowerFloorInfo waits for its
 * pin and then makes a VersusTowerFloor row for each floor of the current tower. The rows take
 * their rewards from VersusTowerKey and their friends from Hub, so the friends' scores must have
 * been read before the pin comes. VersusRewardInfo only switches between two views.
 */
namespace VIDA;

/// <summary>Where the player stands: the floor, its keys, and what a win brings.</summary>
public class VersusTowerMatchInfo : Widget
{
    /// <summary>The template of a key, with parts "on" and "off".</summary>
    public GameObject? template;
    public GameObject? winbonus, keyinfo, lastfloor;
    public Label? floor, nowKey, bonusRate, winCnt, endAt;

    /// <summary>
    /// Makes one key for each that the floor needs and lights the first ones: with all 5 and own 3,
    /// keys 0 to 2 are on and 3 and 4 off. A floor with 0 shows none.
    /// </summary>
    internal static void ShowKeys(GameObject? template, int all, int own) => template.Repeat(Enumerable.Range(0, all), (key, i) =>
    {
        GameUtility.SetGameObjectActive(key.Transform.Find("on")?.GameObject, i < own);
        GameUtility.SetGameObjectActive(key.Transform.Find("off")?.GameObject, i >= own);
    });

    protected override void Start()
    {
        if (Hub.GetCurrentVersusTowerParam() is not { } here) return;
        // No keys to gather means that there is no floor above.
        bool isTop = here.RankupNum == 0;
        ShowKeys(template, here.RankupNum, Player.VersusTowerKey);
        GameUtility.SetText(floor, LocalizedText.Get("sys.BELFRY_FLOOR", here.Floor));
        GameUtility.SetText(nowKey, LocalizedText.Get("sys.BELFRY_KEYS", Player.VersusTowerKey, here.RankupNum));
        GameUtility.SetText(winCnt, LocalizedText.Get("sys.BELFRY_STREAK", Player.VersusTowerWinBonus));
        // The rate is written only if the floor has a number of wins; otherwise the label keeps
        // its text.
        if (here.WinNum > 0) GameUtility.SetText(bonusRate, LocalizedText.Get("sys.BELFRY_BONUS", here.WinNum + here.BonusNum));
        GameUtility.SetText(endAt, Written.Date(TimeManager.FromUnixTime(Hub.VersusTowerMatchEndAt)));
        // The top floor hides the bonus even during a streak, as it has no keys to win.
        GameUtility.SetGameObjectActive(winbonus, Player.VersusTowerWinBonus > 0 && !isTop);
        GameUtility.SetGameObjectActive(keyinfo, !isTop);
        GameUtility.SetGameObjectActive(lastfloor, isTop);
    }
}

/// <summary>All floors, the top one first.</summary>
[Pin(1, "Refresh", PinTypes.Input)]
public class VersusTowerFloorInfo : Screen
{
    public VersusTowerFloor? ListItem;

    /// <summary>Shows what a floor brings at the season's end instead of what waits there.</summary>
    public bool ForSeason;

    /// <summary>
    /// Any pin rebuilds the list. Floors of other towers are left out by comparing their ID with
    /// the current match's name.
    /// </summary>
    public override void Activated(int pinID) => ListItem.Repeat(
        Hub.GetVersusTowerParam().Where(static floor => floor.VersusTowerID == Hub.VersusTowerMatchName).OrderByDescending(static floor => floor.Floor), (row, floor) => row.Refresh(floor, ForSeason));

    /// <summary>
    /// Hides the template row until the list is filled.
    /// </summary>
    protected override void Awake() => GameUtility.SetGameObjectActive(ListItem, false);
}

public class VersusTowerFloor : Widget
{
    public Label? FloorText, FriendName;
    public GameObject? RingObj, UnitObj;

    /// <summary>The template of a tile for what waits there.</summary>
    public GameObject? Rewards;

    /// <summary>
    /// It is -1 until Refresh has run.
    /// </summary>
    public int Floor { get; private set; } = -1;

    public void Refresh(VersusTowerParam floor, bool forSeason)
    {
        Floor = floor.Floor;
        bool isHere = Floor == Player.VersusTowerFloor;
        GameUtility.SetText(FloorText, LocalizedText.Get("sys.BELFRY_FLOOR", Floor));
        GameUtility.SetGameObjectActive(RingObj, isHere);
        Rewards.OrNull()?.ShowRewards(forSeason ? VersusTowerKey.AtTheEnd(floor) : VersusTowerKey.Arrival(floor));
        // On the player's own floor no friends are looked up, so the ring and a friend's unit do
        // not show together.
        var friends = isHere ? [] : Hub.GetVersusFriendScore(Floor);
        GameUtility.SetGameObjectActive(UnitObj, friends.Length > 0);
        // One friend is named alone. Of three, the first is named and the other 2 are counted.
        GameUtility.SetText(FriendName, friends.Length switch { 0 => "", 1 => friends[0].name, _ => LocalizedText.Get("sys.MULTI_VERSUS_FRIEND_NAME", friends[0].name, friends.Length - 1) });
        // Guarded because an empty list has no first friend to bind.
        if (friends.Length > 0) DataSource.Bind(UnitObj!, friends[0].unit);
    }
}

/// <summary>Two lists of rewards, of which one shows: for arriving on a floor, and for standing there at the season's end.</summary>
public class VersusRewardInfo : Widget
{
    public Toggle? arrivedTgl, seasonTgl;
    public ScrollView? ArrivalView, SeasonView;

    public void OnChangeArrival(bool on) => Show(on, ArrivalView, SeasonView);

    public void OnChangeSeason(bool on) => Show(on, SeasonView, ArrivalView);

    protected override void Start()
    {
        arrivedTgl!.Changed.Add(OnChangeArrival);
        seasonTgl!.Changed.Add(OnChangeSeason);
        // Called directly so that one view shows before any toggle has changed.
        OnChangeArrival(true);
    }

    private static void Show(bool on, ScrollView? view, ScrollView? other)
    {
        // A toggle that goes off does nothing, because the one that goes on swaps both views. The
        // order in which the two report therefore does not matter.
        if (!on) return;
        GameUtility.SetGameObjectActive(view, true);
        GameUtility.SetGameObjectActive(other, false);
    }
}
