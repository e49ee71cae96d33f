/*
 * Ties a bond group to the records of its levels and gathers the units in them. Both ways of
 * loading end in Read, which builds the levels and localizes them only when a language is given;
 * the static versions do this for a whole table through RecordTable.
 */
namespace VIDA;

/// <summary>What the levels of a bond give.</summary>
public partial class BondGroupBuffParam
{
    private List<string>? mGetGroupUnitAll;

    public string BondGroupIname { get; private set; }
    public List<BondGroupBuffDetaillParam> Buffs { get; private set; }

    /// <summary>All units that some level touches.</summary>
    public List<string> GetGroupUnitInames => mGetGroupUnitAll ??= [.. Buffs.SelectMany(level => level.GetBuffUnitInames).Distinct()];

    public bool Deserialize(Json_BondGroupBuffParam? json) => Read(json, null);

    public bool Deserialize(string language, Json_BondGroupBuffParam? json) => Read(json, language);

    public static void Deserialize(ref List<BondGroupBuffParam>? ref_params, Json_BondGroupBuffParam[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, source) => param.Deserialize(source));

    public static void Deserialize(string language, ref List<BondGroupBuffParam>? ref_params, Json_BondGroupBuffParam[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, source) => param.Deserialize(language, source));

    /// <summary>
    /// A null language keeps the texts of the record. A null record gives false and changes
    /// nothing; missing levels give an empty list, so Buffs can be walked after a successful read.
    /// </summary>
    private bool Read(Json_BondGroupBuffParam? json, string? language)
    {
        if (json == null) return false;
        BondGroupIname = json.bond_group_iname;
        Buffs = [];
        foreach (var source in json.buffs ?? [])
        {
            var level = new BondGroupBuffDetaillParam();
            level.Deserialize(source);
            // Comes after the level's Deserialize, which sets the BuffIname that its text IDs
            // need.
            if (language != null) level.localizeFields(language);
            Buffs.Add(level);
        }
        return true;
    }
}
