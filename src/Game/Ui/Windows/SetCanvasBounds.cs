namespace VIDA;

/// <summary>Fits a panel to the usable area of the screen, and answers what of the screen is usable.</summary>
public partial class SetCanvasBounds : Component
{
    private const float WidestAspect = 2.07f;
    private const float PanelHeight = 750;

    private static Vector2 add2DFlamePos;
    private static ScreenInfo? m_CachedScreenInfo;

    [Stored] private RectTransform? panel;
    private bool IgnoreApplySafeAreaFlag;
    private Rect lastSafeArea;

    public static ScreenInfo CachedScreenInfo
    {
        get
        {
            if (m_CachedScreenInfo is null)
            {
                m_CachedScreenInfo = new ScreenInfo();
                m_CachedScreenInfo.Initialize();
            }
            return m_CachedScreenInfo;
        }
    }

    public static bool HasSafeArea => CachedScreenInfo.HasSafeArea;
    public static bool IsWideScreen => CachedScreenInfo.IsWide;

    public RectTransform? Panel
    {
        get => panel.OrNull();
        set => panel = value;
    }

    public static void ClearScreenInfo() => m_CachedScreenInfo = null;

    /// <summary>The whole screen; for backgrounds, very wide screens lose part of what they have beyond the reference shape.</summary>
    public static Rect GetSafeArea(bool bgScale)
    {
        var (width, height) = (Viewport.Width, Viewport.Height);
        var area = new Rect(0, 0, width, height);
        if (!bgScale || width / height < 2) return area;
        float excess = (width + height / -750f * 1334f) * 0.5f;
        return new Rect(excess * 0.5f, excess * 0.25f, width - excess * 0.5f, height - excess * 0.25f);
    }

    /// <summary>How much one side band is wide beyond 16 : 9.</summary>
    public static Vector2 GetAddFrame()
    {
        int band = (Viewport.Width - Viewport.Height / 9 * 16) / 2 - (int)CachedScreenInfo.SafeArea.XMin;
        add2DFlamePos.X = Math.Max(band, 0);
        return add2DFlamePos;
    }

    public static float PointToPixel(float points, float retinaFactor) => points * retinaFactor;

    /// <summary>The screen without margins that are given in points.</summary>
    public static Rect CalcSafeAreaPointToPixel(Padding insets, float retinaFactor)
    {
        Vector2 corner = new Vector2(insets.Left, insets.Bottom) * retinaFactor, opposite = new Vector2(insets.Right, insets.Top) * retinaFactor;
        return new Rect(corner, Viewport.Size - corner - opposite);
    }

    public static float CalcCanvasBoundsScale() => GetSafeArea(false).Width / Viewport.Width;

    public static Vector2 GetScreenSize() => CachedScreenInfo.ViewportRect.Size;

    public static Rect GetCameraViewport() => IsWideScreen ? new Rect(0, 0, 1, 1) : CachedScreenInfo.NormalizedViewportRect;

    protected override void Start()
    {
        IgnoreApplySafeAreaFlag = (float)Viewport.Width / Viewport.Height > WidestAspect;
        if (!IgnoreApplySafeAreaFlag) ApplySafeAreaScale(GetSafeArea(false));
    }

    private void ApplySafeAreaScale(Rect area)
    {
        lastSafeArea = area;
        if (Panel is not { } rect) return;
        var screen = CachedScreenInfo;
        float anchor = screen is { HasSafeArea: true, IsWide: true } ? 1 : 0.5f;
        rect.SizeDelta = new(0, PanelHeight);
        rect.AnchorMin = new(0, anchor);
        rect.AnchorMax = new(1, anchor);
        rect.Pivot = new(0.5f, anchor);
        if (screen is { HasSafeArea: false, IsWide: true })
        {
            rect.OffsetMin = rect.OffsetMin with { X = 0 };
            rect.OffsetMax = rect.OffsetMax with { X = 0 };
        }
        rect.LocalScale = new(area.Width / Viewport.Width);
    }
}
