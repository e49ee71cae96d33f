namespace VIDA;

/// <summary>Tells on a tab how long its summon lasts, and opens a tab that was used up when its day is over.</summary>
public class GachaTabListItem : Component
{
    private const long Day = 86400;

    public Label? Value;
    public GameObject? Timer;
    public string FormatKey = "sys.QUEST_TIMELIMIT_";

    private float mNextUpdateTime;

    public long EndAt { get; set; }

    public bool Disabled { get; set; }

    public long GachaStartAt { get; set; }

    public long GachaEndtAt { get; set; }

    public int ListIndex { get; set; } = -1;

    public bool ShowTimer { get; set; } = true;

    public void RefreshTimer()
    {
        long now = Network.GetServerTime();
        if (Disabled && EndAt < now && GachaEndtAt >= now)
        {
            EndAt += Day;
            if (this.Get<Button>() is { } button) (button.Interactable, Disabled) = (true, false);
        }
        GameUtility.SetGameObjectActive(Timer, ShowTimer);
        var left = TimeSpan.FromSeconds(EndAt - now);
        var (unit, count) = left.Days >= 1 ? ("D", left.Days) : left.Hours >= 1 ? ("H", left.Hours) : ("M", Math.Max(left.Minutes, 0));
        GameUtility.SetText(Value, LocalizedText.Get(FormatKey + unit, count));
        mNextUpdateTime = Clock.Now + 1;
    }

    protected override void OnEnable() => RefreshTimer();

    protected override void Update()
    {
        if (Clock.Now >= mNextUpdateTime) RefreshTimer();
    }
}
