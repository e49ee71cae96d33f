/*
 * Plays interface sounds by looking up a cue's id in SoundSettings and handing it to MySound as a
 * one-shot. The other ways to play end in Play(int), which reads the settings at each call.
 */
namespace VIDA;

/// <summary>Plays one of the fixed sounds of the interface.</summary>
public partial class SystemSound : Component
{
    public ECue Cue;

    /// <summary>
    /// Play(int) casts plain numbers to this type, so renumbering changes what such callers hear.
    /// </summary>
    public enum ECue
    {
        Tap = 0,
        OK = 1,
        Cancel = 2,
        Select = 3,
        Buzzer = 4,
        Swipe = 5,
        ScrollList = 6,
        WindowPop = 7,
        WindowClose = 8,
    }

    public static void Play(ECue cue) => Play((int)cue);

    /// <summary>Numbers without a sound are silent.</summary>
    public static void Play(int cue)
    {
        var sounds = SoundSettings.Current;
        string? id = (ECue)cue switch
        {
            ECue.Tap => sounds.Tap,
            ECue.OK => sounds.OK,
            ECue.Cancel => sounds.Cancel,
            ECue.Select => sounds.Select,
            ECue.Buzzer => sounds.Buzzer,
            ECue.Swipe => sounds.Swipe,
            ECue.ScrollList => sounds.ScrollList,
            ECue.WindowPop => sounds.WindowPop,
            ECue.WindowClose => sounds.WindowClose,
            _ => null,
        };
        if (id is not null) MySound.Instance.PlaySEOneShot(id);
    }

    public void Play() => Play(Cue);

    /// <summary>For a toggle that is about to be switched on.</summary>
    public void PlayOnToggleValueChangedToTrue(bool value)
    {
        // Has to run before the toggle takes the new value: once IsOn is true, nothing plays. The
        // same holds if the object has no toggle.
        if (value && this.Get<Toggle>() is { IsOn: false }) Play(Cue);
    }
}

/// <summary>The ids of the interface's sounds.</summary>
public class SoundSettings : DataAsset
{
    public const float BGMCrossFadeTime = 1;

    private static SoundSettings? mInstance;

    public string Tap = "0002", OK = "0003", Cancel = "0004", Select = "0005", Buzzer = "0006", Swipe = "0007", ScrollList = "0008";
    public string WindowPop = "0009", WindowClose = "0010";

    /// <summary>
    /// Loaded at first use and then kept. If there is no asset, a new instance supplies the ids
    /// written above.
    /// </summary>
    public static SoundSettings Current => mInstance.OrNull() ?? (mInstance = Resources.Load<SoundSettings>("SoundSettings") ?? new SoundSettings());
}
