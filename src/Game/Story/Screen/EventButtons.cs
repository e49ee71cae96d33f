namespace VIDA;

/// <summary>The button that lets lines go on by themselves. Its child "Enable" shows while they do.</summary>
public class EventMessageAuto : Component
{
    public void OnClick() => EventScript.IsMessageAuto = !EventScript.IsMessageAuto;

    protected override void Awake()
    {
        EventScript.OnAutoFlagChanged += Show;
        Show(EventScript.IsMessageAuto);
    }

    protected override void OnDestroy()
    {
        EventScript.OnAutoFlagChanged -= Show;
        EventScript.IsMessageAuto = false;
    }

    private void Show(bool enable) => GameUtility.SetGameObjectActive(Transform.Find("Enable"), enable);
}

/// <summary>The button that shows what was said.</summary>
public class EventMessageLog : Component
{
    public void OnClick() => EventScript.PressLogButton();

    protected override void OnDisable() => EventScript.CloseBackLog();
}

/// <summary>The button that skips. There is one at most; a command says what it does.</summary>
public class EventQuit : SoleComponent<EventQuit>
{
    public Action? OnClick { get; set; }

    public void Quit()
    {
        if (OnClick is null) return;
        OnClick();
        EventScript.ActiveButtons(false);
    }
}
