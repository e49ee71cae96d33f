/*
 * Reads sets of conditions into a dictionary by iname, from which InspSkillParam picks its
 * triggers. Each condition keeps its raw text, and Read also turns it into an element or a number
 * where the type compares one, so that the checks in battle needn't parse.
 */
namespace VIDA;

/// <summary>Conditions that must all hold for an inspiration.</summary>
public partial class InspSkillTriggerParam
{
    public string iname;
    public List<TriggerData> triggers = new();

    public string Iname => iname;
    public List<TriggerData> Triggers => triggers;

    public partial class TriggerData
    {
        public eInspSkillTriggerType type;
        public string val;
        public int val_int;
        public EElement element;
    }

    public bool Deserialize(JSON_InspSkillTriggerParam? json)
    {
        // A row without conditions is refused before anything is set, so the dictionary never gets
        // an empty set from here.
        if (json?.triggers is not { Length: > 0 }) return false;
        iname = json.iname;
        triggers = [.. json.triggers.Select(Read)];
        return true;
    }

    public static bool Deserialize(JSON_InspSkillTriggerParam[]? jsons, out Dictionary<string, InspSkillTriggerParam>? ref_params)
    {
        ref_params = null;
        if (jsons is not { Length: > 0 }) return false;
        ref_params = new Dictionary<string, InspSkillTriggerParam>(jsons.Length);
        foreach (var json in jsons)
        {
            var param = new InspSkillTriggerParam();
            // The first row of an iname wins.
            if (param.Deserialize(json)) ref_params.TryAdd(param.iname, param);
        }
        return true;
    }

    private static TriggerData Read(JSON_TriggerData json)
    {
        var trigger = new TriggerData { type = (eInspSkillTriggerType)json.type, val = json.val };
        // Other types compare the text itself. A UNIT_LEVEL with "20" gets val_int 20 and holds
        // from level 20 on.
        switch (trigger.type)
        {
            case eInspSkillTriggerType.UNIT_ELEMENT or eInspSkillTriggerType.TARGET_UNIT_ELEMENT:
                // Text that can't be read is logged, and the condition stays in the list with the
                // default value that TryParse leaves.
                if (!Enum.TryParse(json.val, ignoreCase: true, out trigger.element))
                    DebugUtility.LogError("Unknown element type: " + json.val);
                break;
            case eInspSkillTriggerType.UNIT_LEVEL or eInspSkillTriggerType.TARGET_UNIT_LEVEL:
                if (!int.TryParse(json.val, out trigger.val_int)) DebugUtility.LogError("Unknown numeric type: " + json.val);
                break;
        }
        return trigger;
    }
}
