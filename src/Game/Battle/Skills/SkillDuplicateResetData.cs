namespace VIDA;

/// <summary>Changes how often a buff is stacked, if given only the buff that one skill made.</summary>
public partial class SkillDuplicateResetData
{
    public string buff = "";
    public string skill = "";
    public int num;
}
