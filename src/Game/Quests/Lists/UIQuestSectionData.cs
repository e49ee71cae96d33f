namespace VIDA;

/// <summary>A section as lists show it.</summary>
public class UIQuestSectionData(SectionParam param)
{
    public string Name => param.name;
    public string SectionID => param.iname;
}
