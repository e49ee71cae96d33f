/*
 * Shows the unit as a 3D figure or a flat picture, and plays its voice. The view type and the
 * active flag decide which of the two is visible, and RefreshUnitImage applies both. A new picture
 * starts a timer that FadeUnitImage runs down. The voice must be set up for the current unit
 * before PlayUnitVoice can be heard, and it is released when another takes its place.
 * CheckPlayBackUnlock separately keeps a record on the device of which voice news was told.
 */
namespace VIDA;

// The unit's figure and its voice.
public partial class UnitEnhanceV3
{
    private const float PLAY_LEFTVOICE_SPAN = 60;

    public PreviewStage Stage;

    /// <summary>Stands in the figure's place when the player likes that better.</summary>
    public RawImage mBGUnitImage;

    public float BGUnitImageFadeTime;

    private UnitPreview? mCurrentPreview;
    private UnitImagePositionSettings? mUnitImagePositionSettings;
    private float mBGUnitImgFadeTime;
    private MySound.Voice? mUnitVoice;

    private Vector2 mDefaultUnitImagePosition;

    // When the player last did something.
    private float mLeftTime;

    private eUnitViewType mUnitViewType = eUnitViewType.Mode_3D;
    private bool mIsUnitActive = true;

    public enum eUnitViewType
    {
        None = 0,
        Mode_3D = 1,
        Mode_2D = 2,
    }

    public bool MuteVoice { get; set; }
    public bool IsStopPlayLeftVoice { get; set; }

    /// <summary>
    /// Loaded on first use and kept. OrNull turns a destroyed object into a real null, so that it
    /// is loaded again.
    /// </summary>
    private UnitImagePositionSettings? UnitImagePositions => mUnitImagePositionSettings = mUnitImagePositionSettings.OrNull() ?? UnitImagePositionSettings.Load();
    private bool IsUnitImageFading => mBGUnitImgFadeTime > 0;

    public eUnitViewType GetUnitViewType() => mUnitViewType;

    public void SetUnitViewType(eUnitViewType type)
    {
        mUnitViewType = type;
        RefreshUnitImage();
    }

    public bool GetIsUnitImageActive() => mIsUnitActive;

    public void SetIsUnitImageActive(bool active)
    {
        mIsUnitActive = active;
        RefreshUnitImage();
    }

    public void PlayReaction()
    {
        if (mCurrentPreview) mCurrentPreview!.PlayAction = true;
    }

    public void PlayUnitVoice(string? cueName)
    {
        // The time is noted even if the voice is muted or missing, since it marks the player's
        // action and not the sound.
        mLeftTime = Clock.Real;
        if (!MuteVoice && mCurrentUnit != null) mUnitVoice?.Play(cueName, 0, true);
    }

    private void ReloadPreviewModels()
    {
        mCurrentPreview = Stage.Show(mCurrentUnit);
        RefreshUnitImage();
    }

    private void RefreshUnitImage()
    {
        bool isFlat = mUnitViewType == eUnitViewType.Mode_2D;
        Stage.GameObject.SetActive(mIsUnitActive && !isFlat);
        mBGUnitImage.GameObject.SetActive(mIsUnitActive && isFlat);
        // In 3D view the flat picture stays as it was, and is brought up to date when the view
        // changes back.
        if (!isFlat || mCurrentUnit is not { } unit) return;
        var (param, skin) = (unit.UnitParam, unit.GetSelectedSkin());
        var picture = AssetManager.Load<Texture2D>(AssetPath.UnitSkinImage(param, skin, unit.CurrentJobId));
        // Only a different picture fades in. The check must come before the texture is replaced,
        // or the two would always be equal.
        if (picture != mBGUnitImage.Texture) mBGUnitImgFadeTime = BGUnitImageFadeTime;
        mBGUnitImage.Texture = picture;
        ((RectTransform)mBGUnitImage.Transform).AnchoredPosition = UnitImagePositions?.GetUnitImagePosition(param, skin) ?? mDefaultUnitImagePosition;
        SetUnitImageAlpha(IsUnitImageFading ? 0 : 1);
    }

    private void FadeUnitImage()
    {
        mBGUnitImgFadeTime -= Clock.UnscaledDelta;
        // Runs from 0 to 1 as the time runs out. With a fade time of 0.5 and 0.2 left, the alpha
        // is 0.6. Time below zero counts as zero, so it stops at 1.
        SetUnitImageAlpha(1 - Math.Max(mBGUnitImgFadeTime, 0) / BGUnitImageFadeTime);
    }

    private void SetUnitImageAlpha(float alpha) => mBGUnitImage.Color = mBGUnitImage.Color with { A = alpha };

    private void SetUpUnitVoice()
    {
        // Comes first so that the former unit's voice is let go even if this one has no sheet. In
        // that case mUnitVoice stays null and PlayUnitVoice does nothing.
        ReleaseVoice();
        string sheet = Unit.GetUnitSkinVoiceSheetName();
        if (string.IsNullOrEmpty(sheet)) DebugUtility.LogError("UnitDataにボイス設定が存在しません");
        else mUnitVoice = new MySound.Voice("VO_" + sheet, sheet, Unit.GetUnitSkinVoiceCueName() + "_");
    }

    private void ReleaseVoice()
    {
        mUnitVoice?.StopAll(1);
        mUnitVoice?.Cleanup();
        mUnitVoice = null;
    }

    private void StopUnitVoice()
    {
        if (mCurrentUnit != null) MySound.Voice.StopAll(Unit.GetUnitSkinVoiceSheetName(), 0, true);
    }

    /// <summary>
    /// The model viewer and the door and rune windows cover the screen, so the idle voice keeps
    /// quiet while one of them is open.
    /// </summary>
    private bool IsCanPlayLeftVoice() => !IsStopPlayLeftVoice && !mUnitModelViewer && !mTobiraInventoryWindow && !mRuneInventoryWindow;

    /// <summary>Tells once of each voice line that the unit's growth has opened for listening.</summary>
    private void CheckPlayBackUnlock()
    {
        if (mCurrentUnit?.GetUnitPlaybackVoiceData() is not { } voices) return;
        string key = $"{mCurrentUnitID}";
        var told = PlayerPrefsUtility.GetRecord<UnitData.Json_PlaybackVoiceData>(key) ?? new();
        told.cue_names ??= [];
        bool opens = told.playback_voice_unlocked < 1 && Unit.CheckUnlockPlaybackVoice();
        // Takes the new cues that the record does not list yet. Except also drops repeated names,
        // so the number told to the player counts different lines.
        string[] fresh = [.. voices.VoiceCueList.Where(static cue => cue.is_new).Select(static cue => cue.cueInfo.Name).Except(told.cue_names)];
        voices.Cleanup();
        // Without news the record is not written again.
        if (!opens && fresh.Length == 0) return;
        if (opens) NotifyList.Tell(LocalizedText.Get("sys.NOTIFY_UNLOCK_PLAYBACK_FUNCTION", Unit.UnitParam.name));
        if (fresh.Length > 0) NotifyList.Tell(LocalizedText.Get("sys.NOTIFY_UNLOCK_PLAYBACK_UNITVOICE2", Unit.UnitParam.name, fresh.Length));
        if (opens) told.playback_voice_unlocked = 1;
        // Added and stored after the telling, so these lines are left out the next time.
        told.cue_names.AddRange(fresh);
        PlayerPrefsUtility.SetString(key, RecordJson.Write(told));
    }
}
