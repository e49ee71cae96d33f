/*
 * Sorts items into tabs; ItemListWindow counts on from Used, so the order matters.
 */
namespace VIDA;

public enum EItemTabType
{
    None,
    Used,
    Equip,
    Material,
    EvolutionMaterial,
    UnitPiece,
    ArtifactPiece,
    Ticket,
    Other,
}
