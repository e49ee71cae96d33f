/*
 * Adds the options that FlowNode_ReqGachaOptionSet hands to GachaManager after saving.
 */
namespace VIDA;

public partial class ReqGachaOptionSet
{
    public partial class Response
    {
        public Json_GachaOption options;
    }
}
