using Jx;

namespace VIDA;

/// <summary>Plays sounds by their ids.</summary>
public partial class MySound : MonoSingleton<MySound>
{
    private const string EffectSheet = "SE", EffectPrefix = "SE_";

    private CueSource mEffects;

    /// <summary>Plays a sound once. An id that is only a number stands for "SE_" and the number.</summary>
    public void PlaySEOneShot(string cueID, float delaySec = 0)
    {
        if (string.IsNullOrEmpty(cueID))
        {
            DebugUtility.LogWarning("[MySound] NO CueID!");
            return;
        }
        string cue = CueName(cueID, EffectPrefix);
        if (delaySec > 0) StartTask(Later(cue, delaySec));
        else mEffects.Play(cue);
    }

    public void PlayJingle(string cueID, float delaySec, string? sheetName) => throw new NotImplementedException();

    protected override void Initialize()
    {
        Objects.Keep(GameObject);
        mEffects = GameObject.Add<CueSource>();
        mEffects.Sheet = Loaded(EffectSheet);
    }

    protected override void Update()
    {
        mEffects.Volume = GameUtility.Config_SoundVolume;
        mBGM.Update();
        Voice.UpdateAll(GameUtility.Config_VoiceVolume);
    }

    /// <summary>Makes sure that a table of sounds is there, and answers its name.</summary>
    private static string Loaded(string sheet)
    {
        if (SoundDevice.Find(sheet) is null) SoundDevice.Register(sheet, sheet + ".acb", sheet + ".awb");
        return sheet;
    }

    private System.Collections.IEnumerator Later(string cue, float seconds)
    {
        yield return WaitFor.Seconds(seconds);
        mEffects.Play(cue);
    }
}
