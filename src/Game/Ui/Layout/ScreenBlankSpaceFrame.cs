using System.Collections;

namespace VIDA;

/// <summary>Covers what a narrow screen leaves free above and below the picture.</summary>
public class ScreenBlankSpaceFrame : UiBehaviour
{
    private const float Overlap = 1;

    public RectTransform? m_ImageLeft, m_ImageRight, m_ImageTop, m_ImageBottom;
    public RectTransform? m_CanvasBoundsPanel;
    private GameTask? waiting;

    protected override void Start() => Refresh();
    protected override void OnRectChanged() => Refresh();

    /// <summary>The panel has its new size one frame later.</summary>
    private void Refresh()
    {
        if (!GameObject.ActiveInHierarchy) return;
        waiting?.Stop();
        waiting = StartTask(Later());
    }

    private IEnumerator Later()
    {
        yield return null;
        waiting = null;
        SetScreenOutFrameSize();
    }

    private void SetScreenOutFrameSize()
    {
        bool bands = !SetCanvasBounds.IsWideScreen && SetCanvasBounds.GetScreenSize() != Viewport.Size;
        GameUtility.SetGameObjectActive(m_ImageLeft, false);
        GameUtility.SetGameObjectActive(m_ImageRight, false);
        GameUtility.SetGameObjectActive(m_ImageTop, bands);
        GameUtility.SetGameObjectActive(m_ImageBottom, bands);
        if (!bands || !m_CanvasBoundsPanel) return;
        var (view, panel) = (SetCanvasBounds.GetCameraViewport(), m_CanvasBoundsPanel!.Rect.Size);
        Place(m_ImageTop, new(0, 0), view.YMin);
        Place(m_ImageBottom, new(0, 1), view.YMax);

        void Place(RectTransform? frame, Vector2 pivot, float down)
        {
            if (!frame) return;
            (frame!.AnchorMin, frame.AnchorMax, frame.Pivot) = (new(0, 1), new(0, 1), pivot);
            frame.AnchoredPosition = new(view.XMin * panel.X - Overlap, -down * panel.Y);
            frame.SizeDelta = new(view.Width * panel.X + 2 * Overlap, view.YMin * panel.Y);
        }
    }
}
