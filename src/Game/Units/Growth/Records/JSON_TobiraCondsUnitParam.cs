/*
 * Describes what is asked of a unit under one id: its levels, a tobira level, and jobs with their
 * own levels.
 */
namespace VIDA;

[Wire]
public partial class JSON_TobiraCondsUnitParam
{
    public string id;
    public string unit_iname;
    public int lv;
    public int awake_lv;
    public JobCond[] jobs;
    public int category;
    public int tobira_lv;

    [Wire]
    public partial class JobCond
    {
        public string job_iname;
        public int job_lv;
    }
}
