/*
 * Lets components play a cue through MySound on request or shortly after they are enabled.
 * ObjectSound does the timing: OnEnable notes whether to start, the next Update plays, and
 * OnDisable stops. The subclasses decide what Play and Stop mean and keep handles of the sounds
 * that they can stop later. Sounds started without a handle are out of reach of their Stop, except
 * for music, which CustomSound3 stops through MySound.
 */
namespace VIDA;

/// <summary>Plays a sound when told, or once it is enabled, and stops it when it is disabled.</summary>
public abstract class ObjectSound : Component
{
    public string cueID = "";
    public float StopSec;

    private bool mPlayAutomatic;

    protected abstract bool StartsByItself { get; }

    public abstract void Play();
    public abstract void Stop();

    /// <summary>
    /// StartsByItself is read only here, so a change made while enabled counts from the next
    /// enabling.
    /// </summary>
    protected override void OnEnable() => mPlayAutomatic = StartsByItself;

    protected override void Update()
    {
        if (mPlayAutomatic) Play();
        mPlayAutomatic = false;
    }

    protected override void OnDisable()
    {
        // Cancels a start that Update has not yet carried out.
        mPlayAutomatic = false;
        Stop();
    }
}

public partial class CustomSound : ObjectSound
{
    public EType type;
    public bool PlayOnAwake, LoopFlag;

    private MySound.PlayHandle? mPlayHandle;

    public enum EType
    {
        SE = 0,
        JINGLE = 1,
    }

    protected override bool StartsByItself => PlayOnAwake;

    public override void Play() => Play(0);

    public void Play(float delaySec)
    {
        // Ends the loop of an earlier call before its handle is overwritten, as nothing here could
        // stop it afterwards. Jingles and one-shots leave no handle.
        Stop();
        if (type == EType.JINGLE) MySound.Instance.PlayJingle(cueID, delaySec);
        else if (LoopFlag) mPlayHandle = MySound.Instance.PlaySELoop(cueID, delaySec);
        else MySound.Instance.PlaySEOneShot(cueID, delaySec);
    }

    public override void Stop()
    {
        mPlayHandle?.Stop(StopSec);
        mPlayHandle = null;
    }
}

/// <summary>The same for a sound of any table.</summary>
public class CustomSound2 : ObjectSound
{
    public string CueSheet = "SE", CueName = "";
    public bool PlayOnAwake, LoopFlag;

    private MySound.PlayHandle? mPlayHandle;

    protected override bool StartsByItself => PlayOnAwake;

    public override void Play()
    {
        Stop();
        if (LoopFlag) mPlayHandle = MySound.Instance.PlayLoop(CueSheet, CueName, TypeOf(CueName));
        else MySound.Instance.PlayOneShot(CueSheet, CueName, MySound.EType.SE);
    }

    public override void Stop()
    {
        mPlayHandle?.Stop(StopSec);
        mPlayHandle = null;
    }

    /// <summary>
    /// Compares the part before the first underscore, case included: BGM_01 gives BGM, while bgm_01
    /// or a name without a known prefix gives SE.
    /// </summary>
    private static MySound.EType TypeOf(string cue) => cue.Split('_')[0] switch
    {
        "BGM" => MySound.EType.BGM,
        "JIN" => MySound.EType.JINGLE,
        "VO" => MySound.EType.VOICE,
        _ => MySound.EType.SE,
    };
}

/// <summary>Plays a sound in any of the ways that there are.</summary>
public partial class CustomSound3 : ObjectSound
{
    public string sheetName = "";
    public EPlayFunction PlayFunction = EPlayFunction.VoicePlay;
    public MySound.EType CueSheetHandlePlayCategory = MySound.EType.VOICE;
    public MySound.CueSheetHandle.ELoopFlag CueSheetHandlePlayLoopType;
    public bool PlayOnEnable = true, StopOnPlay, StopOnDisable;
    /// <summary>
    /// Used by each play function except PlayBGM, which passes no delay.
    /// </summary>
    public float DelayPlaySec;

