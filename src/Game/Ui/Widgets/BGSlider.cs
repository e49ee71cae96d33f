/*
 * Eases a strip towards the place it was dragged to and passes that place on. OnDrag moves only
 * the desired position; Update brings the real one closer, holds both between 0 and the width, and
 * gives the linked scrolls the result as a ratio from 0 to 1. Start looks the scrolls up by ID if
 * none were listed, and has the first Update jump to the default place.
 */
namespace VIDA;

/// <summary>A strip to drag sideways that takes scenes along, smoothly.</summary>
public class BGSlider : Component, IDrag
{
    public float ScrollSpeed = 10, ReviseWidthValue = 100, DefaultScrollRatio;
    public List<GiziScroll?> SyncScrollWith = [];
    public string SyncScrollWithID = "";

    /// <summary>What else may be dragged.</summary>
    public GameObject[] PermissibleObjects = [];

    private float mScrollPos, mDesiredScrollPos;
    private bool mResetScrollPos;

    public void ClampScrollPos(float min, float max) => (mScrollPos, mDesiredScrollPos) = (Math.Clamp(mScrollPos, min, max), Math.Clamp(mDesiredScrollPos, min, max));

    public void OnDrag(PointerInfo p)
    {
        if (p.Dragged != GameObject && Array.IndexOf(PermissibleObjects, p.Dragged) < 0) return;
        mDesiredScrollPos -= p.Delta.X;
        p.Used = true;
    }

    protected override void Start()
    {
        mResetScrollPos = true;
        if (SyncScrollWith.Count > 0 || SyncScrollWithID.Length == 0) return;
        foreach (var o in GameObjectID.FindGameObjects(SyncScrollWithID)) SyncScrollWith.Add(o.Get<GiziScroll>());
    }

    protected override void Update()
    {
        float range = Math.Max(ReviseWidthValue, 0);
        // The cap at 1 keeps a long frame from overshooting: at speed 10, 0.02 s covers a fifth of
        // the gap, 0.5 s all of it.
        mScrollPos = float.Lerp(mScrollPos, mDesiredScrollPos, Math.Min(1, Clock.Delta * ScrollSpeed));
        if (mResetScrollPos) mScrollPos = mDesiredScrollPos = range * DefaultScrollRatio;
        mResetScrollPos = false;
        ClampScrollPos(0, range);
        // With no width there is no ratio, and the division below would be by zero.
        if (range <= 0) return;
        foreach (var scene in SyncScrollWith)
            if (scene) scene!.ScrollPos = mScrollPos / range;
    }
}
