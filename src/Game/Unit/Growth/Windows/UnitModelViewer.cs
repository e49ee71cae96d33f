namespace VIDA;

/// <summary>A unit's figure from close by, in each of its jobs. Dragging turns it, the wheel brings it nearer.</summary>
public class UnitModelViewer : Popup
{
    public PreviewStage Stage;
    public GrowthRow JobTemplate;
    public VIDA_Button ReactionButton;

    /// <summary>To the unit's clothes, and to what it can say. Where somebody tries clothes on there are neither.</summary>
    public VIDA_Button? SkinButton, VoiceButton;
    public GameObject? VoiceUnlock;
    public PlayBackUnitVoice? Voices;

    private UnitPreview? mFigure;
    private UnitData mCurrentUnit;

    public Action? OnSkinSelect { get; set; }

    /// <summary>Hears which job the player looks at.</summary>
    public Action<int>? OnChangeJobSlot { get; set; }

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
        Bind(ReactionButton, OnRectionClick);
        BindClosing(SkinButton, () => OnSkinSelect?.Invoke());
        Bind(VoiceButton, OnVoiceClick);
    }

    private void OnRectionClick()
    {
        if (mFigure) mFigure!.PlayAction = true;
    }

    private void OnJobIconClick(UnitData unit, int job)
    {
        Show(unit, job);
        OnChangeJobSlot?.Invoke(job);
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
            row.OnClick(() => OnJobIconClick(unit, job.Index));
        });
    }
}
