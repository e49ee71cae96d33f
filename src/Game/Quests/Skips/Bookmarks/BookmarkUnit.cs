namespace VIDA;

/// <summary>A quest among the bookmarks: whose shards it has, and how often it can still be played today.</summary>
public class BookmarkUnit : Component, IGameParameter
{
    public GameObject Face, Tick;

    /// <summary>Marks the quest for the round in which all are skipped.</summary>
    public VIDA_Button ToggleBundleSkipTarget;

    /// <summary>On a quest that can't be played yet.</summary>
    public GameObject Overlay;

    /// <summary>All tries of today are used up.</summary>
    public GameObject AchievementBadge;

    /// <summary>One of the hardest.</summary>
    public GameObject ExtraBadge;

    /// <summary>Lies over a quest that waits for a unit, and tells for whom.</summary>
    public VIDA_Button Awaits;
    public Label Name, Place, Held, Challenge;

    private ItemAndQuest? Entry => DataSource.FindDataOfClass<ItemAndQuest>(GameObject, null);

    public void OnToggleBundleSkipTarget()
    {
        if (Entry is { } entry) QuestBookmarkWindow.Instance?.OnUnitSelectTab(entry, !entry.isCheck);
    }

    /// <summary>Tells where else these shards are found.</summary>
    public void OnFace()
    {
        if (Entry is { unit: { } unit, piece: var piece }) Popup.Open<QuestBookmarkKakeraWindow>(QuestBookmarkKakeraWindow.PATH, this)?.Refresh(unit, DropQuestList.QuestsWith(piece));
    }

    public void UpdateValue()
    {
        if (Entry is not { quest: var quest } entry) return;
        DataSource.Bind(Face, entry.unit);
        GameParameter.UpdateAll(Face);
        (Name.Text, Place.Text) = (entry.unit?.name ?? entry.piece.name, $"{QuestRow.NumberOf(quest)} {quest.name}");
        Held.Text = LocalizedText.Get("sys.BOOKMARK_SHARDS_HELD", GameManager.Instance.Player.GetItemAmount(entry.piece.iname));
        var tries = quest.TriesLeft();
        Challenge.Text = entry.IsCanSkip ? tries?.Words ?? "" : LocalizedText.Get("sys.BOOKMARK_WIN_FIRST");
        AchievementBadge.SetActive(tries is { Left: 0 });
        DataSource.Bind(GameObject, quest);
        Awaits.GameObject.SetActive(!quest.IsOpenUnitHave());
        Tick.SetActive(entry.isCheck);
        ExtraBadge.SetActive(quest.difficulty == QuestDifficulties.Extra);
        Overlay.SetActive(!entry.IsAvailable);
        ToggleBundleSkipTarget.GameObject.SetActive(entry.CanMark || entry.isCheck); // a mark can always be taken back
    }
}
