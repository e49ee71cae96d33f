namespace VIDA;

/// <summary>Finds whom an event is about.</summary>
internal static class EventActors
{
    /// <summary>The figure that plays the clip, if it stands on a battle map.</summary>
    public static TacticsUnitController? Caster(GameObject go) => go.InParents<TacticsUnitController>(inactive: true);

    /// <summary>Who looks as the clip wants: a figure made by an event, else the unit's own.</summary>
    public static IDressedFigure? Figure(GameObject go) =>
        go.Get<GeneratedCharacter>() ?? (IDressedFigure?)go.InParents<UnitController>(inactive: true);

    /// <summary>Whom the skill aims at first.</summary>
    public static TacticsUnitController? FirstTarget(GameObject go) => Caster(go)?.GetSkillTargets() is [var first, ..] ? first.OrNull() : null;
}

/// <summary>A figure whose looks events may change.</summary>
public interface IDressedFigure
{
    Color UnitColor { get; }

    void SetVisible(bool visible);
    void SetColor(Color color);
    void SetPrimaryEquipmentsVisible(bool visible);
    void SetSecondaryEquipmentsVisible(bool visible);
    void SetTertiaryEquipmentsVisible(bool visible);
    void SwitchEquipmentLists(EquipmentSet.EquipmentPlace place, int no);
    void ResetEquipmentLists(EquipmentSet.EquipmentPlace place);
}
