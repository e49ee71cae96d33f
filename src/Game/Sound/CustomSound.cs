/*
 * Plays one cue through MySound as a jingle or a sound effect, on request or in the first Update
 * after enabling. OnEnable only sets a flag, which Update uses once and clears.
 */
namespace VIDA;

/// <summary>Plays one sound when told, or as soon as it is enabled.</summary>
public partial class CustomSound : Component
{
    public EType type;
    public string cueID;
    public bool PlayOnAwake;
    public bool LoopFlag;
    public float StopSec;

    private bool mPlayAutomatic;

    public enum EType
    {
        SE = 0,
        JINGLE = 1,
    }

    public void Play() => Play(0);

    public void Play(float delaySec)
    {
        if (type == EType.JINGLE) MySound.Instance.PlayJingle(cueID, delaySec, null);
        else if (LoopFlag) throw new NotImplementedException();
        else MySound.Instance.PlaySEOneShot(cueID, delaySec);
    }

    /// <summary>
    /// PlayOnAwake is read only here, so later changes wait for the next enabling.
    /// </summary>
    protected override void OnEnable() => mPlayAutomatic = PlayOnAwake;

    protected override void Update()
    {
        if (mPlayAutomatic) Play();
        mPlayAutomatic = false;
    }
}
