/*
 * Writes fade, glow and light values into the shader properties of character materials. Find picks
 * the materials by their tags, and Tint, Glow and Light each set their own properties on a list
 * the caller supplies, skipping entries that no longer exist.
 */
namespace VIDA;

/// <summary>What colours do to the materials of a character.</summary>
internal static class CharacterColors
{
    /// <summary>
    /// Evaluated lazily: every enumeration walks the model again, so keep the result in a list for
    /// repeated use.
    /// </summary>
    public static IEnumerable<Material> Find(GameObject model) => model.AllInChildren<Renderer>(inactive: true).Reverse()
        .SelectMany(static renderer => renderer.Materials).OfType<Material>()
        .Where(static material => material.Tag("Character").Length > 0 || material.Tag("CharacterSimple").Length > 0);

    /// <summary>Nothing is brighter than its own colours.</summary>
    public static Color Capped(Color color) => color is { R: >= 1, G: >= 1, B: >= 1 } ? Color.White : color;

    public static void Tint(List<Material> materials, Color color)
    {
        foreach (var material in materials)
        {
            if (!material) continue;
            material.SetKeyword("USE_FADE_COLOR", true);
            material.SetColor("_fadeColor", color);
        }
    }

    /// <summary>
    /// Strength must not be negative, because the fractional powers would give NaN. At 0.5 a
    /// glowing material gets a multiplier of 0.8, a glow alpha of about 0.62 and a glow strength of
    /// about 0.35 times factor; one without the Bloom tag gets multiplier 1 and no glow values.
    /// </summary>
    public static void Glow(List<Material> materials, Color32 color, float strength, float factor)
    {
        foreach (var material in materials)
        {
            if (!material) continue;
            bool glows = material.Tag("Bloom").Length > 0;
            material.SetKeyword("MODE_BLOOM", glows);
            material.SetKeyword("MODE_DEFAULT", !glows);
            material.SetFloat("_colorMultipler", glows ? 1 - 0.4f * strength : 1);
            if (!glows) continue;
            material.SetVector("_glowColor", new(color.R / 255f, color.G / 255f, color.B / 255f, MathF.Pow(strength, 0.7f)));
            material.SetFloat("_glowStrength", MathF.Pow(strength, 1.5f) * factor);
        }
    }

    public static void Light(List<Material> materials, Vector3 position, bool fromMap)
    {
        var settings = GameSettings.Instance;
        Color direct = settings.Character_DefaultDirectLitColor, indirect = settings.Character_DefaultIndirectLitColor;
        // The defaults stay when no volume is found at the position; otherwise both colours are
        // replaced.
        if (fromMap && StaticLightVolume.FindVolume(position) is { } volume) volume.CalcLightColor(position, out direct, out indirect);
        foreach (var material in materials)
        {
            if (!material) continue;
            material.SetColor("_directLitColor", direct);
            material.SetColor("_indirectLitColor", indirect);
        }
    }
}
