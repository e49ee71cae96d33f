/*
 * Tells apart learning nothing, adding and overwriting; None is the default value.
 */
namespace VIDA;

public enum eTruthEquipmentLearnType
{
    None,
    Add,
    Overwrite,
}
