/*
 * Ties a name to its array of trigger records.
 */
namespace VIDA;

public partial class JSON_InspSkillTriggerParam
{
    public string iname;
    public JSON_TriggerData[] triggers;
}
