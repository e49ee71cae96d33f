namespace VIDA;

/// <summary>When a unit can be unlocked.</summary>
public partial class UnitUnlockTimeParam
{
    public string iname;
    public string name;
    public DateTime begin_at;
    public DateTime end_at;

    /// <summary>A date that cannot be read makes the period empty.</summary>
    public bool Deserialize(JSON_UnitUnlockTimeParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        name = json.name;
        if (!string.IsNullOrEmpty(json.begin_at)) begin_at = MasterDate.Read(json.begin_at) ?? DateTime.MaxValue;
        if (!string.IsNullOrEmpty(json.end_at)) end_at = MasterDate.Read(json.end_at) ?? DateTime.MinValue;
        return true;
    }
}
