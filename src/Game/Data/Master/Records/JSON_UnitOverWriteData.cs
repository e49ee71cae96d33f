namespace VIDA;

[Wire]
public partial class JSON_UnitOverWriteData
{
    public long unit_iid;
    public long job_iid;
    public long[] abils;
    public long[] artifacts;
    public JSON_ConceptCard[] concept_cards;
    public long[] runes;
    public Json_InvalidSkillApplyType[] invalid_skills;
}
