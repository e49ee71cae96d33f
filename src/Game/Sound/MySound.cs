/*
 * Sends each request for a sound to what plays it: music to mBGM, effects to the one sheet behind
 * mHandleSE, and jingles, voices and other single sounds to a CueSheetHandle that PlayOnce makes
 * for the occasion. Update moves sheets, music and volumes on once a frame and lowers the music
 * while a jingle sounds. Before sound files are deleted, PrepareToClearCache has to be called and
 * IsReadyToClearCache asked until it is true; RestoreFromClearCache ends that state afterwards.
 */
using Jx;

namespace VIDA;

/// <summary>Plays every sound of the game: music, jingles, effects and voices, each by its id.</summary>
public partial class MySound : MonoSingleton<MySound>
{
    private const string SECueSheetName = "SE", BootScene = "1_CheckVersion";
    private const float MusicUnderJingle = 0.15f;

    private readonly BGMManager mBGM = new();
    private CueSheetHandle? mHandleSE;
    private VolumeHandle? mUnderJingle;
    private EClearCacheState mClearCacheState;

    /// <summary>What a sound is; decides how loud the player wants it.</summary>
    public enum EType
    {
        DIRECT = -1,
        BGM = 0,
        JINGLE = 1,
        SE = 2,
        VOICE = 3,
        JUKE_BGM = 4,
    }

    private enum EClearCacheState
    {
        NOP,
        STOPPING,
        FINISH,
        END,
    }

    /// <summary>
    /// True from PrepareToClearCache until RestoreFromClearCache, so END counts as well; false
    /// while there is no instance.
    /// </summary>
    private static bool IsClearing => GetInstanceIfInitialized() is { mClearCacheState: not EClearCacheState.NOP };

    /// <summary>An id that begins with a digit is short for one with the old prefix.</summary>
    public static string CueName(string cueID, string oldPrefix) => char.IsAsciiDigit(cueID.FirstOrDefault()) ? oldPrefix + cueID : cueID;
    /// <summary>
    /// "0012" becomes "SE_0012", while "SE_0012" stays as it is. An empty id has no first digit and
    /// comes back empty.
    /// </summary>
    public static string SECueName(string cueID) => CueName(cueID, "SE_");
    public static string BGMCueName(string cueID) => CueName(cueID, "BGM_");
    public static string BGMCueSheetName(string cueID) => BGMCueName(cueID);
    public static string JingleCueName(string cueID) => CueName(cueID, "JIN_");
    public static string JingleCueSheetName(string cueID) => JingleCueName(cueID);
    public static string VoiceCueSheetName(string charName) => "VO_" + charName;
    public static string[]? CueSheetFileName(string? sheetName) => string.IsNullOrEmpty(sheetName) ? null : [sheetName + ".acb", sheetName + ".awb"];
    /// <summary>
    /// Tests charName itself, because "VO_" before an empty name is no longer empty and would pass
    /// the test in CueSheetFileName.
    /// </summary>
    public static string[]? VoiceCueSheetFileName(string? charName) => string.IsNullOrEmpty(charName) ? null : CueSheetFileName(VoiceCueSheetName(charName));

    internal static void ReadEffectsAhead()
    {
        // Skipped once mHandleSE holds the sheet. Without an instance the pattern does not match
        // either, so the file is read ahead then too.
        if (GetInstanceIfInitialized() is not { mHandleSE: not null }) SoundDevice.ReadAhead(MyCriManager.GetLoadFileName(SECueSheetName + ".acb", false));
    }

    public void PlaySEOneShot(string cueID, float delaySec = 0)
    {
        if (HasID(cueID)) LoadSE()?.PlayDefaultOneShot(SECueName(cueID), false, delaySec);
    }

    public void PlaySEOneShotAndroidLowLatency(string cueID, float delaySec = 0)
    {
        if (HasID(cueID)) LoadSE()?.PlayDefaultOneShot(SECueName(cueID), true, delaySec);
    }

    /// <summary>
    /// Goes to mHandleSE and not through LoadSE: with no sheet loaded there is nothing to stop, and
    /// stopping should not load one.
    /// </summary>
    public void StopSEOneShot(float fade) => mHandleSE?.StopDefaultAll(fade);

    /// <summary>
    /// The caller keeps the handle to stop the loop, and must expect null, as when the id is empty
    /// or LoadSE has no sheet.
    /// </summary>
    public PlayHandle? PlaySELoop(string cueID, float delaySec = 0) =>
        HasID(cueID) ? LoadSE()?.Play(SECueName(cueID), CueSheetHandle.ELoopFlag.LOOP, true, delaySec) : null;

    public bool IsLoopSE(string cueID) => HasID(cueID) && LoadSE()?.IsLoop(SECueName(cueID)) == true;
    public bool IsPlaying(string cueID) => HasID(cueID) && mHandleSE?.IsCueSheetPlaying == true;
    public PlayHandle? CreatePlayHandleSE() => LoadSE()?.CreatePlayHandle();

    public void PlayJingle(string cueID, float delaySec = 0, string? sheetName = null)
    {
        // Without a sheet name the jingle has a sheet named like its cue: "0005" gives "JIN_0005"
        // for both.
        if (HasID(cueID)) PlayOneShot(string.IsNullOrEmpty(sheetName) ? JingleCueSheetName(cueID) : sheetName, JingleCueName(cueID), EType.JINGLE, delaySec);
    }

