namespace VIDA;

public partial class FlowNode_ReqLoginPack
{
    [Wire]
    public partial class JSON_ReqLoginPackResponse
    {
        public JSON_QuestProgress[] quests;
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
        public Json_ChatChannelMasterParam[] channels;
        public int channel;
        public long support;
        public string device_id;
        public int is_pending;
        public LoginNewsInfo.JSON_PubInfo pubinfo;
        public JSON_QuestCombatPowers combat_powers;
    }

    [Wire]
    public partial class MP_ReqLoginPackResponse : WebAPI.JSON_BaseResponse
    {
        public JSON_ReqLoginPackResponse body;
    }
}
