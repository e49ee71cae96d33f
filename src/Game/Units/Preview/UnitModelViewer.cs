namespace VIDA;

/// <summary>
/// A unit's figure from close by, in each of its jobs. Dragging turns it, the wheel brings it nearer. The unit's clothes, or what it can say,
/// take the place of the jobs until their button is pressed again.
/// </summary>
public class UnitModelViewer : Popup
{
    public PreviewStage Stage;
    public GrowthRow JobTemplate;
    public VIDA_Button ReactionButton;
    public GameObject m_TabMainMenu;

    /// <summary>Where somebody tries clothes on there is only the main page.</summary>
    public UnitSkinSelectWindow? m_TabSkinSelectWindow;
    public PlayBackUnitVoice? m_TabPlayBackVoiceWindow;
    public VIDA_Button? SkinButton, VoiceButton;
    public GameObject? VoiceUnlock;

    private eTabType m_ActiveTabType = eTabType.MainMenu;
    private UnitPreview? mFigure;
    private UnitData m_CurrentUnit;

    /// <summary>The player leaves the clothes, whatever the figure has on.</summary>
    public Action? OnSkinClose { get; set; }

    /// <summary>Hears which job the player looks at.</summary>
    public Action<int>? OnChangeJobSlot { get; set; }

    public void Refresh(UnitData unit)
    {
        m_CurrentUnit = new UnitData();
        m_CurrentUnit.Setup(unit);
        GameUtility.SetGameObjectActive(VoiceUnlock, !unit.CheckUnlockPlaybackVoice());
        GameUtility.SetGameObjectActive(SkinButton, unit.UnitParam.skins is { Length: > 0 });
        Show(unit.JobIndex);
        if (m_ActiveTabType == eTabType.SkinSelect) RefreshTabPage();
    }

    /// <summary>The player has decided what the unit wears.</summary>
    public void OnSkinSet(UnitData unit)
    {
        Refresh(unit);
        if (m_ActiveTabType == eTabType.SkinSelect) TabChange(eTabType.MainMenu);
    }

    protected override void Awake()
    {
        base.Awake();
        foreach (var button in CloseButtons) Bind(button, () => TabChange(eTabType.MainMenu));
        Bind(ReactionButton, OnRectionClick);
        Bind(SkinButton, () => OnTabChange(eTabType.SkinSelect));
        Bind(VoiceButton, OnVoiceClick);
    }

    private void OnRectionClick()
    {
        if (mFigure) mFigure!.PlayAction = true;
    }

    private void OnVoiceClick()
    {
        if (m_CurrentUnit.CheckUnlockPlaybackVoice()) OnTabChange(eTabType.VoicePlayer);
        else Refuse("sys.UNLOCK_CONDITIONS_PLAYBACK_FUNCTION");
    }

    private void OnJobIconClick(int job)
    {
        Show(job);
        OnChangeJobSlot?.Invoke(job);
    }

    private void OnTabChange(eTabType tabType) => TabChange(tabType == m_ActiveTabType ? eTabType.MainMenu : tabType);

    private void TabChange(eTabType tabType)
    {
        bool leavesClothes = m_ActiveTabType == eTabType.SkinSelect;
        m_ActiveTabType = tabType;
        m_TabMainMenu.SetActive(tabType == eTabType.MainMenu);
        GameUtility.SetGameObjectActive(m_TabSkinSelectWindow, tabType == eTabType.SkinSelect);
        GameUtility.SetGameObjectActive(m_TabPlayBackVoiceWindow, tabType == eTabType.VoicePlayer);
        RefreshTabPage();
        if (leavesClothes) OnSkinClose?.Invoke();
    }

    private void RefreshTabPage()
    {
        switch (m_ActiveTabType)
        {
            case eTabType.SkinSelect: m_TabSkinSelectWindow!.Refresh(m_CurrentUnit); break;
            case eTabType.VoicePlayer:
                DataSource.Bind(m_TabPlayBackVoiceWindow!.GameObject, m_CurrentUnit);
                m_TabPlayBackVoiceWindow.OnOpen();
                break;
        }
    }

    private void Show(int jobIndex)
    {
        m_CurrentUnit.SetJobIndex(jobIndex);
        mFigure = Stage.Show(m_CurrentUnit);
        JobTemplate.Repeat(m_CurrentUnit.GetJobSetDatas().SelectMany(static line => line), (row, job) =>
        {
            row.Show(m_CurrentUnit.Jobs![job].Param);
            row.Mark!.SetActive(job == jobIndex);
            row.OnClick(() => OnJobIconClick(job));
        });
    }

    private enum eTabType { None, MainMenu, SkinSelect, VoicePlayer }
}
