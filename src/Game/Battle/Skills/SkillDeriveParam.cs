namespace VIDA;

public partial class SkillDeriveParam;
