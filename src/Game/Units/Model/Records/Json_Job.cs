/*
 * Carries one job's state for JobData.Deserialize; select holds the ids set into its slots.
 */
namespace VIDA;

[Wire]
public partial class Json_Job
{
    public long iid;
    public string iname;
    public int rank;
    public string cur_skin;
    public Json_Equip[] equips;
    public Json_Ability[] abils;
    public Json_Artifact[] artis;
    public Json_JobSelectable select;
    public string unit_image;
}
