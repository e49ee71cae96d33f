using System.Collections;
using UlmyS3;

namespace VIDA;

/// <summary>A tab for each running event. The graph makes the chosen one's window under <see cref="DetailRoot"/>.</summary>
[Pin(PIN_REFRESH, "Open", PinTypes.Input, 0)]
[Pin(PIN_COLLECT_ALL, "Collect all", PinTypes.Input, 1)]
[Pin(PIN_COLLECTED, "Collected", PinTypes.Input, 2)]
[Pin(PIN_PAID, "Paid", PinTypes.Input, 3)]
[Pin(PIN_CREATE_DETAIL, "Create Detail", PinTypes.Output, 100)]
[Pin(PIN_CLOSE_BOARD, "Close Board", PinTypes.Output, 101)]
[Pin(PIN_CLAIM, "Claim", PinTypes.Output, 102)]
[Pin(PIN_TELL, "Tell", PinTypes.Output, 103)]
public class EventBoard : Screen
{
    public const int PIN_REFRESH = 0, PIN_COLLECT_ALL = 1, PIN_COLLECTED = 2, PIN_PAID = 3;
    public const int PIN_CREATE_DETAIL = 100, PIN_CLOSE_BOARD = 101, PIN_CLAIM = 102, PIN_TELL = 103;

    /// <summary>The pictures of tabs that come with the game.</summary>
    public const string SPRITES_PATH = "EventBoard/EventBoard_SideTabs";

    public GameObject? CategoryButtonTemplate;
    public Transform? DetailRoot;
    public Button? CollectAll;
    private readonly MissionHarvest mHarvest = new();
    private EventBoardParam[] mCategories = [];
    private int mCurrentCategoryIndex;
    private float mNextLook;

    public EventBoardParam? CurrentParam => mCategories.ElementAtOrDefault(mCurrentCategoryIndex);

    public static EventBoardParam[] GetOpenCategories() =>
    [
        .. GameManager.Instance.Player.GetEventBoardParam().Where(static board => board.IsAvailablePeriod(TimeManager.ServerTime))
            .OrderByDescending(static board => board.Priority),
    ];

    /// <summary>What the board would pay now, on whichever sheet and day it stands.</summary>
    internal static IEnumerable<TrophyState> Due => GetOpenCategories().SelectMany(DueOf);

    private static List<TrophyParam> Claimable => [.. Due.Select(static state => state.Param!)];

    internal static IEnumerable<TrophyState> DueOf(EventBoardParam board) => (GameManager.Instance.GetEventBoardTrophies(board) ?? [])
        .Select(static trophy => GameManager.Instance.Player.TrophyData.GetTrophyCounter(trophy, true))
        .Where(static state => state is { IsClaimable: true, Param.IsOutdated: false });

    public override void Activated(int pinID)
    {
        if (pinID == PIN_REFRESH) StartTask(Open());
        else if (pinID == PIN_COLLECTED) this.InChildren<EventMissionWindow>()?.Refresh();
        else if (pinID == PIN_PAID) Fire(mHarvest.GoesOn(Claimable) ? PIN_CLAIM : PIN_TELL);
        else if (MissionChoice.Select(Claimable))
        {
            mHarvest.Begin();
            Fire(PIN_CLAIM);
        }
    }

    /// <summary>An event that ends meanwhile goes, and only its own sheet with it.</summary>
    protected override void Update()
    {
        if (Array.Exists(mCategories, static board => !board.IsAvailablePeriod(TimeManager.ServerTime))) StartTask(Open());
        if ((mNextLook -= Clock.UnscaledDelta) > 0) return;
        mNextLook = 1;
        GameUtility.SetButtonIntaractable(CollectAll, Due.Any());
    }

    private IEnumerator Open()
    {
        var shown = CurrentParam;
        mCategories = GetOpenCategories();
        List<string> apart = [.. mCategories.Where(static board => board.HasPictureApart).Select(static board => board.TabBanner!).Distinct()];
        if (apart.Count > 0) yield return StartTask(UlmyS3ImageLoader.Instance.Bring(apart, UlmyS3ImageLoader.EventBoard));
        RefreshCategoryButtons();
        int kept = shown is null ? -1 : Array.IndexOf(mCategories, shown);
        int sent = HomeWindow.Current is { IsBack: true } ? Array.FindIndex(mCategories, static board => board.ID == GlobalVars.SelectedEventBoardParam?.ID) : 0;
        if (kept < 0 && mCategories.Length > 0) Choose(Math.Max(sent, 0)); // from there the player has followed something
        else if (kept >= 0) Mark(kept);
    }

    private void RefreshCategoryButtons()
    {
        CategoryButtonTemplate.Choices(mCategories, chosen => OnClickCategoryButton(Array.IndexOf(mCategories, chosen)));
        foreach (var (tab, category) in Tabs.Zip(mCategories)) tab.SetEventBoardCategory(category);
    }

    public void OnClickCategoryButton(int index)
    {
        if (index != mCurrentCategoryIndex) Choose(index);
    }

    private IEnumerable<EventBoardCategoryButton> Tabs => CategoryButtonTemplate.Copies().Select(static tab => tab.Get<EventBoardCategoryButton>()!);

    private void Choose(int index)
    {
        Mark(index);
        GlobalVars.SelectedEventBoardParam = CurrentParam;
        foreach (var old in DetailRoot.OrNull()?.AllInChildren<EventBoardWindow>() ?? []) Objects.Destroy(old.Transform.Parent!.GameObject);
        Fire(PIN_CREATE_DETAIL);
    }

    private void Mark(int index)
    {
        mCurrentCategoryIndex = index;
        foreach (var (i, tab) in Tabs.Index())
        {
            GameUtility.SetGameObjectActive(tab.SelectionFrame, i == index);
            tab.Refresh();
        }
    }
}

public class EventBoardCategoryButton : EverySecond
{
    public RawImage? image;
    public GameObject? SelectionFrame, Badge, TimerObj;
    public Label? Title, Timer;
    private EventBoardParam? mCategoryParam;

    /// <summary>Whether a reward of the event waits.</summary>
    public static bool HasReward(EventBoardParam board) => GameManager.Instance.RewardsWaiting(board) > 0;

    public void SetEventBoardCategory(EventBoardParam category)
    {
        mCategoryParam = category;
        GameUtility.SetText(Title, LocalizedText.Get("sys.BOARD_" + category.EventCategoryId));
        if (image && !string.IsNullOrEmpty(category.TabBanner))
        {
            image!.Texture = category.HasPictureApart
                ? UlmyS3ImageLoader.Instance.Find(UlmyS3ImageLoader.EventBoard, category.TabBanner)
                : AssetManager.Load<SpriteSheet>(EventBoard.SPRITES_PATH)?.GetSprite(category.TabBanner)?.Texture;
        }
        Refresh();
    }

    public override void Refresh()
    {
        if (mCategoryParam is not { } board) return;
        GameUtility.SetGameObjectActive(TimerObj, board.ShowTimer);
        GameUtility.SetText(Timer, QuestTimeLimit.TextOf(board.EndTime - TimeManager.ServerTime));
        GameUtility.SetGameObjectActive(Badge, SelectionFrame.OrNull() is not { Active: true } && HasReward(board));
    }
}

public class EventBoardWindow : Component
{
    public EventBoard? Event_Board => this.InParents<EventBoard>();

    public virtual void CloseBoard()
    {
        if (Event_Board is { } board) FlowNode_GameObject.ActivateOutputLinks(board, EventBoard.PIN_CLOSE_BOARD);
    }
}
