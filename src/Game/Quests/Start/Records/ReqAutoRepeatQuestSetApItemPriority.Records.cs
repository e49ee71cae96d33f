/*
 * Returns the item priority as an array of strings.
 */
namespace VIDA;

public partial class ReqAutoRepeatQuestSetApItemPriority
{
    [Wire]
    public partial class Response
    {
        public string[] drip_priority;
    }
}
