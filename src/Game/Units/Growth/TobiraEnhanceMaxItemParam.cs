/*
 * Reads which item, in what number and for which unit group, raises a door to the top. The static
 * Deserialize hands the whole table to RecordTable, with the other one reading each row.
 */
namespace VIDA;

/// <summary>An item that raises a door straight to its highest level.</summary>
public partial class TobiraEnhanceMaxItemParam
{
    public string ItemIname { get; private set; }
    public int NeedNum { get; private set; }
    public string UnitGroupIname { get; private set; }
    public string InformationUrl { get; private set; }

    /// <summary>
    /// A null row gives false and leaves the properties untouched.
    /// </summary>
    public bool Deserialize(Json_TobiraEnhanceMaxItemParam? json)
    {
        if (json == null) return false;
        ItemIname = json.iname;
        NeedNum = json.num;
        UnitGroupIname = json.unit_group;
        InformationUrl = json.url;
        return true;
    }

    public static void Deserialize(ref List<TobiraEnhanceMaxItemParam>? ref_params, Json_TobiraEnhanceMaxItemParam[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, source) => param.Deserialize(source));
}
