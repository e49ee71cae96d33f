/*
 * Carries the box settings of a response, whose integer flags can also be read as booleans.
 */
namespace VIDA;

public partial class ReqAutoRepeatQuestBox
{
    [Wire]
    public partial class Response
    {
        /// <summary>
        /// Any nonzero flag counts as true, so 2 reads the same as 1.
        /// </summary>
        public bool IsFullBox => is_full_box != 0;
        public bool IsUseDrip => is_use_drip != 0;
        public bool IsPush => is_push != 0;
        public int box_extension_count;
        public string[] drip_priority;
        public int box_expansion_purchase_count;
        public int is_full_box;
        public int is_use_drip;
        public int is_push;
    }
}
