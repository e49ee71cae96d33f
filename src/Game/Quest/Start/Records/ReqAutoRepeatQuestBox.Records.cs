/*
 * Shapes the answer about the box: two counts, a list of strings, and three states held both as
 * numbers and as read-only booleans.
 */
namespace VIDA;

public partial class ReqAutoRepeatQuestBox
{
    [Wire]
    public partial class Response
    {
        public bool IsFullBox { get; }
        public bool IsUseDrip { get; }
        public bool IsPush { get; }
        public int box_extension_count;
        public string[] drip_priority;
        public int box_expansion_purchase_count;
        public int is_full_box;
        public int is_use_drip;
        public int is_push;
    }
}
