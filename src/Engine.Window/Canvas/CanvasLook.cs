namespace Engine.Window;

/// <summary>What a material does to a graphic. Most only change how colours are mixed and need no drawing call of their own.</summary>
/// <param name="Own">The material itself, when it does.</param>
/// <param name="Adds">Light is added to what lies behind.</param>
/// <param name="Colour">A factor for all colours.</param>
internal readonly record struct CanvasLook(Material? Own, bool Adds, Color Colour)
{
    private const string ColourName = "_Color";

    public bool Plain => Colour == Color.White;

    public static CanvasLook Of(Material? material)
    {
        if (material is null) return new(null, false, Color.White);
        string name = material.Shader.Name;
        var own = name is UiShaders.Portrait or UiShaders.Backdrop ? material : null;
        return new(own, name == UiShaders.Light, material.Values.Has(ColourName) ? material.Values.GetColor(ColourName) : Color.White);
    }

    public Color32 Tone(Color32 c) => (Color)c * Colour;
}
