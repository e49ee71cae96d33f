/*
 * Shapes the answer on support use as an array of history entries.
 */
namespace VIDA;

public partial class ReqSetSupportUsed
{
    public partial class Response
    {
        public JSON_SupportHistory[] units;
    }
}
