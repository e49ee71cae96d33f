/*
 * Holds a name and its periods, each read by ReplacePeriod.Deserialize. The static Deserialize
 * hands a whole table to RecordTable.Refill, with the instance method as reader.
 */
namespace VIDA;

/// <summary>A picture that changes with the season.</summary>
public partial class ReplaceSprite
{
    public string mIname;
    public List<ReplacePeriod> mPeriod = new();

    public string Iname => mIname;
    public List<ReplacePeriod> Period => mPeriod;

    public bool Deserialize(JSON_ReplaceSprite? json)
    {
        // Catches a null row as well as missing periods, before any field is changed.
        if (json?.periods == null) return false;
        mIname = json.iname;
        mPeriod = [.. MasterRows.Each<ReplacePeriod, JSON_ReplacePeriod>(json.periods, (period, row) => period.Deserialize(row))];
        return true;
    }

    public static void Deserialize(ref List<ReplaceSprite>? ref_params, JSON_ReplaceSprite[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, row) => param.Deserialize(row));
}
