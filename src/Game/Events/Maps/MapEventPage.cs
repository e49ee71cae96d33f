namespace VIDA;

/// <summary>A page about the event that the player has chosen. It closes when the event is over, or when the key to it has run out.</summary>
[Pin(PIN_BACK, "Back", PinTypes.Input, 3)]
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input, 11)]
[Pin(PIN_CLOSED, "The event is over", PinTypes.Output, 142)]
[Pin(PIN_KEY_CLOSED, "The key has run out", PinTypes.Output, 143)]
[Pin(PIN_BOSS, "The boss is chosen", PinTypes.Output, 151)]
[Pin(PIN_BOSS_LOCKED, "The boss doesn't come out yet", PinTypes.Output, 152)]
[Pin(PIN_LEFT, "Left", PinTypes.Output, 201)]
[Pin(PIN_NOT_OPEN, "Wasn't open", PinTypes.Output, 202)]
public abstract class MapEventPage(MapEventManager manager) : Screen
{
    public const int PIN_BACK = 3, PIN_REFRESH = 11, PIN_CLOSED = 142, PIN_KEY_CLOSED = 143, PIN_BOSS = 151, PIN_BOSS_LOCKED = 152, PIN_LEFT = 201, PIN_NOT_OPEN = 202;

    /// <summary>Hidden while another page is open.</summary>
    public GameObject? Page;

    protected MapEventManager EventManager => manager;
    public IMapEvent? EventParam => manager.CurrentEventParam;

    /// <summary>The boss that the player is to meet there, if any.</summary>
    public QuestParam? Boss => EventParam?.GetBossQuest(manager.BossDifficulty);

    public override void Activated(int pinID)
    {
        if (pinID == PIN_BACK)
        {
            bool wasOpen = Page!.Active;
            Page.SetActive(false);
            Fire(wasOpen ? PIN_LEFT : PIN_NOT_OPEN);
        }
        else if ((pinID != PIN_REFRESH || Page!.Active) && IsEventOpen())
        {
            Page!.SetActive(true);
            Show(pinID);
        }
    }

    protected abstract void Show(int pinID);

    /// <summary>Says so and closes the page if it isn't.</summary>
    protected bool IsEventOpen()
    {
        var (chapter, now) = (Hub.FindArea(EventParam?.AreaId), Network.GetServerTime());
        bool isInTime = chapter?.IsDateUnlock(now) == true;
        if (isInTime && (!chapter!.IsKeyQuest() || chapter.IsKeyUnlock(now))) return true;
        Page!.SetActive(false);
        Fire(isInTime ? PIN_KEY_CLOSED : PIN_CLOSED);
        return false;
    }

    protected void ChooseBoss(QuestDifficulties difficulty)
    {
        manager.BossDifficulty = difficulty;
        Fire(EventParam!.IsBossLiberation(difficulty) ? PIN_BOSS : PIN_BOSS_LOCKED);
    }
}
