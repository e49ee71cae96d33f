namespace VIDA;

[Wire]
public partial class JSON_SkillMotionDataParam
{
    public string[] unit_ids;
    public string[] job_ids;
    public string motnm;
    public int isbtl;
    public string effnm;
}
