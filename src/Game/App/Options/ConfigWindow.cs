namespace VIDA;

/// <summary>
/// The player's options. Each control stands for one setting and stores every change at once; a layout may leave any of them out.
/// </summary>
[Pin(PIN_IN_UPDATE_PLAYER, "UpdatePlayerInfo", PinTypes.Input, 10)]
[Pin(PIN_IN_ON_PLAY, "OnPlay", PinTypes.Input, 100)]
[Pin(PIN_OUT_AFTER_PLAY, "PostOnPlay", PinTypes.Output, 101)]
[Pin(PIN_IN_REVERT_COMMENT, "Revert Comment", PinTypes.Input, 200)]
[Pin(PIN_OUT_COMMENT_REVERTED, "Revert Comment Finished", PinTypes.Output, 201)]
public partial class ConfigWindow : Screen
{
    public const int PIN_IN_UPDATE_PLAYER = 10, PIN_IN_ON_PLAY = 100, PIN_IN_REVERT_COMMENT = 200;
    public const int PIN_OUT_AFTER_PLAY = 101, PIN_OUT_COMMENT_REVERTED = 201;

    public Slider? SoundVolume;
    public Slider? MusicVolume;
    public Slider? VoiceVolume;
    public Toggle? UseAutoPlay;
    public Toggle? UseBattleSpeed;
    public Toggle? SkillScenes, CloseUps;
    public Toggle? UsePushStamina;
    public Toggle? UsePushNews;
    public Toggle? ToggleChatState;
    public Toggle? ToggleMultiState;
    public Toggle? ShowSizeBeforeDownloading;
    public Toggle? mDownloadPromt_Toggle;
    public Toggle? mVibrateMulti_Toggle;
    public Toggle? mVibrateStory_Toggle;

