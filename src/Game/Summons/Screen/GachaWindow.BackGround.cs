using System.Collections;
using UlmyS3;

namespace VIDA;

// The picture behind the open tab. It comes in two halves, and a summon may have a second one that takes turns with the first.
public partial class GachaWindow
{
    public const string BGTABLE_PATH = "Gachas/BGTablesDummy", GACHABG_FOLDER_PATH = "GachaImages/";
    public const string BGTEXTURE_SUFFIX_LEFT = "_l", BGTEXTURE_SUFFIX_RIGHT = "_r";
    public const int MAX_BGTEXTURE_CACHE = 10, MAX_GACHATEXTURE_COUNT = 2;
    public const float WAIT_SWAP_BG = 5;

    private const float FadesPerSecond = 2;

    public BackGround BG01 = new(), BG02 = new();
    public Transform? BGRoot;

    /// <summary>Pictures come from one table, not from a folder.</summary>
    public bool IsUseBGTables = true;

    private readonly OrderedDictionary<string, BackGroundTexture[]> mCacheBackGroundImages = [];
    private GachaTopBGAnimationSettings? mGachaTopBGAnimationSettings;
    private int mLoadingBackGrounds;
    private bool IsRefreshingGachaBG, mExistSwapBG, mFadesBack;
    private float mWaitSwapBGTime;

    public void UpdateBGForce()
    {
        if (mExistSwapBG) mWaitSwapBGTime = 0;
    }

    private IEnumerator LoadBackGroundTextures(string[] names)
    {
        mLoadingBackGrounds++;
        var source = IsUseBGTables ? AssetManager.LoadAsync<GachaBGTextures>(BGTABLE_PATH) : GachaTopBGAnimationSettings.LoadAsync();
        while (source is { isDone: false }) yield return null;
        mGachaTopBGAnimationSettings = source?.asset as GachaTopBGAnimationSettings;
        foreach (string name in names.Distinct().Where(name => !IsApart(name) && !mCacheBackGroundImages.ContainsKey(name)))
        {
            // Where the settings rule a second picture out, nobody asks for its files.
            bool still = mGachaTopBGAnimationSettings.OrNull()?.IsAnimation(name, out bool swaps) == true && !swaps;
            string[] halves = [.. Enumerable.Range(0, still ? 1 : MAX_GACHATEXTURE_COUNT)
                .SelectMany(i => new[] { $"{name}_{i}{BGTEXTURE_SUFFIX_LEFT}", $"{name}_{i}{BGTEXTURE_SUFFIX_RIGHT}" })];
            var loads = IsUseBGTables ? [] : Array.ConvertAll(halves, static half => GameUtility.LoadResourceAsync<Texture2D>(GACHABG_FOLDER_PATH + half));
            while (loads.Any(static load => load is { isDone: false })) yield return null;
            Keep(name, IsUseBGTables ? halves.Select(half => (source?.asset as GachaBGTextures)?.Find(half)) : loads.Select(static load => load?.asset as Texture2D));
        }
        mLoadingBackGrounds--;
    }

    /// <summary>Pictures that no list of assets names. Where they can't be had, the room stays as it is.</summary>
    private IEnumerator LoadHashImages(string name)
    {
        var loader = UlmyS3ImageLoader.Instance;
        yield return StartTask(loader.Bring([name], UlmyS3ImageLoader.Gacha));
        Keep(name, Enumerable.Range(0, MAX_GACHATEXTURE_COUNT).SelectMany(page => new[] { 1, 2 }.Select(side => loader.Find(UlmyS3ImageLoader.Gacha, name, page, side))));
    }

    private static bool IsApart(string name) => name.StartsWith(UlmyS3ImageLoader.Mark, StringComparison.Ordinal);

    private void Keep(string name, IEnumerable<Texture2D?> halves)
    {
        BackGroundTexture[] whole = [.. halves.Chunk(2).Where(static pair => pair[0] && pair[1]).Select(static pair => new BackGroundTexture(pair[0]!, pair[1]!))];
        if (whole.Length == 0) return;
        if (mCacheBackGroundImages.Count >= MAX_BGTEXTURE_CACHE) mCacheBackGroundImages.RemoveAt(0);
        mCacheBackGroundImages[name] = whole;
    }

    private void RefreshGachaBackGround()
    {
        if (mSelectTab == GachaTabCategory.TICKET) Show(BGRoot, false);
        else if (GetCurrentGacha() is not [var first, ..]) DebugUtility.LogWarning("指定された召喚スケジュールがありません.");
        else if (first.asset_bg == "") HideBackGround("背景画像名が指定されていません.");
        else StartTask(SetBackGroundImageAsync(first.asset_bg));
    }

    private IEnumerator SetBackGroundImageAsync(string name)
    {
        IsRefreshingGachaBG = true;
        if (!mCacheBackGroundImages.ContainsKey(name)) yield return IsApart(name) ? LoadHashImages(name) : LoadBackGroundTextures([name]);
        IsRefreshingGachaBG = false;
        if (GetCurrentGacha() is not [var first, ..] || first.asset_bg != name) yield break; // another tab was opened meanwhile
        if (mCacheBackGroundImages.TryGetValue(name, out var pictures)) SetBackGroundImage(pictures);
        else if (!IsApart(name)) HideBackGround("指定された画像がBGTableに設定されていません.");
    }

    private void HideBackGround(string why)
    {
        DebugUtility.LogWarning(why);
        Show(BGRoot, false);
    }

    private void SetBackGroundImage(BackGroundTexture[] pictures)
    {
        BG01.Show(pictures[0], 1);
        BG02.Show(pictures.ElementAtOrDefault(1), 0);
        (mExistSwapBG, mFadesBack, mWaitSwapBGTime) = (BG02.IsTextureSet, false, WAIT_SWAP_BG);
        Show(BGRoot, true);
    }

    private void UpdateBackGround()
    {
        if (!mExistSwapBG || (mWaitSwapBGTime -= Clock.Delta) >= 0) return;
        if (BG01.RootCanvasGroup.OrNull() is not { } first || BG02.RootCanvasGroup.OrNull() is not { } second) return;
        first.Alpha = Math.Clamp(first.Alpha + Clock.Delta * (mFadesBack ? FadesPerSecond : -FadesPerSecond), 0, 1);
        second.Alpha = 1 - first.Alpha;
        if (first.Alpha == (mFadesBack ? 1 : 0)) (mFadesBack, mWaitSwapBGTime) = (!mFadesBack, WAIT_SWAP_BG);
    }

    public sealed record BackGroundTexture(Texture2D left, Texture2D right);

    [Serializable]
    public class BackGround
    {
        public CanvasGroup? RootCanvasGroup;
        public RawImage? BackGroundLeft, BackGroundRight;

        public bool IsTextureSet => BackGroundLeft.OrNull()?.Texture is not null && BackGroundRight.OrNull()?.Texture is not null;

        public void Show(BackGroundTexture? picture, float alpha)
        {
            BackGroundLeft.OrNull()?.Texture = picture?.left;
            BackGroundRight.OrNull()?.Texture = picture?.right;
            RootCanvasGroup.OrNull()?.Alpha = alpha;
        }
    }
}
