namespace VIDA;

[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 0)]
[Pin(PIN_IN_LEAVE_MAP, "Leave the map", PinTypes.Input, 1)]
[Pin(PIN_IN_TO_TOP, "To the top", PinTypes.Input, 3)]
[Pin(PIN_IN_BACK, "Back", PinTypes.Input, 4)]
[Pin(PIN_OUT_LEFT, "Left", PinTypes.Output, 40)]
[Pin(PIN_OUT_REFRESHED, "Refreshed", PinTypes.Output, 50)]
[Pin(PIN_OUT_SELECTED, "Selected", PinTypes.Output, 100)]
[Pin(PIN_OUT_TOWER_SELECTED, "Tower selected", PinTypes.Output, 200)]
public partial class QuestChapterList : Screen
{
    public const int PIN_IN_REFRESH = 0, PIN_IN_LEAVE_MAP = 1, PIN_IN_TO_TOP = 3, PIN_IN_BACK = 4;
    public const int PIN_OUT_LEFT = 40, PIN_OUT_REFRESHED = 50, PIN_OUT_SELECTED = 100, PIN_OUT_TOWER_SELECTED = 200;

    public const string OWN_ENTRIES = "QuestChapters/";

    public GameObject? ItemTemplate;
    public GameObject? ItemContainer;
    public string WorldMapControllerID = "";

    /// <summary>The newest chapter comes first.</summary>
    public bool Descending = true;
    public bool RefreshOnStart = true;
    public GameObject? BackButton;
    public Vector2 DefaultScrollPos = new(0, 1);
    public GameObject? BtnNormal;
    public GameObject? BtnElite;

    private readonly List<GameObject> mItems = [];

    /// <summary>A look at the list alone changes nothing.</summary>
    private (string? Section, string? Chapter)? mChosenBefore;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_REFRESH: Refresh(); break;
            case PIN_IN_LEAVE_MAP: WorldMapController.FindInstance(WorldMapControllerID)?.GotoArea(null); break;
            case PIN_IN_TO_TOP:
                mChosenBefore ??= (GlobalVars.SelectedSection.Get(), GlobalVars.SelectedChapter.Get());
                GlobalVars.SelectedChapter.Set("");
                Refresh();
                break;
            case PIN_IN_BACK: GoBack(); break;
        }
    }

    public void ResetScroll()
    {
        if (ItemContainer.OrNull()?.InParents<ScrollView>() is { } scroll) scroll.NormalizedPosition = DefaultScrollPos;
    }

    public bool IsSectionHidden() => Hub.FindWorld(GlobalVars.SelectedSection) is { hidden: true };

    public static bool IsChapterChildOf(ChapterParam? child, ChapterParam parent)
    {
        for (; child != null; child = child.parent)
            if (child == parent) return true;
        return false;
    }

    /// <summary>What a chapter or a tower is listed as, if it doesn't look like the others.</summary>
    internal static GameObject? OwnEntry(string? path) => string.IsNullOrEmpty(path) ? null : AssetManager.Load<GameObject>(OWN_ENTRIES + path).OrNull();

    public void Refresh()
    {
        GameUtility.DestroyGameObjects(mItems);
        mItems.Clear();
        if (!ItemTemplate || !ItemContainer) return;
        var (all, quests, now) = (Hub.mAreas.ToArray(), Hub.Player.AvailableQuests, Network.GetServerTime());
        string? above = GlobalVars.SelectedChapter;
        var chapters = all.Where(chapter => chapter.section == GlobalVars.SelectedSection &&
            (string.IsNullOrEmpty(above) ? chapter.parent == null : chapter.parent?.iname == above) && ChapterContainsPlayableQuest(chapter, all, quests, now));
        foreach (var chapter in Descending ? chapters.Reverse() : chapters)
        {
            var item = Add(chapter.prefabPath, OnNodeSelect);
            DataSource.Bind(item, chapter);
            var (won, most) = chapter.StarsOf(GlobalVars.QuestDifficulty);
            item.Get<UlmyChapterItem>()?.SetProgress(most, won);
            GameParameter.UpdateAll(item);
        }
        if (Hub.FindArea(above) != null) GameUtility.SetGameObjectActive(BackButton, true);
        else if (!string.IsNullOrEmpty(GlobalVars.SelectedSection)) GameUtility.SetGameObjectActive(BackButton, !IsSectionHidden());
        Fire(PIN_OUT_REFRESHED);
    }

    /// <summary>A chapter with others below opens in place.</summary>
    public void OnNodeSelect(GameObject item)
    {
        if (DataSource.FindDataOfClass<ChapterParam>(item, null) is not { } chapter) return;
        if (chapter.children.Count > 0)
        {
            GlobalVars.SelectedChapter.Set(chapter.iname);
            Refresh();
        }
        else
        {
            OnItemSelect(item);
        }
    }

    public void OnItemSelect(GameObject item)
    {
        if (DataSource.FindDataOfClass<ChapterParam>(item, null) is not { } chapter || IsOver(quest => quest.ChapterID == chapter.iname)) return;
        GlobalVars.SelectedChapter.Set(chapter.iname);
        WorldMapController.FindInstance(WorldMapControllerID)?.GotoArea(chapter.world);
        mChosenBefore = null;
        Fire(PIN_OUT_SELECTED);
    }

    protected override void OnDestroy()
    {
        if (mChosenBefore is not { } before) return;
        GlobalVars.SelectedSection.Set(before.Section);
        GlobalVars.SelectedChapter.Set(before.Chapter);
    }

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(ItemTemplate, false);
        if (RefreshOnStart) Refresh();
    }

    private static bool IsOver(Predicate<QuestParam> belongs)
    {
        var quests = Array.FindAll(Hub.Player.AvailableQuests, quest => !quest.IsMulti && belongs(quest));
        if (quests.Length == 0 || !quests.All(static quest => quest.IsJigen && !quest.IsDateUnlock())) return false;
        UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.QUEST_OUT_OF_DATE"), null);
        return true;
    }

    private void GoBack()
    {
        if (Hub.FindArea(GlobalVars.SelectedChapter) is { } chapter)
        {
            GlobalVars.SelectedChapter.Set(chapter.parent?.iname ?? "");
            Refresh();
            return;
        }
        ResetScroll();
        if (!IsSectionHidden())
        {
            Fire(PIN_OUT_LEFT);
            return;
        }
        GlobalVars.SelectedChapter.Set("");
        Refresh();
    }

    private GameObject Add(string? path, ListItemEvents.ListItemEvent select)
    {
        var item = Objects.Copy(OwnEntry(path) ?? ItemTemplate!);
        item.RequireComponent<ListItemEvents>().OnSelect = select;
        item.Transform.SetParent(ItemContainer!.Transform, keepWorld: false);
        item.SetActive(true);
        mItems.Add(item);
        return item;
    }
}
