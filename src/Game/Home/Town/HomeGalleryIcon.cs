namespace VIDA;

/// <summary>Shows a banner while there is a review of the player's year to look at.</summary>
public class HomeGalleryIcon : Component
{
    private const float Interval = 1;

    public GameObject? Banner;

    private HighlightParam[] mHilights = [];
    private float mRefreshInterval = Interval;

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(Banner, false);
        mHilights = GameManager.Instance.MasterParam.HighlightParam ?? [];
        Enabled = Banner && mHilights.Length > 0;
        if (Enabled) Refresh();
    }

    protected override void Update()
    {
        mRefreshInterval -= Clock.UnscaledDelta;
        if (mRefreshInterval <= 0) Refresh();
    }

    private void Refresh()
    {
        mRefreshInterval = Interval;
        Banner!.SetActive(Array.Exists(mHilights, static highlight => highlight.IsAvailable()));
    }
}
