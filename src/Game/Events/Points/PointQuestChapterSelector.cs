/*
 * Lists the open point events and lets the player enter one. Activated builds a row for each
 * chapter; a tap reaches OnSelectItem, which either tells why the event is closed or stores the
 * choice and fires the pin for its kind.
 */
namespace VIDA;

/// <summary>The events in which victories earn points, side by side.</summary>
[Pin(PIN_IN_START, "Show the events", PinTypes.Input, 1)]
[Pin(PIN_OUT_DRAGONGOD, "An event of the dragon god is chosen", PinTypes.Output, 101)]
[Pin(PIN_OUT_POINTEVENT, "Another event is chosen", PinTypes.Output, 102)]
public class PointQuestChapterSelector : Screen
{
    public const int PIN_IN_START = 1, PIN_OUT_DRAGONGOD = 101, PIN_OUT_POINTEVENT = 102;

    public GameObject? SelBaseItem;

    public override void Activated(int pinID)
    {
        var (chapters, current) = (PointQuestManager.GetChapterList(), PointQuestChapterManager.CurrentChapterParam);
        SelBaseItem.Choices(chapters, OnSelectItem);
        // Copies and chapters are paired by position, so the rows must already have been made from
        // this same array.
        foreach (var (item, chapter) in SelBaseItem.Copies().Zip(chapters)) item.Get<PointQuestChapterSelectorItem>()!.SetItem(chapter, chapter == current);
    }

    private void OnSelectItem(ChapterParam chapter)
    {
        if (!chapter.IsQuestCondition())
        {
            // The reason is taken from the chapter's first quest, so a closed chapter must have at
            // least one.
            UIUtility.SystemMessage(chapter.quests[0].WhyClosed(), null);
            return;
        }
        // The choice must be stored before Fire, since CurrentChapterParam reads it for the next
        // screen. The difficulty is static and would otherwise carry over from the event seen
        // before.
        GlobalVars.SelectedChapter.Set(chapter.iname);
        PointQuestChapterManager.StageDifficulty = QuestDifficulties.Normal;
        Fire(chapter.section == SectionParam.DRAGONGOD_SECTION_INAME ? PIN_OUT_DRAGONGOD : PIN_OUT_POINTEVENT);
    }
}

public class PointQuestChapterSelectorItem : Component
{
    public Label? TextTitle;
    public GameObject? GoLock;

    public void SetItem(ChapterParam chapter, bool isShown)
    {
        GameUtility.SetText(TextTitle, chapter.name);
        GameUtility.SetGameObjectActive(GoLock, !chapter.IsQuestCondition());
        OtherLook.Wear(this, isShown);
    }
}
