/*
 * Holds one track's fields as plain data, with the default unlock and link as numbers.
 */
namespace VIDA;

[Wire]
public partial class JSON_JukeBoxParam
{
    public string iname;
    public string sheet;
    public string cue;
    public string section;
    public int default_unlock;
    public int external_link;
    public int rate;
    public int range_unit;
    public string[] quests;
    public string cond_quest;
}
