namespace VIDA;

public partial class LearningSkill;
