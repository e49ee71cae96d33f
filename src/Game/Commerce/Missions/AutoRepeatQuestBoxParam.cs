namespace VIDA;

public partial class AutoRepeatQuestBoxParam
{
}
