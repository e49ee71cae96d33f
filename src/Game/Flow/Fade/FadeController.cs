/*
 * Holds a canvas with a TileFloor for each layer, built in Awake, and keeps the state of each
 * layer in arrays indexed by its number. FadeTo sets start, end and duration; Update moves the
 * colour along and switches off a canvas that has become clear. Callers reach the controller
 * through Instance, which creates it when needed, and poll IsFading to learn when a fade is over.
 * Update also steps the scene tint.
 */
namespace VIDA;

/// <summary>
/// Covers the whole screen with colour, in three layers on top of everything, and tints the battle scene. Covers fade in real
/// time, so that a paused game can still change its screen.
/// </summary>
public partial class FadeController : Component
{
    /// <summary>
    /// Must agree with the LayerType values, which serve as indexes, and with the three colours
    /// that fill each array below.
    /// </summary>
    public const int FADE_TYPE_MAX = 3;
    private const int TopOrder = 9999;

    private static FadeController? mInstance;

    private readonly Color[] mCurrentColor = [Color.Black, Color.Black, Color.Black];
    private readonly Color[] mStartColor = [Color.Black, Color.Black, Color.Black];
    private readonly Color[] mEndColor = [Color.Black, Color.Black, Color.Black];
    private readonly float[] mCurrentTime = new float[FADE_TYPE_MAX];
    private readonly float[] mDuration = new float[FADE_TYPE_MAX];
    private readonly Canvas[] mCanvas = new Canvas[FADE_TYPE_MAX];
    private readonly TileFloor[] mImage = new TileFloor[FADE_TYPE_MAX];
    private readonly bool[] mInitialized = new bool[FADE_TYPE_MAX];

    /// <summary>
    /// Only looks, while Instance creates. Whoever needs to know whether a controller was there
    /// must ask before using Instance.
    /// </summary>
    public static bool InstanceExists => mInstance;

    public static FadeController Instance => mInstance.OrNull() ?? new GameObject("FadeController").Add<FadeController>();

    /// <summary>Lays a floor of tiles over everything, as between two rooms. The next fade that clears the screen takes them up again.</summary>
    public void LayTiles(float time)
    {
        // Must come before the flag is set, because a fade towards a visible colour turns tiles
        // off.
        FadeTo(Color.Black, time, 0);
        mImage[0].Tiled = true;
    }

    public void FadeTo(Color dest, float time, int layer)
    {
        // A fade to alpha 0 keeps the tiles, so that they can be taken up one after the other.
        if (dest.A > 0) mImage[layer].Tiled = false;
        mImage[layer].Leaving = dest.A <= 0;
        if (!mInitialized[layer])
        {
            // The first fade comes from the opposite: what becomes dark was clear.
            mInitialized[layer] = true;
            // A target alpha of 1 starts from 0, and 0.25 starts from 0.75. Later fades start from
            // the layer's current colour.
            Show(layer, dest with { A = 1 - dest.A });
        }
        mCurrentTime[layer] = 0;
        // With a time of zero or less the duration is 0, so IsFading is false at once and the
        // colour is set directly below.
        mDuration[layer] = Math.Max(time, 0);
        if (time > 0)
        {
            (mStartColor[layer], mEndColor[layer]) = (mCurrentColor[layer], dest);
            mCanvas[layer].Enabled = true;
        }
        else
        {
            Show(layer, dest);
            mCanvas[layer].Enabled = dest.A > 0;
        }
    }

    public bool IsFading(int layer) => mCurrentTime[layer] < mDuration[layer];

    /// <summary>
    /// Asks the image itself, which SetCurrentColor does not touch.
    /// </summary>
    public bool IsScreenFaded(int layer) => mImage[layer].Color.A >= 1;

    /// <summary>
    /// As uint a negative number becomes huge, -1 for instance 4294967295, so one comparison
    /// rejects both ends.
    /// </summary>
    public Color GetCurrentColor(int layer) => (uint)layer < FADE_TYPE_MAX ? mCurrentColor[layer] : Color.Black;

    /// <summary>
    /// Changes only the remembered colour, not the picture. A timed fade on a layer already in use
    /// then starts from it.
    /// </summary>
    public void SetCurrentColor(Color color, int layer)
    {
        if ((uint)layer < FADE_TYPE_MAX) mCurrentColor[layer] = color;
    }

    protected override void Awake()
    {
        mInstance = this;
        Objects.Keep(GameObject);
        foreach (var type in Enum.GetValues<LayerType>()) Build(type);
    }

    protected override void Update()
    {
        AdvanceSceneFade();
        for (int i = 0; i < FADE_TYPE_MAX; i++)
        {
            if (IsFading(i))
            {
                mCurrentTime[i] += Clock.UnscaledDelta;
                Show(i, Color.Lerp(mStartColor[i], mEndColor[i], mCurrentTime[i] / mDuration[i]));
            }
            else if (mCanvas[i].Enabled && mCurrentColor[i].A <= 0)
            {
                // Reached in an Update after a fade to clear has ended. A layer that still covers
                // something stays on.
                mCanvas[i].Enabled = false;
            }
        }
    }

    private void Build(LayerType type)
    {
        int layer = (int)type;
        var o = new GameObject(type.ToString(), typeof(Canvas), typeof(Raycaster), typeof(TileFloor));
        o.Transform.SetParent(Transform, keepWorld: false);
        mCanvas[layer] = o.Get<Canvas>()!;
        // The orders are 9999, 9998 and 9997, so layer 0 has the highest.
        mCanvas[layer].SortingOrder = TopOrder - layer;
        mCanvas[layer].Enabled = false;
        mImage[layer] = o.Get<TileFloor>()!;
        mImage[layer].Color = mEndColor[layer];
        // The normal layer names no shader. It, and a layer whose shader is not found, keeps the
        // material the image came with.
        if (ShaderOf(type) is not { } name || Shader.Find(name) is not { } shader) return;
        var material = new Material(shader);
        material.SetColor("_Color", Color.White);
        mImage[layer].Material = material;
    }

    /// <summary>
    /// Sets picture and remembered colour together, so that the next fade starts from what is seen.
    /// </summary>
    private void Show(int layer, Color color) => mImage[layer].Color = mCurrentColor[layer] = color;

    private static string? ShaderOf(LayerType type) => type switch
    {
        LayerType.Add => "Custom/Particle/UnlitAdd NoZTest (TwoSided)",
        LayerType.AlphaBlend => "Custom/Particle/UnlitAlpha NoZTest (TwoSided)",
        _ => null,
    };

    public enum LayerType
    {
        Normal = 0,
        Add = 1,
        AlphaBlend = 2,
    }
}
