namespace VIDA;

// A unit of the parties that stand in when no player is found for a ranked match.
public partial class VersusRankNPCUnitParam
{
    public static void Deserialize(ref List<VersusRankNPCUnitParam> list, JSON_VersusRankNPCUnitParam[]? json)
    {
        if (json != null) list = QuestRows.Kept(json, static (VersusRankNPCUnitParam unit, JSON_VersusRankNPCUnitParam row) => unit.Deserialize(row));
    }

    public static UnitData? CreateNPCUnitData(long id) => Find(id)?.CreateUnitData();

    public bool Deserialize(JSON_VersusRankNPCUnitParam? json) => DeserializeAlone(json);

    public UnitData CreateUnitData(bool isEnableConceptCardLS = false)
    {
        var unit = new UnitData();
        unit.Deserialize(GetJson_Unit(isEnableConceptCardLS));
        return unit;
    }

    internal static VersusRankNPCUnitParam? Find(long id) => QuestRows.Hub?.VersusRankNPCUnitParam.Find(unit => unit.Id == id);
}
