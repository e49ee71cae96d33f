/*
 * Speaks the lines of one character through a voice that Awake creates and Discard cleans up.
 * Play1 to Play3 each pass a cue to Say, which stores it with the speaker's name put in and then
 * plays it. After Discard, calls do nothing.
 */
namespace VIDA;

/// <summary>What the keeper of the kiln says during a firing; motions call it. Her last line depends on the last colour.</summary>
public class GachaVoice : Component
{
    private const string UsualSpeaker = "uroboros";

    /// <summary>Whose lines they are.</summary>
    public string DirectCharName = UsualSpeaker;
    public string Play1CueName = "gacha_0011", Play2CueName = "gacha_0012";
    public string[] Play3Cuename = ["gacha_0013", "gacha_0014", "gacha_0015"];

    private string? mCueName;
    private MySound.Voice? mVoice;

    public int Excites { get; set; }

    public void Play1() => Say(Play1CueName);

    public void Play2() => Say(Play2CueName);

    /// <summary>
    /// Colours 1 to 3 choose the first to third line, and all others the first: 3 gives index 2,
    /// while 0 or 4 gives index 0.
    /// </summary>
    public void Play3() => Say(Play3Cuename[Excites is >= 1 and <= 3 ? Excites - 1 : 0]);

    public void Play()
    {
        if (mCueName is not null) mVoice?.Play(mCueName);
    }

    public void Stop() => mVoice?.StopAll(0f);

    public void Discard()
    {
        mVoice?.Cleanup();
        mVoice = null;
    }

    public bool SetupCueName(string? cue)
    {
        // A refused cue leaves the former mCueName in place, so a following Play repeats that one.
        if (string.IsNullOrEmpty(cue) || mVoice is null) return false;
        mCueName = MySound.Voice.ReplaceCharNameOfCueName(cue, DirectCharName);
        return true;
    }

    protected override void Awake()
    {
        if (DirectCharName == "") DirectCharName = UsualSpeaker;
        mVoice = new(DirectCharName);
    }

    protected override void OnDestroy() => Discard();

    private void Say(string cue)
    {
        SetupCueName(cue);
        Play();
    }
}
