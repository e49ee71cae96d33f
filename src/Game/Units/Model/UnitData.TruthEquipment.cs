namespace VIDA;

public partial class UnitData
{
    private TruthEquipmentData? mTruthEquipmentData;

    public TruthEquipmentData? TruthEquipmentData => mTruthEquipmentData;

    /// <summary>Gives a unit that another one turned into the truth equipment of the other.</summary>
    public void DtuTruthEquipmentCopy(UnitData? unit)
    {
        if (unit != null) mTruthEquipmentData = unit.mTruthEquipmentData;
    }
}
