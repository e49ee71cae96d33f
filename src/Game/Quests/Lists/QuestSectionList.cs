namespace VIDA;

/// <summary>The sections of a part of the story.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 0)]
[Pin(PIN_OUT_SELECTED, "Selected", PinTypes.Output, 100)]
[Pin(PIN_OUT_REFRESHED, "Refreshed", PinTypes.Output, 101)]
public class QuestSectionList : Screen
{
    public const int PIN_IN_REFRESH = 0, PIN_OUT_SELECTED = 100, PIN_OUT_REFRESHED = 101;
    private const int Interlude = 100;

    public GameObject? ItemTemplate;
    public GameObject? ItemContainer;
    public ScrollView? Scroll;
    public string WorldMapControllerID = "";
    public bool RefreshOnStart = true;
    public ImageArray? StoryPartIcon;

    private readonly List<GameObject> mItems = [];

    /// <summary>Where the chosen chapter's section stands in the list.</summary>
    public int currentSectionID { get; private set; }

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_REFRESH) return;
        Refresh();
        Fire(PIN_OUT_REFRESHED);
    }

    public void ResetScroll()
    {
        if (Scroll) Scroll!.NormalizedPosition = new(0, 1);
    }

    public void Refresh()
    {
        GameUtility.DestroyGameObjects(mItems);
        mItems.Clear();
        if (!ItemTemplate || !ItemContainer) return;
        var open = Hub.Player.AvailableQuests.Where(static quest => !quest.IsMulti && quest.IsDateUnlock()).Select(static quest => Hub.FindArea(quest.ChapterID)?.section).ToHashSet();
        var here = Hub.FindArea(GlobalVars.SelectedChapter);
        var sections = Enumerable.Reverse(Hub.mWorlds).ToList();
        foreach (var section in sections.Where(section => section.IsDateUnlock() && open.Contains(section.iname) && section.storyPart == GlobalVars.SelectedStoryPart))
        {
            var own = string.IsNullOrEmpty(section.templatePath) ? null : AssetManager.Load<GameObject>("QuestSections/" + section.templatePath);
            var item = Objects.Copy(own.OrNull() ?? ItemTemplate!);
            DataSource.Bind(item, new UIQuestSectionData(section));
            item.RequireComponent<ListItemEvents>().OnSelect = OnItemSelect;
            item.Transform.SetParent(ItemContainer!.Transform, keepWorld: false);
            item.SetActive(true);
            GameParameter.UpdateAll(item);
            mItems.Add(item);
            bool isHere = section.iname == here?.section;
            item.Get<UlmyWorldBannerItem>()?.SetChapterText(isHere ? here!.name : "");
            if (isHere) currentSectionID = sections.IndexOf(section);
        }
        int part = GlobalVars.SelectedStoryPart;
        if (StoryPartIcon) StoryPartIcon!.ImageIndex = part is < 1 or Interlude ? 0 : part - 1;
    }

    public void OnItemSelect(GameObject item)
    {
        if (DataSource.FindDataOfClass<UIQuestSectionData>(item, null) is not { } section) return;
        GlobalVars.SelectedSection.Set(section.SectionID);
        WorldMapController.FindInstance(WorldMapControllerID)?.GotoArea(Hub.mAreas.Find(chapter => chapter.section == section.SectionID)?.world);
        Fire(PIN_OUT_SELECTED);
    }

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(ItemTemplate, false);
        if (RefreshOnStart) Refresh();
    }
}
