namespace VIDA;

public partial class EventMilestoneParam
{
}
