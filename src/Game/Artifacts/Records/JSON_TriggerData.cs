/*
 * Pairs an integer type with a text value, for JSON_InspSkillTriggerParam.triggers.
 */
namespace VIDA;

[Wire]
public partial class JSON_TriggerData
{
    public int type;
    public string val;
}
