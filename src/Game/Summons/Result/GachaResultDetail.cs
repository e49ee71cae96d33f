namespace VIDA;

/// <summary>A panel about one result that is no unit. It shows what it was set up with, or else what is bound above it.</summary>
[Pin(IN_REFRESH, "Refresh", PinTypes.Input, IN_REFRESH)]
[Pin(OUT_REFRESHED, "Refreshed", PinTypes.Output, OUT_REFRESHED)]
[Pin(OUT_CLOSE_DETAIL, "Close", PinTypes.Output, OUT_CLOSE_DETAIL)]
public abstract class GachaResultDetail : Screen
{
    public const int IN_REFRESH = 1, OUT_REFRESHED = 2, OUT_CLOSE_DETAIL = 100;

    public Button? CloseBtn;

    public override void Activated(int pinID) => Refresh();

    /// <param name="index">Its place among the results of the last summon.</param>
    public void Setup(int index) => GachaDropIcons.Bind(GameObject, GachaResultData.drops[index]);

    protected virtual void Refresh()
    {
        GameParameter.UpdateAll(GameObject);
        Fire(OUT_REFRESHED);
    }

    protected override void Start()
    {
        CloseBtn.OrNull()?.Clicked.Add(() => Fire(OUT_CLOSE_DETAIL));
        Refresh();
    }
}
