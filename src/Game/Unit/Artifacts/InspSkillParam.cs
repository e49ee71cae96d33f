namespace VIDA;

public partial class InspSkillParam
{
}