    /// <summary>One for each way to move units, of which one is on.</summary>
    public Toggle[] InputMethods = [];
    public Toggle? MultiInvitationFlag;
    public InputField? MultiInvitationComment;
    public GameObject? LoginBonus;
    public GameObject? LoginBonus28days;
    public GameObject? PremiumLoginBonusOn;
    public GameObject? PremiumLoginBonusOff;
    public GameObject? AwardState;
    public GameObject? SupportIcon;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_UPDATE_PLAYER:
                UpdatePlayerInfo();
                break;
            case PIN_IN_ON_PLAY:
                Fire(PIN_OUT_AFTER_PLAY);
                break;
            case PIN_IN_REVERT_COMMENT:
                RevertMultiInvitationComment();
                Fire(PIN_OUT_COMMENT_REVERTED);
                break;
        }
    }

    public void UpdatePlayerInfo()
    {
        if (AwardState) DataSource.Bind(AwardState!, Player);
        if (SupportIcon && Player.FindUnitDataByUniqueID(GlobalVars.SelectedSupportUnitUniqueID) is { } unit) DataSource.Bind(SupportIcon!, unit);
        GameParameter.UpdateAll(GameObject);
    }

    public void SetInitialDownloadPromptValue() => Show(mDownloadPromt_Toggle, GameUtility.Config_ToggleDownloadPrompt);

    public void SetInitialVibrateValue()
    {
        Show(mVibrateMulti_Toggle, GameUtility.Config_ToggleVibrateMulti);
        Show(mVibrateStory_Toggle, GameUtility.Config_ToggleVibrateStory);
    }

    public void UpdateDownloadPromptValue() => Flip(GameUtility.Config_ToggleDownloadPrompt);
    public void UpdateVibrateMulti() => Flip(GameUtility.Config_ToggleVibrateMulti);
    public void UpdateVibrateStory() => Flip(GameUtility.Config_ToggleVibrateStory);

    public void OnInputMethodChange(bool y)
    {
        int chosen = y ? Array.FindIndex(InputMethods, static toggle => toggle && toggle.IsOn) : -1;
        if (chosen >= 0) GameUtility.Config_InputMethod = (GameUtility.MoveInputMethods)chosen;
    }

    protected override void Start()
    {
        Keep(SoundVolume, GameUtility.Config_SoundVolume, static value => GameUtility.Config_SoundVolume = value);
        Keep(MusicVolume, GameUtility.Config_MusicVolume, static value => GameUtility.Config_MusicVolume = value);
        Keep(VoiceVolume, GameUtility.Config_VoiceVolume, static value => GameUtility.Config_VoiceVolume = value);
        Show(UseAutoPlay, GameUtility.Config_UseAutoPlay && !GameUtility.Config_AutoPlaySinceBattle); // what a battle has switched on isn't the player's rule
        UseAutoPlay.OrNull()?.Changed.Add(static on => (GameUtility.Config_UseAutoPlay.Value, GameUtility.Config_AutoPlaySinceBattle.Value) = (on, false));
        Keep(UseBattleSpeed, GameUtility.Config_UseBattleSpeed);
        Keep(SkillScenes, GameUtility.Config_DirectionCut);
        Keep(CloseUps, GameUtility.Config_ZoomEffect);
        Keep(UsePushStamina, GameUtility.Config_UsePushStamina);
        Keep(UsePushNews, GameUtility.Config_UsePushNews);
        SetUpInvitation();
        Keep(ToggleChatState, GameUtility.Config_ChatState);
        Keep(ToggleMultiState, GameUtility.Config_MultiState);
        SetUpDeveloperControls();
        foreach (var toggle in InputMethods)
            if (toggle) toggle.Changed.Add(OnInputMethodChange);
        if (InputMethods.ElementAtOrDefault((int)GameUtility.Config_InputMethod).OrNull() is { } method) method.IsOn = true;

        GameUtility.SetGameObjectActive(LoginBonus, false);
        GameUtility.SetGameObjectActive(LoginBonus28days, Player.LoginBonus28days is not null);
        if (PremiumLoginBonusOn && PremiumLoginBonusOff)
        {
            bool premium = Player.PremiumLoginBonus is not null || Player.CheckEnablePremiumMember();
            PremiumLoginBonusOn!.SetActive(premium);
            PremiumLoginBonusOff!.SetActive(!premium);
        }
        SetupTreasureList(TreasureList, TreasureListNode, Prefab_NewItemBadge, GameObject, mTreasureListNodes, noItemsText);
        Keep(ShowSizeBeforeDownloading, GameUtility.Config_IsEnableShowSizeBeforeDownloading);
        SetInitialDownloadPromptValue();
        mDownloadPromt_Toggle.OrNull()?.Changed.Add(_ => UpdateDownloadPromptValue());
        UpdatePlayerInfo();
    }

    protected override void OnDestroy()
    {
        Prefs.Save(); // whatever happens to the game later
        base.OnDestroy();
    }

    // Invitations belong to the server: they wait in the shared values until the options are sent.
    private void SetUpInvitation()
    {
        if (MultiInvitationFlag)
        {
            GlobalVars.MultiInvitaionFlag = MultiInvitationFlag!.IsOn = Player.MultiInvitaionFlag;
            MultiInvitationFlag.Changed.Add(static on => GlobalVars.MultiInvitaionFlag = on);
        }
        if (MultiInvitationComment)
        {
            GlobalVars.MultiInvitaionComment = Player.MultiInvitaionComment;
            if (!string.IsNullOrEmpty(Player.MultiInvitaionComment)) MultiInvitationComment!.SetText(Player.MultiInvitaionComment);
            MultiInvitationComment!.Changed.Add(static text => GlobalVars.MultiInvitaionComment = text);
        }
    }

    private void RevertMultiInvitationComment()
    {
        if (!MultiInvitationComment) return;
        MultiInvitationComment!.SetText(Player.MultiInvitaionComment ?? "");
        GlobalVars.MultiInvitaionComment = Player.MultiInvitaionComment;
    }

    private static void Keep(Slider? slider, float value, Action<float> store)
    {
        if (!slider) return;
        slider!.Value = value;
        slider.Changed.Add(store);
    }

    /// <summary>Has a switch show a setting and change it.</summary>
    internal static void Keep(Toggle? toggle, BooleanConfig setting)
    {
        if (!toggle) return;
        toggle!.IsOn = setting;
        toggle.Changed.Add(on => setting.Value = on);
    }

    private static void Show(Toggle? toggle, bool on)
    {
        if (toggle) toggle!.IsOn = on;
    }

    private static void Flip(BooleanConfig setting) => setting.Value = !setting;
}