    /// <summary>
    /// One entry for each Play that left something to stop or unload. Without StopOnPlay they pile
    /// up, and a single Stop ends them all.
    /// </summary>
    private readonly List<PlayHandles> mHandles = [];

    public enum EPlayFunction
    {
        CueSheetHandlePlay = 0,
        CueSheetHandlePlayOneShot = 1,
        CueSheetHandlePlayLoop = 2,
        VoicePlay = 3,
        PlaySEOneShot = 4,
        PlaySELoop = 5,
        PlayJingle = 6,
        PlayBGM = 7,
        PlayBGMDelay = 8,
    }

    protected override bool StartsByItself => PlayOnEnable;

    public override void Play()
    {
        if (StopOnPlay) Stop();
        var sound = MySound.Instance;
        var handles = new PlayHandles();
        switch (PlayFunction)
        {
            case EPlayFunction.CueSheetHandlePlay:
                handles.Sheet = MySound.CueSheetHandle.Create(sheetName, CueSheetHandlePlayCategory);
                // The third argument asks for a handle; without it Play returns null even though
                // the sound plays. If there is no such table, Sheet is null and nothing sounds.
                handles.Playing = handles.Sheet?.Play(cueID, CueSheetHandlePlayLoopType, true, DelayPlaySec);
                break;
            case EPlayFunction.CueSheetHandlePlayOneShot: sound.PlayOneShot(sheetName, cueID, CueSheetHandlePlayCategory, DelayPlaySec); break;
            case EPlayFunction.CueSheetHandlePlayLoop: handles.Playing = sound.PlayLoop(sheetName, cueID, CueSheetHandlePlayCategory, DelayPlaySec); break;
            case EPlayFunction.VoicePlay:
                // Three arguments choose the constructor that takes a sheet name. The null prefix
                // means that cueID is played as it stands.
                handles.Voice = new MySound.Voice(sheetName, null, null);
                handles.Voice.Play(cueID, DelayPlaySec);
                break;
            case EPlayFunction.PlaySEOneShot: sound.PlaySEOneShot(cueID, DelayPlaySec); break;
            case EPlayFunction.PlaySELoop: handles.Playing = sound.PlaySELoop(cueID, DelayPlaySec); break;
            case EPlayFunction.PlayJingle: sound.PlayJingle(cueID, DelayPlaySec, sheetName); break;
            case EPlayFunction.PlayBGM: sound.PlayBGM(cueID, sheetName); break;
            case EPlayFunction.PlayBGMDelay: sound.PlayBGM(cueID, DelayPlaySec, sheetName); break;
        }
        if (handles is { Playing: null, Sheet: null, Voice: null }) return;
        mHandles.Add(handles);
    }

    public override void Stop()
    {
        // Music leaves no entry in mHandles, so it has to be stopped through MySound.
        if (PlayFunction is EPlayFunction.PlayBGM or EPlayFunction.PlayBGMDelay) MySound.Instance.StopBGM(StopSec);
        foreach (var handles in mHandles)
        {
            handles.Playing?.Stop(StopSec);
            // Only gives back the hold on the table. The fade begun above can still finish,
            // because a table stays while it has sources.
            handles.Sheet?.Cleanup();
            handles.Voice?.StopAll(StopSec);
            handles.Voice?.Cleanup();
        }
        mHandles.Clear();
    }

    protected override void OnDisable()
    {
        // Skipping the base leaves the sounds running. Their entries stay in mHandles, so a later
        // Stop still reaches them.
        if (StopOnDisable) base.OnDisable();
    }

    private sealed class PlayHandles
    {
        public MySound.PlayHandle? Playing { get; set; }
        public MySound.CueSheetHandle? Sheet { get; set; }
        public MySound.Voice? Voice { get; set; }
    }
}
