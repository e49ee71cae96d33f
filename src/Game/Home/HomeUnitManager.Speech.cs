namespace VIDA;

// What the unit says, in a bubble. Each has a few lines of its own in the text table "unit".
public partial class HomeUnitManager
{
    private const int MostLines = 9;

    public GameObject? SpeechBubble;
    public Label? SpeakerName;
    public Label? SpeechText;

    /// <summary>How long a line stays, so that the bubble doesn't hide the view for good.</summary>
    public float SpeechTime = 8;

    private static int greetings; // so that each homecoming has another
    private static DateTime remindedOn;

    private readonly List<string> lines = [];
    private int line;
    private float silentAt;
    private bool isReminder;

    protected override void Update()
    {
        if (UlmyHighlightObject.Instance() is not null) // one at a time
        {
            SpeechBubble.OrNull()?.SetActive(false);
            return;
        }
        if (CanvasStack.TopShown is not null) // a window hides it
        {
            silentAt = Clock.UnscaledNow + SpeechTime;
            return;
        }
        if (remindedOn != TimeManager.ServerTime.Date && PlayMoneyPurse.LastDaysNow is > 0 and var days && HomeWindow.Current is { IsReadyInTown: true })
        {
            remindedOn = TimeManager.ServerTime.Date;
            Say(LocalizedText.Get("sys.STORE_LAST_DAYS_SAID", days), reminds: true);
        }
        bool isOver = Clock.UnscaledNow >= silentAt || isReminder && remindedOn != TimeManager.ServerTime.Date; // "tonight" isn't true after midnight
        if (isOver && SpeechBubble.OrNull() is { Active: true } bubble) bubble.SetActive(false);
    }

    private void Greet(UnitData unit)
    {
        lines.Clear();
        for (int i = 1; i <= MostLines; i++)
        {
            string text = LocalizedText.Get($"unit.{unit.UnitParam.iname}_HOME_{i}", out bool found);
            if (!found) break;
            lines.Add(text);
        }
        GameUtility.SetText(SpeakerName, unit.UnitParam.name);
        line = TimeManager.ServerTime.DayOfYear + greetings++;
        SayNext();
    }

    private void SayNext()
    {
        if (lines.Count > 0) Say(lines[line++ % lines.Count]);
    }

    private void Say(string text, bool reminds = false)
    {
        if (!SpeechBubble) return;
        GameUtility.SetText(SpeechText, text);
        (silentAt, isReminder) = (Clock.UnscaledNow + SpeechTime, reminds);
        SpeechBubble!.SetActive(true);
    }
}
