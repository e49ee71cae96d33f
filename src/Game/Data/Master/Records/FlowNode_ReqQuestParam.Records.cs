/*
 * Wraps the quest data as the body of a server response.
 */
namespace VIDA;

public partial class FlowNode_ReqQuestParam
{
    [Wire]
    public partial class MP_QuestParam : WebAPI.JSON_BaseResponse
    {
        public Json_QuestList body;
    }
}
