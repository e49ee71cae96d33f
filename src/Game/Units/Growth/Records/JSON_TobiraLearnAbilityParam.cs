/*
 * Describes an ability learned at a level, with its target job.
 */
namespace VIDA;

[Wire]
public partial class JSON_TobiraLearnAbilityParam
{
    public string abil_iname;
    public int learn_lv;
    public int add_type;
    public string target_job;
    public string abil_overwrite;
}
