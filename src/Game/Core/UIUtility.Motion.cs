/*
 * Plays effects on one shared canvas, opens and closes animated windows, and fades groups in and
 * out. Both SpawnParticle overloads end on ParticleCanvas, which is made on first use; the one
 * that takes a rectangle only works out a point and hands it to the other. SwitchVisibleAsync is
 * an iterator: nothing changes until it is stepped through, and it counts on one step a frame.
 */
using System.Collections;

namespace VIDA;

public static partial class UIUtility
{
    private const int ParticleOrder = 32767; // above everything

    private static Canvas? mParticleCanvas;

    public static Canvas ParticleCanvas
    {
        get
        {
            InitParticleCanvas();
            return mParticleCanvas!;
        }
    }

    public static void InitParticleCanvas()
    {
        if (mParticleCanvas) return;
        var holder = new GameObject("ParticleCanvas", typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler));
        Objects.Keep(holder);
        mParticleCanvas = holder.Get<Canvas>()!;
        mParticleCanvas.SortingOrder = ParticleOrder;
    }

    /// <summary>Plays an effect at a place of the screen; it removes itself.</summary>
    public static void SpawnParticle(GameObject? template, Vector2 screenPosition)
    {
        if (!template) return;
        var effect = Objects.Copy(template!);
        effect.Add<OneShotParticle>();
        effect.Transform.SetParent(ParticleCanvas.Transform, keepWorld: false);
        // The screen point has to be turned into the canvas's own coordinates first. If that
        // fails, or the effect has no RectTransform, its position isn't set here.
        if (effect.Transform is RectTransform rect && ((RectTransform)ParticleCanvas.Transform).ToLocal(screenPosition, out var local))
            rect.AnchoredPosition = local;
    }

    /// <summary>Plays an effect at a point of a rectangle, from (0, 0) at its lower left to (1, 1).</summary>
    public static void SpawnParticle(GameObject? template, RectTransform? target, Vector2 anchor)
    {
        if (!template || !target) return;
        Span<Vector3> corners = stackalloc Vector3[4];
        target!.WorldCorners(corners);
        // Corner 0 is the lower left, 1 the upper left and 3 the lower right. An anchor of (0.5,
        // 0.5) adds half of each edge and gives the centre, even when the rectangle is rotated.
        var point = corners[0] + (corners[3] - corners[0]) * anchor.X + (corners[1] - corners[0]) * anchor.Y;
        SpawnParticle(template, new Vector2(point.X, point.Y));
    }

    /// <summary>Opens or closes an animated window, which then switches itself off unless it is to stay.</summary>
    public static void ToggleWindowState(GameObject window, bool open, bool keepActive = false)
    {
        var animator = window.Get<Animator>();
        if (!window.ActiveInHierarchy)
        {
            // Only opening wakes an inactive window; one told to close stays off.
            if (open) window.SetActive(true);
            animator?.Restart();
        }
        if (GameUtility.ValidateAnimator(animator)) animator!.SetBool("close", !open);
        // Opening disables the deactivator again, so that one left enabled by an earlier closing
        // doesn't switch the window off. With keepActive it is left as it was.
        if (!keepActive) window.RequireComponent<UIDeactivator>().Enabled = !open;
    }

    public static void ToggleWindowState(Component window, bool open, bool keepActive = false) =>
        ToggleWindowState(window.GameObject, open, keepActive);

    /// <summary>Fades one list of groups in and another out.</summary>
    public static IEnumerator SwitchVisibleAsync(List<CanvasGroup> listOn, List<CanvasGroup> listOff,
        float complete_time = DEFAULT_ANIM_COMPLETE_TIME)
    {
        Show(0);
        float elapsed = 0;
        // A time of zero or less skips the loop, and with it the division, and goes straight to
        // the end state.
        while (elapsed < complete_time)
        {
            Show(elapsed / complete_time);
            yield return null;
            elapsed += Clock.Delta;
        }
        // The loop stops short of 1, so the end state is set here. With 0.5 seconds and frames of
        // 0.2, it shows 0, 0.4 and 0.8, then this 1.
        Show(1);
        yield return null;

        void Show(float t)
        {
            foreach (var group in listOn)
                if (group) group.Alpha = t;
            foreach (var group in listOff)
                if (group) group.Alpha = 1 - t;
        }
    }
}
