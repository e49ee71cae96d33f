/*
 * Shapes this request's answer, with drip_priority as an array of strings.
 */
namespace VIDA;

public partial class ReqAutoRepeatQuestSetApItemPriority
{
    public partial class Response
    {
        public string[] drip_priority;
    }
}
