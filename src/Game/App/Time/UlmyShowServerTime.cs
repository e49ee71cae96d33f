using System.Collections;

namespace VIDA;

/// <summary>Shows what day and time it is on the server.</summary>
public class UlmyShowServerTime : Component
{
    private const float Interval = 20;

    public Label? dateText;
    public Label? timeText;
    [NonSerialized] public DateTime currentTime;

    // Its screen may be put away, which ends the task.
    protected override void OnEnable() => StartTask(Show());

    private IEnumerator Show()
    {
        while (true)
        {
            currentTime = TimeManager.ServerTime;
            if (dateText) dateText!.Text = Written.Date(currentTime);
            if (timeText) timeText!.Text = Written.Time(currentTime);
            yield return WaitFor.Seconds(Interval);
        }
    }
}
