/*
 * Enters an event for the derived screens: Enter notes the chapter, gives the manager the event
 * with its stages back at Normal, hides the window and fires the pin last, so that whatever
 * follows finds all this set.
 */
namespace VIDA;

/// <summary>The events with maps side by side.</summary>
[Pin(PIN_IN_START, "Show the events", PinTypes.Input, 1)]
[Pin(PIN_OUT_SELECTED, "An event is chosen", PinTypes.Output, 101)]
public abstract class MapEventSelector(MapEventManager manager) : Screen
{
    public const int PIN_IN_START = 1, PIN_OUT_SELECTED = 101;

    public GameObject? Window, SelBaseItem;

    protected static long Now => Network.GetServerTime();

    protected void Enter(ChapterParam chapter)
    {
        GlobalVars.SelectedChapter.Set(chapter.iname);
        (manager.CurrentEventParam, manager.StageDifficulty) = (MapEvents.Shown, QuestDifficulties.Normal);
        Window!.SetActive(false);
        Fire(PIN_OUT_SELECTED);
    }
}
