namespace VIDA;

public partial class JukeBoxSectionParam
{
    public bool Deserialize(JSON_JukeBoxSectionParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        Title = json.title;
        return true;
    }

    public static void Deserialize(ref List<JukeBoxSectionParam>? ref_params, JSON_JukeBoxSectionParam[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, row) => param.Deserialize(row));
}
