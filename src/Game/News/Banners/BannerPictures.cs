using System.Collections;

namespace VIDA;

/// <summary>Shows the picture of the banner that is bound, and its words.</summary>
public class EventBanner2 : Component
{
    public Label? Message;

    private bool loads;

    public void Refresh()
    {
        if (loads || DataSource.FindDataOfClass<BannerParam>(GameObject, null) is not { } banner) return;
        loads = true;
        GameUtility.SetText(Message, banner.message);
        StartTask(Load(banner));
    }

    protected override void Start() => Refresh();

    private IEnumerator Load(BannerParam banner)
    {
        var load = AssetManager.LoadAsync<GachaTabSprites>(banner.banner);
        while (load is { isDone: false }) yield return null;
        if (load?.asset is GachaTabSprites table && Array.LastIndexOf(table.SpriteNames, banner.banr_sprite) is >= 0 and var place)
            this.Get<Image>()?.Sprite = table.Sprites[place];
    }
}

/// <summary>Shows the banners of the chapters that are open, one after the other.</summary>
public class EventBanner : Component
{
    public float UpdateInterval = 4;

    private float mInterval = float.MaxValue;
    private string? mLastBannerName;
    private LoadRequest? mBannerLoadRequest;

    protected override void Update()
    {
        if (UpdateInterval <= 0 || mBannerLoadRequest is { isDone: false }) return;
        if (mBannerLoadRequest?.asset is Texture picture) this.Get<RawImage>()?.Texture = picture;
        mBannerLoadRequest = null;
        mInterval += Clock.UnscaledDelta;
        if (mInterval < UpdateInterval) return;
        mInterval = 0;
        var hub = GameManager.Instance;
        HashSet<string> open = [.. hub.Player.AvailableQuests.Where(BannerWays.IsOpen).Select(static quest => quest.ChapterID)];
        string[] names = [.. hub.Chapters.Where(chapter => !string.IsNullOrEmpty(chapter.banner) && open.Contains(chapter.iname))
            .Select(static chapter => chapter.banner).Distinct()];
        if (names is []) return;
        mLastBannerName = names[(Array.IndexOf(names, mLastBannerName) + 1) % names.Length];
        mBannerLoadRequest = AssetManager.LoadAsync<Texture2D>("Banners/" + mLastBannerName);
    }
}
