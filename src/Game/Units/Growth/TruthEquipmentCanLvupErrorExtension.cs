/*
 * Bit tests on level-up errors: Contains needs just one shared bit, HasError any value but
 * NoError.
 */
namespace VIDA;

public static partial class TruthEquipmentCanLvupErrorExtension
{
    public static bool Contains(this eTruthEquipmentCanLvupError error, eTruthEquipmentCanLvupError flag) => (error & flag) != 0;

    public static bool HasError(this eTruthEquipmentCanLvupError error) => error != eTruthEquipmentCanLvupError.NoError;
}
