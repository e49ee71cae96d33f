namespace VIDA;

/// <summary>A room that shows what is today's. Midnight may pass while the player is in it.</summary>
public abstract class DayScreen : Screen
{
    protected override void OnEnable() => Hub.OnDayChange += BeginDay;

    protected override void OnDisable()
    {
        if (GameManager.GetInstanceIfInitialized() is { } hub) hub.OnDayChange -= BeginDay;
    }

    protected abstract void BeginDay();
}
