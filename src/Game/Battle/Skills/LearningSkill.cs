namespace VIDA;

/// <summary>A skill that an ability teaches from a rank on.</summary>
public partial class LearningSkill
{
    public string iname;
    public int locklv;
}
