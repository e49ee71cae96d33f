namespace VIDA;

/// <summary>A piece of music that the player can listen to.</summary>
public partial class JukeBoxParam
{
    private string[]? quests;

    public bool Deserialize(JSON_JukeBoxParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        Sheet = json.sheet;
        Cue = json.cue;
        SectionId = json.section;
        DefaultUnlock = json.default_unlock != 0;
        ExternalLink = json.external_link;
        Rate = json.rate;
        UnlockType = (eUnlockType)json.range_unit;
        quests = json.quests is { Length: > 0 } ? [.. json.quests] : null;
        CondQuest = json.cond_quest;
        return true;
    }

    public static void Deserialize(ref List<JukeBoxParam>? ref_params, JSON_JukeBoxParam[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, row) => param.Deserialize(row));

    public static string GetText(string table, string key)
    {
        string text = LocalizedText.Get(table + "." + key, out bool success);
        return success ? text : "";
    }
}
