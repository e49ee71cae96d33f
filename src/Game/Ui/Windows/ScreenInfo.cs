namespace VIDA;

public partial class SetCanvasBounds
{
    /// <summary>How the screen compares with the reference shape, worked out once per run.</summary>
    public sealed class ScreenInfo
    {
        private const float ReferenceAspect = 1.7786666f;

        private Rect m_SafeArea;
        private Rect m_NormalizedViewportRect;
        private Rect m_ViewportRect;
        private bool m_HasSafeArea;
        private bool m_IsWide;

        public Rect SafeArea
        {
            get => m_SafeArea;
            set
            {
                m_SafeArea = value;
                m_HasSafeArea = value.Size != Viewport.Size;
            }
        }

        public Rect NormalizedViewportRect
        {
            get => m_NormalizedViewportRect;
            set
            {
                m_NormalizedViewportRect = value;
                m_ViewportRect = new Rect(value.Min * Viewport.Size, value.Size * Viewport.Size);
            }
        }

        public Rect ViewportRect => m_ViewportRect;
        public bool HasSafeArea => m_HasSafeArea;
        public bool IsWide => m_IsWide;
        public Vector2 ScreenSize => m_SafeArea.Size;

        public void Initialize()
        {
            SafeArea = GetSafeArea(false);
            float ratio = Viewport.Size.X / Viewport.Size.Y / ReferenceAspect;
            m_IsWide = ratio >= 1;
            NormalizedViewportRect = m_IsWide
                ? new Rect((1 - 1 / ratio) * 0.5f, 0, 1 / ratio, 1)
                : new Rect(0, (1 - ratio) * 0.5f, 1, ratio);
        }
    }
}
