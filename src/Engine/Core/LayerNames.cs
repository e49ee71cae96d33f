namespace Engine;

/// <summary>The 32 layers that objects are drawn and hit on.</summary>
public static class LayerNames
{
    private static readonly string[] Names =
        ["Default", "BG", "CH", "HIDDEN", "CH0", "CH1", "CH2", "CHBG0", "CHBG1", "CHBG2", "UI", "EFFECT"];

    /// <summary>The number of a layer, or -1.</summary>
    public static int IndexOf(string name) => Array.IndexOf(Names, name);
}
