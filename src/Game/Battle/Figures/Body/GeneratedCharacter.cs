/*
 * Dresses, tints and lights a figure through two kinds of state. SetEquip hangs one EquipmentSet
 * on the rig, and the visibility, switch and reset methods then work on the three HeldThings,
 * whose index is the number of their EquipmentPlace. Colour, glow and light go through
 * CharacterMaterials, a list that is searched for on first use and then kept. OnDestroy first
 * tells mDestroyCharacter, then destroys the materials and the change lists.
 */
namespace VIDA;

/// <summary>A figure that stands there only while a clip wants it.</summary>
public class GeneratedCharacter : Component, IDressedFigure
{
    private readonly HeldThing[] mEquipments = [new(), new(), new()];
    private List<Material>? mCharacterMaterials;
    private bool mEnableStaticLight = true;

    [NonSerialized] public Action? mDestroyCharacter;
    [NonSerialized] public Color32 VesselColor = new(255, 0, 0);

    public Color UnitColor { get; private set; } = Color.White;

    /// <summary>
    /// Searched for once, on first read. What is hung on the figure afterwards does not enter the
    /// list.
    /// </summary>
    public List<Material> CharacterMaterials => mCharacterMaterials ??= [.. CharacterColors.Find(GameObject)];

    public void SetVesselColor(Color32 color) => VesselColor = color;

    public void EnableStaticLight(bool enable) => mEnableStaticLight = enable;

    public Color GetColor() => UnitColor;

    public void SetEquip(EquipmentSet? equip)
    {
        if (!equip || this.Get<CharacterSettings>()?.Rig.OrNull() is not { } rig) return;
        for (int i = 0; i < mEquipments.Length; i++)
        {
            var place = (EquipmentSet.EquipmentPlace)i;
            mEquipments[i].Attach(GameObject, rig, equip, place, null);
            // Reset returns to Default, so it must be noted before a Switch changes Current.
            mEquipments[i].Default = mEquipments[i].Current;
            if (equip!.Of(place).Hidden) mEquipments[i].SetActive(false);
        }
    }

    public void SetPrimaryEquipmentsVisible(bool visible) => mEquipments[0].SetActive(visible);
    public void SetSecondaryEquipmentsVisible(bool visible) => mEquipments[1].SetActive(visible);
    public void SetTertiaryEquipmentsVisible(bool visible) => mEquipments[2].SetActive(visible);
    /// <summary>
    /// A place outside the array yields null, and the call does nothing.
    /// </summary>
    public void SwitchEquipmentLists(EquipmentSet.EquipmentPlace place, int no) => mEquipments.ElementAtOrDefault((int)place)?.Switch(no);
    public void ResetEquipmentLists(EquipmentSet.EquipmentPlace place) => mEquipments.ElementAtOrDefault((int)place)?.Reset();

    /// <summary>Lets the light of the map fall on the figure.</summary>
    public void SetLim(bool on)
    {
        // The keyword means the opposite of the parameter, hence the negation.
        foreach (var material in CharacterMaterials) material.SetKeyword("WITHOUT_LIM", !on);
        if (on) CharacterColors.Light(CharacterMaterials, Transform.Position, mEnableStaticLight);
    }

    public void SetColor(Color color)
    {
        UnitColor = CharacterColors.Capped(color);
        SetMaterialColor(CharacterMaterials, UnitColor);
    }

    public void SetMaterialColor(List<Material> materials, Color color) => CharacterColors.Tint(materials, color);

    public void SetVesselStrength(float strength, GameObject go, float vesselStrength) =>
        CharacterColors.Glow(CharacterMaterials, VesselColor, Math.Clamp(strength, 0, 1), vesselStrength);

    public void SetVisible(bool visible) =>
        GameUtility.SetLayer(this, visible ? GameUtility.LayerCH : GameUtility.LayerHidden, true);

    protected override void OnDestroy()
    {
        mDestroyCharacter?.Invoke();
        // Reads the field, not the property, which would start a search on a figure that is going
        // away.
        foreach (var material in mCharacterMaterials ?? []) Objects.Destroy(material);
        foreach (var thing in mEquipments) thing.DestroyChangeLists();
    }
}
