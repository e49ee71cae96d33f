/*
 * Source row of EventMilestoneParam; day_id counts from 0.
 */
namespace VIDA;

[Wire]
public partial class JSON_EventMilestoneParam
{
    public string iname;
    public string event_category_id;
    public int day_id;
    public int point;
    public string[] trophy_id;
}
