/*
 * Keeps the materials that tint and glow work on, and runs the glow over time.
 * FindCharacterMaterials adds those of the figure, while ControlMaterialByGameObject adds or
 * removes those of single things. AnimateVessel only notes start, end and duration; LateUpdate
 * then calls AdvanceVessel for as long as mVesselAnimTime is below the duration. ReleaseMaterials
 * destroys what both lists hold.
 */
namespace VIDA;

// Tints and the glow along a character's lines. Its materials are its own, so nobody else changes colour with it.
public partial class UnitController
{
    [NonSerialized] public Color32 VesselColor = new(255, 0, 0);
    [NonSerialized] public float VesselStrength = 0.3f;
    [NonSerialized] public List<Material> CharacterMaterials = new(4);
    [NonSerialized] public List<Material>? AlphaBlendMaterials;

    /// <summary>
    /// The strength last set, from which the next animation starts. VesselStrength is a separate
    /// value that goes along to Glow.
    /// </summary>
    private float mVesselStrength;
    private float mVesselAnimTime;
    private float mVesselAnimDuration;
    private float mVesselAnimStart;
    private float mVesselAnimEnd;

    public Color UnitColor { get; private set; } = Color.White;

    public Color GetColor() => UnitColor;

    public void SetColor(Color color)
    {
        // GetColor returns the capped colour, which may differ from the one passed in.
        UnitColor = CharacterColors.Capped(color);
        SetMaterialColor(CharacterMaterials, UnitColor);
    }

    public void SetMaterialColor(List<Material> materials, Color color) => CharacterColors.Tint(materials, color);

    /// <summary>Lets the figure's lines glow, from 0 to 1.</summary>
    public void SetVesselStrength(float strength)
    {
        mVesselStrength = strength;
        CharacterColors.Glow(CharacterMaterials, VesselColor, strength, VesselStrength);
    }

    public void AnimateVessel(float desired, float duration)
    {
        mVesselAnimTime = 0;
        mVesselAnimDuration = Math.Max(duration, 0);
        // Without a duration, time and duration are both 0, so LateUpdate leaves the glow alone
        // and a running animation ends here. That also keeps AdvanceVessel from dividing by 0.
        if (duration <= 0) SetVesselStrength(desired);
        else (mVesselAnimStart, mVesselAnimEnd) = (mVesselStrength, desired);
    }

    /// <summary>Takes note of the materials that colours work on.</summary>
    public void FindCharacterMaterials() => CharacterMaterials.AddRange(CharacterColors.Find(GameObject));

    public void SetMaterialByGameObject(GameObject? go) => ControlMaterialByGameObject(true, go);

    public void RemoveMaterialByGameObject(GameObject? go) => ControlMaterialByGameObject(false, go);

    public void ControlMaterialByGameObject(bool is_add, GameObject? go)
    {
        if (!go) return;
        // Inactive renderers count too, since HeldThing switches its change lists off until they
        // are wanted.
        foreach (var renderer in go!.AllInChildren<Renderer>(inactive: true).Reverse())
        {
            if (renderer.Material is not { } material || material.Tag("Character").Length == 0) continue;
            if (is_add) CharacterMaterials.Add(material);
            else CharacterMaterials.Remove(material);
        }
    }

    public void SetMaterialsWriteColorMask(GameObject? go, int mask)
    {
        if (!go) return;
        AlphaBlendMaterials ??= [];
        foreach (var material in go!.AllInChildren<Renderer>().SelectMany(static renderer => renderer.Materials).OfType<Material>())
        {
            if (material.Tag("AlphaBlend").Length == 0) continue;
            material.SetInt("_ColorWriteMask", mask);
            AlphaBlendMaterials.Add(material);
        }
    }

    public void ReleaseMaterials()
    {
        foreach (var material in CharacterMaterials.Concat(AlphaBlendMaterials ?? [])) Objects.Destroy(material);
        CharacterMaterials.Clear();
        AlphaBlendMaterials?.Clear();
    }

    private void AdvanceVessel()
    {
        mVesselAnimTime += Clock.Delta;
        // From 0 to 1 over 2 seconds, 0.5 seconds give 0.25. The clamp makes the last step, which
        // usually overshoots, land on the end value.
        SetVesselStrength(float.Lerp(mVesselAnimStart, mVesselAnimEnd, Math.Clamp(mVesselAnimTime / mVesselAnimDuration, 0, 1)));
    }
}
