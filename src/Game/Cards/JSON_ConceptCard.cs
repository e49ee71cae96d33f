namespace VIDA;

public partial class JSON_ConceptCard
{
    /// <summary>Stands for an empty slot.</summary>
    public bool IsEmptyDummyData => iid == 0;

    public bool EnableLeaderSkill => leaderskill == 1;
}
