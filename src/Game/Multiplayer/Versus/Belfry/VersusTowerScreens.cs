/*
 * Shows the player's standing in the belfry, lists its floors with their rewards, and finds a room
 * to watch. VersusTowerMatchInfo fills its labels once at the start, and on its input pin runs a
 * search that ends in one of five output pins. VersusRewardInfo switches between two scroll views;
 * a VersusTowerFloorInfo on each fills its list with VersusTowerFloor rows when its own pin is
 * activated. The player's floor and the season's data come from the shared Player and Hub, which
 * are read anew at each refresh.
 */
using System.Collections;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Where the player stands: the floor, its keys, and what a win brings. It also finds a match of friends by the number of their room, to be watched.</summary>
[Pin(PIN_INPUT_SEARCH, "Search", Input), Pin(PIN_OUTPUT_AUDIENCE_DISABLE, "AudienceDisable", Output), Pin(PIN_OUTPUT_ALREADY_START_FRIEND_MODE, "AlreadyStartFriendMode", Output)]
[Pin(PIN_OUTPUT_FIND_ROOM, "FindRoom", Output), Pin(PIN_OUTPUT_NOT_FIND_ROOM, "NotFindRoom", Output), Pin(PIN_OUTPUT_TOWERMATCH_DETAIL, "TowerMatchDetail", Output)]
[Pin(PIN_OUTPUT_FIND_DRAFT_ROOM, "FindDraftRoom", Output)]
public class VersusTowerMatchInfo : Screen
{
    public const int PIN_INPUT_SEARCH = 1, PIN_OUTPUT_AUDIENCE_DISABLE = 11, PIN_OUTPUT_ALREADY_START_FRIEND_MODE = 12, PIN_OUTPUT_FIND_ROOM = 15, PIN_OUTPUT_NOT_FIND_ROOM = 16;
    public const int PIN_OUTPUT_TOWERMATCH_DETAIL = 20, PIN_OUTPUT_FIND_DRAFT_ROOM = 115;
    public const string PVP_URL = "notice/detail/pvp/tower";

    /// <summary>
    /// Together with Pause this bounds the wait: 10 looks of 0.5 seconds, about 5 seconds at most.
    /// </summary>
    private const int Looks = 10;
    private const float Pause = 0.5f;

    /// <summary>The template of a key, with parts "on" and "off".</summary>
    public GameObject? template;
    public GameObject? winbonus, keyinfo, lastfloor;
    public Label? floor, nowKey, bonusRate, winCnt, endAt;

    /// <summary>
    /// Set by the lobby's event and cleared by Search. News that came before a search counts too,
    /// and that search then doesn't wait at all.
    /// </summary>
    private bool isRoomListRefreshed;
    private GameTask? mSearch;

    public override void Activated(int pinID)
    {
        // True when there has been no search yet or the last one is done; while one runs, further
        // requests are dropped.
        if (mSearch is not { IsDone: false }) mSearch = StartTask(Search());
    }

    /// <summary>Leads to the rules.</summary>
    public void OnClickDetail()
    {
        // Both variables must be set before the pin fires, so that what follows the pin finds
        // them.
        FlowNode_Variable.Set(SharedWebWindow.TitleVariable, LocalizedText.Get("sys.MULTI_VERSUS_TOWER_DETAIL"));
        FlowNode_Variable.Set(SharedWebWindow.AddressVariable, Network.SiteHost + PVP_URL);
        Fire(PIN_OUTPUT_TOWERMATCH_DETAIL);
    }

    /// <summary>
    /// Repeats the template once for each key the floor asks for and lights the first ones: with
    /// all 5 and own 2, keys 0 and 1 show "on", the other three "off". VersusTowerKey uses it too,
    /// for each step of its animation.
    /// </summary>
    internal static void ShowKeys(GameObject? template, int all, int own) => template.Repeat(Enumerable.Range(0, all), (key, i) =>
    {
        GameUtility.SetGameObjectActive(key.Transform.Find("on")?.GameObject, i < own);
        GameUtility.SetGameObjectActive(key.Transform.Find("off")?.GameObject, i >= own);
    });

    protected override void Start()
    {
        PhotonManager.Instance.onChangeRoomList += OnChangeRoomList;
        if (template) RefreshData();
    }

    protected override void OnDestroy()
    {
        // Takes the manager only if there is one, and removes the handler so that the event
        // doesn't keep calling a destroyed screen.
        if (PhotonManager.GetInstanceIfInitialized() is { } rooms) rooms.onChangeRoomList -= OnChangeRoomList;
    }

    private void OnChangeRoomList() => isRoomListRefreshed = true;

    private void RefreshData()
    {
        if (Hub.GetCurrentVersusTowerParam() is not { } here) return;
        // A floor that asks for no keys has none above it, so the key display gives way to the
        // mark of the last floor.
        bool isTop = here.RankupNum == 0;
        ShowKeys(template, here.RankupNum, Player.VersusTowerKey);
        GameUtility.SetText(floor, LocalizedText.Get("sys.BELFRY_FLOOR", here.Floor));
        GameUtility.SetText(nowKey, LocalizedText.Get("sys.BELFRY_KEYS", Player.VersusTowerKey, here.RankupNum));
        GameUtility.SetText(winCnt, LocalizedText.Get("sys.BELFRY_STREAK", Player.VersusTowerWinBonus));
        // On a floor where a win brings no keys the label keeps its text.
        if (here.WinNum > 0) GameUtility.SetText(bonusRate, LocalizedText.Get("sys.BELFRY_BONUS", here.WinNum + here.BonusNum));
        GameUtility.SetText(endAt, Written.Date(TimeManager.FromUnixTime(Hub.VersusTowerMatchEndAt)));
        GameUtility.SetGameObjectActive(winbonus, Player.VersusTowerWinBonus > 0 && !isTop);
        GameUtility.SetGameObjectActive(keyinfo, !isTop);
        GameUtility.SetGameObjectActive(lastfloor, isTop);
    }