    /// <summary>The sheet goes when the sound has ended.</summary>
    public void PlayOneShot(string sheetName, string cueName, EType type, float delaySec = 0) =>
        PlayOnce(sheetName, cueName, type, CueSheetHandle.ELoopFlag.NOT_LOOP, delaySec, useHandle: false);

    public PlayHandle? PlayLoop(string sheetName, string cueName, EType type, float delaySec = 0) =>
        PlayOnce(sheetName, cueName, type, CueSheetHandle.ELoopFlag.LOOP, delaySec, useHandle: true);

    /// <summary>Changes the music to another piece, over a second.</summary>
    public void PlayBGM(string? cueID, string? sheetName = null, bool IsUnManaged = false)
    {
        // An empty id leaves the music as it is; StopBGM ends it by handing a null cue to the same
        // mBGM.Play. The second is spent only if mBGM is busy, otherwise the time is 0.
        if (!string.IsNullOrEmpty(cueID)) mBGM.Play(cueID, mBGM.IsBusy ? 1 : 0, sheetName, IsUnManaged, false);
    }

    public void PlayBGM(string? cueID, float delaySec, string? sheetName)
    {
        if (!string.IsNullOrEmpty(cueID)) mBGM.Play(cueID, delaySec, sheetName, false, false);
    }

    public void PlayBGMJukebox(string? _cue_id, string? _sheet_name, float _wait_sec, bool _is_unmanaged)
    {
        if (!string.IsNullOrEmpty(_cue_id)) mBGM.Play(_cue_id, _wait_sec, _sheet_name, _is_unmanaged, true);
    }

    public void StopBGM(float sec = 1) => mBGM.Play(null, sec, null, false, false);
    public bool StopBGMFadeOut(float sec) => mBGM.Stop(sec);

    /// <summary>In milliseconds; -1 in silence.</summary>
    public long PlayingBGMTime => mBGM.CurrentTime;

    /// <summary>Lets go of all files, before they are deleted.</summary>
    public void PrepareToClearCache()
    {
        mClearCacheState = EClearCacheState.STOPPING;
        mBGM.Cleanup();
        CueSheet.PrepareToClearCacheAll(1);
        mHandleSE?.Cleanup();
        // Null makes LoadSE create the sheet anew instead of playing from a handle that was
        // cleaned up.
        mHandleSE = null;
    }

    public bool IsReadyToClearCache() => mClearCacheState == EClearCacheState.END;

    public static void RestoreFromClearCache()
    {
        // Works from END only: a call that comes while sheets are still loaded changes nothing,
        // and the clearing runs on to its end.
        if (GetInstanceIfInitialized() is { mClearCacheState: EClearCacheState.END } sound) sound.mClearCacheState = EClearCacheState.NOP;
    }

    protected override void Initialize()
    {
        Objects.Keep(GameObject);
        SoundDevice.CueEvent += EventTagCallback;
    }

    protected override void Release() => SoundDevice.CueEvent -= EventTagCallback;

    protected override void Update()
    {
        // FINISH is tested before STOPPING so that one call never takes both steps: the frame that
        // finds no sheet loaded sets FINISH, and END comes a frame later.
        if (mClearCacheState == EClearCacheState.FINISH) mClearCacheState = EClearCacheState.END;
        if (mClearCacheState == EClearCacheState.STOPPING && CueSheet.GetLoadedNum() == 0) mClearCacheState = EClearCacheState.FINISH;
        CueSheet.UpdateAll();
        mBGM.Update();
        MakeRoomForJingles();
        VolumeManager.UpdateAll();
    }

    protected override void OnDestroy()
    {
        CueSheet.ForgetAll();
        base.OnDestroy();
    }

    // Two pieces at once are none.
    private void MakeRoomForJingles()
    {
        bool sounds = CueSheet.IsJinglePlaying();
        // Returns while the presence of the handle agrees with the jingle. Otherwise a jingle has
        // begun, and a new handle takes the music to 0.15, or the last has ended, and Discard
        // gives that hold up.
        if (sounds == mUnderJingle is not null) return;
        mUnderJingle?.Discard();
        mUnderJingle = sounds ? new(EType.BGM) : null;
        mUnderJingle?.SetVolume(MusicUnderJingle, 0.2f);
    }

    private static bool HasID(string? cueID)
    {
        if (!string.IsNullOrEmpty(cueID)) return true;
        DebugUtility.LogWarning("[MySound] NO CueID!");
        return false;
    }

    private static PlayHandle? PlayOnce(string sheet, string cue, EType type, CueSheetHandle.ELoopFlag loop, float delay, bool useHandle)
    {
        // The handle is cleaned up right after the start, so callers own no sheet. If none could
        // be created, the result is null.
        var handle = CueSheetHandle.Create(sheet, type);
        var playing = handle?.Play(cue, loop, useHandle, delay);
        handle?.Cleanup();
        return playing;
    }

    // The effects may still have to be downloaded while the first scene stands.
    private CueSheetHandle? LoadSE()
    {
        // In the first scene no sheet is created, so the callers' null checks turn an effect into
        // silence. If Create gives null, the next call tries again.
        if (mHandleSE is not null || SceneManager.ActiveScene == BootScene) return mHandleSE;
        mHandleSE = CueSheetHandle.Create(SECueSheetName, EType.SE);
        mHandleSE?.CreateDefaultOneShotSource();
        return mHandleSE;
    }
}
