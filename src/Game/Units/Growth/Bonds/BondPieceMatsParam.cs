namespace VIDA;

/// <summary>Pieces of one unit, and what may stand in for them.</summary>
public partial class BondPieceMatsParam
{
    public string UnitIname { get; private set; }
    public int Num { get; private set; }
    public string SubMaterialsIname { get; private set; }

    public bool Deserialize(Json_BondPieceMatsParam? json)
    {
        if (json == null) return false;
        UnitIname = json.unit_iname;
        Num = json.num;
        SubMaterialsIname = json.sub_materials_iname;
        return true;
    }

    /// <summary>
    /// Makes a new object on each call. Without loaded master data SetParams returns early, and the
    /// object stays empty.
    /// </summary>
    public BondLvUpMaterials GetBondLvUpMaterials()
    {
        var materials = new BondLvUpMaterials();
        materials.SetParams(UnitIname, SubMaterialsIname);
        return materials;
    }
}
