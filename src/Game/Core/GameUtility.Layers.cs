/*
 * Looks layer names up once and then serves their numbers from fields. The first reading of a
 * layer property runs InitializeLayerIndices, which fills all the fields together; later readings
 * just return them. The masks build on the same properties, so they need no preparation either.
 */
namespace VIDA;

/// <summary>The layers that objects are drawn on, by number and as masks.</summary>
public static partial class GameUtility
{
    private static int mLayerBG, mLayerCH, mLayerHidden, mLayerDefault, mLayerCH0, mLayerCH1, mLayerCH2;
    private static int mLayerCHBG0, mLayerCHBG1, mLayerCHBG2, mLayerUI, mLayerEffect;
    private static bool mLayerIndexInitialized;

    public static int LayerDefault => Layer(ref mLayerDefault);
    public static int LayerBG => Layer(ref mLayerBG);
    public static int LayerCH => Layer(ref mLayerCH);
    public static int LayerHidden => Layer(ref mLayerHidden);
    public static int LayerUI => Layer(ref mLayerUI);
    public static int LayerEffect => Layer(ref mLayerEffect);
    public static int LayerCH0 => Layer(ref mLayerCH0);
    public static int LayerCH1 => Layer(ref mLayerCH1);
    public static int LayerCH2 => Layer(ref mLayerCH2);
    public static int LayerCHBG0 => Layer(ref mLayerCHBG0);
    public static int LayerCHBG1 => Layer(ref mLayerCHBG1);
    public static int LayerCHBG2 => Layer(ref mLayerCHBG2);

    /// <summary>
    /// A mask has the single bit of its layer set: layer 5 gives 32. Masks can be joined with |.
    /// </summary>
    public static int LayerMaskEffect => 1 << LayerEffect;
    public static int LayerMaskCH => 1 << LayerCH;
    public static int LayerMaskBG => 1 << LayerBG;
    public static int LayerMaskHidden => 1 << LayerHidden;
    public static int LayerMaskUI => 1 << LayerUI;

    public static void InitializeLayerIndices()
    {
        mLayerBG = GetLayerIndex("BG");
        mLayerHidden = GetLayerIndex("HIDDEN");
        mLayerDefault = GetLayerIndex("Default");
        mLayerUI = GetLayerIndex("UI");
        mLayerCH = GetLayerIndex("CH");
        mLayerCH0 = GetLayerIndex("CH0");
        mLayerCH1 = GetLayerIndex("CH1");
        mLayerCH2 = GetLayerIndex("CH2");
        mLayerCHBG0 = GetLayerIndex("CHBG0");
        mLayerCHBG1 = GetLayerIndex("CHBG1");
        mLayerCHBG2 = GetLayerIndex("CHBG2");
        mLayerEffect = GetLayerIndex("EFFECT");
        // Set even if a name was missing, so that its error isn't logged again at each reading.
        mLayerIndexInitialized = true;
    }

    public static int GetLayerIndex(string name)
    {
        int index = LayerNames.IndexOf(name);
        if (index >= 0) return index;
        // The answer is then 0, which is also the number of the first layer, so this message is
        // the only sign.
        EngineLog.Error($"Layer '{name}' not found.");
        return 0;
    }

    /// <summary>
    /// Takes the field by ref because the first call fills it in here; a value passed in would
    /// still be the 0 from before.
    /// </summary>
    private static int Layer(ref int index)
    {
        if (!mLayerIndexInitialized) InitializeLayerIndices();
        return index;
    }
}
