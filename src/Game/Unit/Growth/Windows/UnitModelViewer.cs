namespace VIDA;

/// <summary>A unit's figure from close by, in each of its jobs. Dragging turns it, the wheel brings it nearer.</summary>
public class UnitModelViewer : Popup
{
    private const float DegreesPerPixel = 0.5f, ZoomPerStep = 0.15f, NearestShare = 0.45f, RiseWhenNear = 0.3f;

    public PreviewStage Stage;
    public GameObject TouchArea;
    public GrowthRow JobTemplate;
    public VIDA_Button ReactionButton;

    private UnitPreview? mFigure;
    private float mFarView, mZoom;
    private Vector3 mFarPlace;

    public void Refresh(UnitData unit)
    {
        var copy = new UnitData();
        copy.Setup(unit);
        Show(copy, unit.JobIndex);
    }

    protected override void Awake()
    {
        base.Awake();
        (mFarView, mFarPlace) = (Stage.Camera!.FieldOfView, Stage.Camera.Transform.LocalPosition);
        var touches = UIEventListener.Get(TouchArea);
        touches.onDrag += p => Stage.Place!.LocalRotation *= Angles.Euler(0, -p.Delta.X * DegreesPerPixel, 0);
        touches.onScroll += p => Zoom(p.Scroll.Y * ZoomPerStep);
        Bind(ReactionButton, () =>
        {
            if (mFigure) mFigure!.PlayAction = true;
        });
    }

    private void Show(UnitData unit, int jobIndex)
    {
        unit.SetJobIndex(jobIndex);
        mFigure = Stage.Show(unit);
        JobTemplate.Repeat(unit.Jobs!.Index(), (row, job) =>
        {
            row.Show(job.Item.Param);
            row.Mark!.SetActive(job.Index == jobIndex);
            row.OnClick(() => Show(unit, job.Index));
        });
    }

    // Nearer means towards the face.
    private void Zoom(float by)
    {
        mZoom = Math.Clamp(mZoom + by, 0, 1);
        Stage.Camera!.FieldOfView = float.Lerp(mFarView, mFarView * NearestShare, mZoom);
        Stage.Camera.Transform.LocalPosition = mFarPlace + new Vector3(0, RiseWhenNear * mZoom, 0);
    }
}
