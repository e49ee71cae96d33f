namespace VIDA;

/// <summary>Something that shows a time, anew each second.</summary>
public abstract class EverySecond : Component
{
    private float mRefreshInterval = 1;

    public abstract void Refresh();

    protected override void Update()
    {
        if ((mRefreshInterval -= TimeManager.UnscaledDeltaTime) > 0) return;
        mRefreshInterval = 1;
        Refresh();
    }
}
