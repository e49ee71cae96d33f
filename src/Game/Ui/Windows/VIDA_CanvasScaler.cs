namespace VIDA;

/// <summary>Fits a canvas that is laid out for the reference screen to the real one.</summary>
public class VIDA_CanvasScaler : CanvasScaler
{
    public const float MinScreenWidth = 1334;
    public const float MinScreenHeight = 750;

    /// <summary>Leaves bands rather than cutting the sides off.</summary>
    public static bool UseKuroObi = true;

    protected override void Awake()
    {
        base.Awake();
        Mode = ScaleMode.WithScreen;
        ScreenMatch = UseKuroObi ? ScreenMatch.Expand : ScreenMatch.Match;
        MatchWeight = 1;
        ReferenceResolution = new(MinScreenWidth, MinScreenHeight);
    }
}
