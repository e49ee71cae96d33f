namespace VIDA;

[Wire]
public partial class JSON_GvGUnitOverWriteData
{
    public long unit_iid;
    public long job_iid;
    public long[] abils;
    public long[] artifacts;
    public long[] runes;
    public int[] concept_cards;
    public int is_leaderskill;
    public Json_InvalidSkillApplyType[] invalid_skills;
}
