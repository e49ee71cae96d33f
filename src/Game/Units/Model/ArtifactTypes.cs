/*
 * Tells kinds of artifact apart; values follow the order of declaration from None at 0, so
 * inserting one shifts those after it.
 */
namespace VIDA;

public enum ArtifactTypes
{
    None,
    Arms,
    Armor,
    Accessory,
}
