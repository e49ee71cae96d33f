/*
 * Returns the state of the run together with the two box counters.
 */
namespace VIDA;

public partial class ReqAutoRepeatQuestProgress
{
    [Wire]
    public partial class Response
    {
        public Json_AutoRepeatQuestData auto_repeat;
        public int box_extension_count;
        public int box_expansion_purchase_count;
    }
}
