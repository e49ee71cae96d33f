namespace VIDA;

/// <summary>Lights today's column of a week.</summary>
public class WeekPlan : Component
{
    /// <summary>What shows on today's column, from Monday on.</summary>
    public GameObject[] Today = [];

    protected override void OnEnable()
    {
        int day = ((int)TimeManager.ServerTime.DayOfWeek + 6) % 7;
        foreach (var (i, light) in Today.Index()) light.SetActive(i == day);
    }
}
