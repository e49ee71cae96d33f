namespace VIDA;

/// <summary>Plays one of the fixed sounds of the interface.</summary>
public partial class SystemSound : Component
{
    public ECue Cue;

    public void Play() => Play(Cue);

    public static void Play(ECue cue) => Play((int)cue);

    /// <summary>Numbers without a sound are silent.</summary>
    public static void Play(int cue)
    {
    }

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
}