    /// <summary>Waits for news of the lobby for a while, and leaves the room in <see cref="GameManager.AudienceRoomParam"/>.</summary>
    private IEnumerator Search()
    {
        for (int i = 0; i < Looks && !isRoomListRefreshed; i++) yield return WaitFor.Seconds(Pause);
        // Cleared before the lookup, so that the next search waits for newer news.
        isRoomListRefreshed = false;
        var found = PhotonManager.Instance.GetVersusRoomForLobby(GlobalVars.SelectedMultiPlayRoomID);
        // Keeps a copy, apart from the lobby's own entry; when nothing was found, this clears the
        // room of an earlier search.
        Hub.AudienceRoomParam = found?.Clone();
        // The order decides: a missing room or one without data comes first, then one closed to
        // watchers, then one already under way. A draft room counts as under way only when both
        // battle and draft are set; with battle alone it still goes out as FIND_DRAFT_ROOM.
        Fire(found?.data is not { } room ? PIN_OUTPUT_NOT_FIND_ROOM
            : !room.audienceAllowed ? PIN_OUTPUT_AUDIENCE_DISABLE
            : found.battle && (!room.isDraft || found.draft) ? PIN_OUTPUT_ALREADY_START_FRIEND_MODE
            : room.isDraft ? PIN_OUTPUT_FIND_DRAFT_ROOM : PIN_OUTPUT_FIND_ROOM);
    }
}

/// <summary>All floors, the top one first.</summary>
[Pin(1, "Refresh", Input)]
public class VersusTowerFloorInfo : Screen
{
    public VersusTowerFloor? ListItem;

    /// <summary>Shows what a floor brings at the season's end instead of what waits there.</summary>
    public bool ForSeason;

    /// <summary>
    /// Keeps the floors of the current tower only. The query runs again at each use, so the rows
    /// and the scroll position follow the Hub's present data.
    /// </summary>
    private static IEnumerable<VersusTowerParam> Floors =>
        Hub.GetVersusTowerParam().Where(static floor => floor.VersusTowerID == Hub.VersusTowerMatchName).OrderByDescending(static floor => floor.Floor);

    public override void Activated(int pinID)
    {
        ListItem.Repeat(Floors, (row, floor) => row.Refresh(floor, ForSeason));
        ShowOwnFloor();
    }

    public void ShowOwnFloor()
    {
        // A hidden list does nothing here; VersusRewardInfo calls again once it has made the view
        // visible.
        if (GameObject.ActiveInHierarchy) StartTask(Scroll());
    }

    protected override void Awake() => GameUtility.SetGameObjectActive(ListItem, false);

    private IEnumerator Scroll()
    {
        yield return null; // the rows have their places at the end of the frame
        // Maps floors 1 to n onto 0 to 1, with the lowest floor at the bottom: floor 4 of 10 gives
        // 3 / 9, about 0.33. This relies on floors numbered from 1 without gaps. Max keeps a
        // single floor from dividing by zero.
        this.Get<ScrollView>()?.VerticalPosition = (Player.VersusTowerFloor - 1f) / Math.Max(Floors.Count() - 1, 1);
    }
}

/// <summary>
/// One row of the list, showing a floor's number, its rewards, and either the player's ring or the
/// friends who stand there.
/// </summary>
public class VersusTowerFloor : Widget
{
    public Label? FloorText, FriendName;
    public GameObject? RingObj, UnitObj;
    public VersusTowerRewardItem? Rewards;

    /// <summary>
    /// Stays -1 until the first Refresh.
    /// </summary>
    public int Floor { get; private set; } = -1;

    public void Refresh(VersusTowerParam floor, bool forSeason)
    {
        Floor = floor.Floor;
        bool isHere = Floor == Player.VersusTowerFloor;
        GameUtility.SetText(FloorText, LocalizedText.Get("sys.BELFRY_FLOOR", Floor));
        GameUtility.SetGameObjectActive(RingObj, isHere);
        Rewards.OrNull()?.Refresh(floor, forSeason ? VersusTowerRewardItem.REWARD_TYPE.Season : VersusTowerRewardItem.REWARD_TYPE.Arrival);
        // The player's own floor gets the ring and leaves friends out, so ring and friend never
        // show together.
        var friends = isHere ? [] : Hub.GetVersusFriendScore(Floor);
        GameUtility.SetGameObjectActive(UnitObj, friends.Length > 0);
        // Names the first friend and counts the rest: three friends give the first name and 2.
        GameUtility.SetText(FriendName, friends.Length switch { 0 => "", 1 => friends[0].name, _ => LocalizedText.Get("sys.MULTI_VERSUS_FRIEND_NAME", friends[0].name, friends.Length - 1) });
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
        // Opens on the arrival list, whichever toggle is on.
        OnChangeArrival(true);
    }

    private static void Show(bool on, ScrollView? view, ScrollView? other)
    {
        // A toggle that goes off is ignored; the one that goes on swaps both views.
        if (!on) return;
        GameUtility.SetGameObjectActive(view, true);
        GameUtility.SetGameObjectActive(other, false);
        // Must follow the activation above, because ShowOwnFloor skips an inactive list.
        view.OrNull()?.Get<VersusTowerFloorInfo>()?.ShowOwnFloor();
    }
}
