namespace VIDA;

/// <summary>A unit's figure from close by, in each of its jobs. Dragging turns it, the wheel brings it nearer.</summary>
public class UnitModelViewer : Popup
{
    private const float DegreesPerPixel = 0.5f, ZoomPerStep = 0.15f, NearestShare = 0.45f, RiseWhenNear = 0.3f;

    public PreviewStage Stage;
    public GameObject TouchArea;
    public GrowthRow JobTemplate;
    public VIDA_Button ReactionButton;

    /// <summary>To the unit's clothes, and to what it can say. Where somebody tries clothes on there are neither.</summary>
    public VIDA_Button? SkinButton, VoiceButton;
    public GameObject? VoiceUnlock;
    public PlayBackUnitVoice? Voices;

    private UnitPreview? mFigure;
    private UnitData mCurrentUnit;
    private float mFarView, mZoom;
    private Vector3 mFarPlace;

    public Action? OnSkinSelect { get; set; }

    public void Refresh(UnitData unit)
    {
        var copy = mCurrentUnit = new UnitData();
        copy.Setup(unit);
        GameUtility.SetGameObjectActive(VoiceUnlock, !copy.CheckUnlockPlaybackVoice());
        GameUtility.SetGameObjectActive(SkinButton, OnSkinSelect != null);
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
        BindClosing(SkinButton, () => OnSkinSelect?.Invoke());
        Bind(VoiceButton, OnVoiceClick);
    }

    /// <summary>The lines stand where the jobs were, until the button is pressed again.</summary>
    private void OnVoiceClick()
    {
        if (!mCurrentUnit.CheckUnlockPlaybackVoice())
        {
            Refuse("sys.UNLOCK_CONDITIONS_PLAYBACK_FUNCTION");
            return;
        }
        var voices = Voices!.GameObject;
        voices.SetActive(!voices.Active);
        JobTemplate.Transform.Parent!.GameObject.SetActive(!voices.Active);
        if (!voices.Active) return;
        DataSource.Bind(voices, mCurrentUnit);
        Voices.OnOpen();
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
