/*
 * Pages through the chapters of the selected section that hold a playable quest; the current page
 * is known only through GlobalVars.SelectedChapter. An input pin lists the chapters again, falls
 * back on the latest one if the selected chapter isn't among them, and draws the page. The buttons
 * move the selection by one and fire PIN_OUT_TURNED. A new day only raises a flag, which Update
 * turns into the same pin once nothing is shown on top.
 */
namespace VIDA;

/// <summary>Turns the chapters of the story over like pages, and says how well the shown one was played.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 0)]
[Pin(PIN_IN_CHOSEN_ELSEWHERE, "A chapter was chosen elsewhere", PinTypes.Input, 1)]
[Pin(PIN_BACK, "Back from a battle", PinTypes.Input, PIN_BACK)]
[Pin(PIN_OUT_TURNED, "Turned", PinTypes.Output, 100)]
public class ChapterPager : DayScreen
{
    public const int PIN_IN_REFRESH = 0, PIN_IN_CHOSEN_ELSEWHERE = 1, PIN_OUT_TURNED = 100;
    private const int PIN_BACK = 2;

    public Label? Title;
    public Label? Place;
    public VIDA_Button? PrevButton;
    public VIDA_Button? NextButton;
    public Slider? Stars;
    public Label? StarsText;

    private List<ChapterParam> mChapters = [];
    private bool mIsYesterdays;

    /// <summary>
    /// Worked out at each read, so a selection made elsewhere counts at once; -1 when the selected
    /// chapter isn't listed.
    /// </summary>
    private int Index => mChapters.FindIndex(static chapter => chapter.iname == GlobalVars.SelectedChapter);

    public override void Activated(int pinID)
    {
        if (pinID is not (PIN_IN_REFRESH or PIN_IN_CHOSEN_ELSEWHERE or PIN_BACK)) return;
        // The chapter's last quest leads on to the next chapter.
        if (pinID == PIN_BACK && Hub.FindQuest(GlobalVars.LastPlayedQuest) is { IsNewlyWon: true } won && won.FindNext() is { } next && next.ChapterID != won.ChapterID)
            FlowNode_SelectLatestChapter.SelectLatestChapter();
        // Has to follow the step above, because the list depends on the selected section and the
        // selection may just have moved.
        ListChapters();
        if (Index < 0)
        {
            // The player was led here by a choice that is gone, such as another player's.
            FlowNode_SelectLatestChapter.SelectLatestChapter();
            ListChapters();
        }
        Show();
        // A plain refresh or a return from battle ends here and keeps the selected quest; only a
        // choice made elsewhere drops it and reports a turn.
        if (pinID != PIN_IN_CHOSEN_ELSEWHERE) return;
        GlobalVars.SelectedQuestID = null;
        Fire(PIN_OUT_TURNED);
    }

    protected override void Awake()
    {
        if (PrevButton) PrevButton!.AddListener(_ => Turn(-1));
        if (NextButton) NextButton!.AddListener(_ => Turn(1));
    }

    protected override void Update()
    {
        // The flag stays raised while something is on top, so the turn is put off, not lost.
        if (!mIsYesterdays || CanvasStack.TopShown is not null) return; // whoever prepares for a quest keeps it
        mIsYesterdays = false;
        Fire(PIN_OUT_TURNED);
    }

    protected override void BeginDay() => mIsYesterdays = true;

    private void ListChapters()
    {
        var all = Hub.mAreas.ToArray();
        var quests = Hub.Player.AvailableQuests;
        // Only chapters without a parent become pages; a group counts as one page.
        mChapters = [.. all.Where(chapter => chapter.section == GlobalVars.SelectedSection && chapter.parent == null &&
            QuestChapterList.ChapterContainsPlayableQuest(chapter, all, quests, Network.GetServerTime()))];
    }

    private void Turn(int step)
    {
        // Past either end ElementAtOrDefault gives null: from index 0, a step of -1 asks for
        // element -1 and nothing happens.
        if (mChapters.ElementAtOrDefault(Index + step) is not { } chapter) return;
        GlobalVars.SelectedChapter.Set(chapter.iname);
        GlobalVars.SelectedQuestID = null;
        Show();
        Fire(PIN_OUT_TURNED);
    }

    private void Show()
    {
        int index = Index;
        GameUtility.SetButtonIntaractable(PrevButton, index > 0);
        GameUtility.SetButtonIntaractable(NextButton, index >= 0 && index < mChapters.Count - 1);
        if (index < 0) return;
        var chapter = mChapters[index];
        GameUtility.SetText(Title, chapter.name);
        // The place is counted among all top chapters of the section, playable or not, unlike the
        // pages. If only the first and third of five can be played, the second page says 3 of 5.
        var story = Hub.mAreas.FindAll(other => other.section == chapter.section && other.parent == null);
        GameUtility.SetText(Place, LocalizedText.Get("sys.QUEST_CHAPTER_PLACE", story.IndexOf(chapter) + 1, story.Count));
        var (won, most) = chapter.StarsOf(GlobalVars.QuestDifficulty);
        // A maximum of at least 1 keeps the slider's range from being empty in a chapter without
        // missions, which shows 0 of 1.
        if (Stars) (Stars!.Max, Stars.Value) = (Math.Max(most, 1), won);
        GameUtility.SetText(StarsText, Written.Of(won, most));
    }
}
