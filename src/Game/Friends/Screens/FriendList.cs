/*
 * Fills a screen with one row per friend, taken from the list that FriendType names or from the
 * last search. Start and the input pin both lead to Refresh, which hides the list, puts the chosen
 * source in order, repeats the template for it and leaves Update to fade the result in. The
 * pulldown changes the order, refreshes and stores the choice in the preferences, from which the
 * next screen starts. Selecting a row puts its friend into GlobalVars and then signals a
 * FlowNode_OnFriendSelect.
 */
using System.Globalization;

namespace VIDA;

/// <summary>The player's friends, or those who asked or were asked, in the order that the player chose; without a type, those whom a search has found.</summary>
[Pin(1, "Refresh", PinTypes.Input)]
public class FriendList : Screen
{
    /// <summary>
    /// Dates must match this to the letter: "2020-01-02T03:04:05Z", without its three digits of
    /// milliseconds, isn't read and counts as the oldest.
    /// </summary>
    public const string DateFormat = "yyyy-MM-ddTHH:mm:ss.fffZ";
    private const float FadeSeconds = 0.3f;

    /// <summary>
    /// The position of each key is the value of its eSortType, since SortPulldownInit uses the
    /// index as the value of the item.
    /// </summary>
    private static readonly string[] mSortString = ["sys.FRIEND_SORT_ENTRY_DATE", "sys.FRIEND_SORT_LAST_LOGIN", "sys.FRIEND_SORT_PLAYER_LEVEL"];

    public GameObject? ItemTemplate;
    public GameObject? ItemEmpty;
    public FriendStates FriendType;
    public Pulldown? SortPulldown;

    private eSortType mSortType;
    private CanvasGroup mCanvasGroup;

    /// <summary>
    /// These numbers are stored in the preferences and serve as pulldown values, so renumbering
    /// would change what players have already chosen.
    /// </summary>
    public enum eSortType
    {
        ENTRY_DATE = 0,
        LAST_LOGIN = 1,
        PLAYER_LEVEL = 2,
    }

    public override void Activated(int pinID) => Refresh();

    public void Refresh()
    {
        mCanvasGroup.Alpha = 0;
        var rows = entryItems();
        GameManager.Instance.RequestUpdateBadges(GameManager.BadgeTypes.Friend);
        GameUtility.SetGameObjectActive(ItemEmpty, rows.Count == 0);
    }

    /// <summary>The newest first. A date that can't be read counts as the oldest.</summary>
    public static void SortByEntryDate(List<FriendData> friends) => Order(friends, friends.OrderByDescending(EntryDate));

    /// <summary>
    /// The sort is stable: friends with the same last login keep the order that they had before.
    /// </summary>
    public static void SortByLastLogin(List<FriendData> friends) => Order(friends, friends.OrderByDescending(static friend => friend.LastLogin));

    /// <summary>
    /// Equal levels fall back to the entry date, compared as text. In the fixed form of DateFormat,
    /// text order is also time order, so nothing has to be parsed.
    /// </summary>
    public static void SortByPlayerLevel(List<FriendData> friends) =>
        Order(friends, friends.OrderByDescending(static friend => friend.PlayerLevel).ThenByDescending(static friend => friend.CreatedAt, StringComparer.Ordinal));

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(ItemTemplate, false);
        mCanvasGroup = GameObject.RequireComponent<CanvasGroup>();
    }

    protected override void Start()
    {
        if (!ItemTemplate) return;
        SortPulldownInit();
        Refresh();
    }

    protected override void Update()
    {
        // Adds the share of the fade that the frame took: 0.03 seconds add 0.1, so the list is
        // fully visible after about ten such frames. The cap at 1 ends the work until Refresh sets
        // the alpha to 0 again.
        if (mCanvasGroup.Alpha < 1) mCanvasGroup.Alpha = Math.Min(1, mCanvasGroup.Alpha + Clock.UnscaledDelta / FadeSeconds);
    }

    /// <summary>
    /// Sorts into an array first, then writes it back over the same list, so whoever holds the list
    /// sees the new order. The sequence must hold exactly the list's own elements, since the span
    /// can't grow.
    /// </summary>
    private static void Order(List<FriendData> friends, IEnumerable<FriendData> ordered) => ordered.ToArray().CopyTo(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(friends));

    private static DateTime EntryDate(FriendData friend)
    {
        if (DateTime.TryParseExact(friend.CreatedAt, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var date)) return date;
        DebugUtility.LogWarning($"FriendList/SortByEntryDate ParseExact error! FUID={friend.FUID}, PlayerName={friend.PlayerName}, mCreatedAt={friend.CreatedAt}");
        return DateTime.MinValue;
    }

    private void SortPulldownInit()
    {
        var stored = (eSortType)PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_KEY_FRIEND_SORT);
        // A stored number that is no eSortType is passed over, which leaves the order at
        // ENTRY_DATE. This comes before the check for a pulldown, so a screen without one still
        // uses the stored order.
        if (Enum.IsDefined(stored)) mSortType = stored;
        if (SortPulldown.OrNull() is not { } choice) return;
        choice.OnSelectionChangeDelegate = OnSortChange;
        choice.ClearItems();
        foreach (var (i, key) in mSortString.Index()) choice.AddItem(LocalizedText.Get(key), i);
        (choice.Selection, choice.Interactable) = ((int)mSortType, true);
        choice.GameObject.SetActive(true);
    }

    private void OnSortChange(int index)
    {
        // Choosing the order already in force does nothing, which also keeps the selection set in
        // SortPulldownInit from causing another refresh or write.
        if (!Enum.IsDefined((eSortType)index) || index == (int)mSortType) return;
        mSortType = (eSortType)index;
        Refresh();
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_FRIEND_SORT, index, true);
    }

    private List<GameObject> entryItems()
    {
        var player = GameManager.Instance.Player;
        var friends = FriendType switch
        {
            FriendStates.Friend => player.Friends,
            FriendStates.Follwer => player.FriendsFollower,
            FriendStates.Follow => player.FriendsFollow,
            _ => GlobalVars.FoundFriends,
        };
        Action<List<FriendData>> sort = mSortType switch { eSortType.LAST_LOGIN => SortByLastLogin, eSortType.PLAYER_LEVEL => SortByPlayerLevel, _ => SortByEntryDate };
        if (FriendType != FriendStates.None) sort(friends); // the server has put the best match first
        return ItemTemplate.Repeat(friends, (row, friend) =>
        {
            row.Get<ListItemEvents>()?.OnSelect = OnSelectItem;
            DataSource.Bind(row, friend.Unit);
        }, Transform);
    }

    private void OnSelectItem(GameObject row)
    {
        // The globals are filled before Selected is called, so that the flow behind it finds the
        // new friend. FoundFriend, which FriendFoundWindow reads, changes just for search results.
        if (DataSource.FindDataOfClass<FriendData>(row, null) is not { } friend) return;
        (GlobalVars.SelectedFriendID, GlobalVars.SelectedFriend) = (friend.FUID, friend);
        if (FriendType == FriendStates.None) GlobalVars.FoundFriend = friend;
        (this.InParents<FlowNode_OnFriendSelect>() ?? Objects.First<FlowNode_OnFriendSelect>())?.Selected();
    }
}
