namespace VIDA;

public partial class ReqAutoRepeatQuestStart : WebAPI
{
    public ReqAutoRepeatQuestStart(RequestParam param, Network.ResponseCallback response) =>
        (name, body, callback) = ("btl/auto_repeat/req", GetRequestString(param), response);

    public class RequestParam
    {
        public string quest_iname;
        public int lap_num, is_full_box, is_use_drip, is_push;
        public Location? location;
    }

    public class Location
    {
        public float lat, lng;
    }
}

public class ReqAutoRepeatQuestSet(bool isFullBox, bool isDrip, bool isPush, Network.ResponseCallback response)
    : WebAPI("btl/auto_repeat/option/set", response, ("is_full_box", isFullBox), ("is_use_drip", isDrip), ("is_push", isPush));

public partial class ReqAutoRepeatQuestProgress(int lap, Network.ResponseCallback response)
    : WebAPI("btl/auto_repeat/progress", response, ("current_lap_num", lap));

public partial class ReqAutoRepeatQuestEnd(Network.ResponseCallback response)
    : WebAPI("btl/auto_repeat/end", response, ("start_index", 0));

public partial class ReqAutoRepeatQuestSetApItemPriority : WebAPI
{
    public ReqAutoRepeatQuestSetApItemPriority(string[] food, Network.ResponseCallback response) =>
        (name, body, callback) = ("btl/auto_repeat/drip/set", GetRequestString(new RequestParam { drip_priority = food }), response);

    public class RequestParam
    {
        public string[] drip_priority;
    }
}

public partial class ReqAutoRepeatQuestBox(Network.ResponseCallback response) : WebAPI("btl/auto_repeat/box", response);

public partial class ReqAutoRepeatQuestBoxAdd(Network.ResponseCallback response) : WebAPI("btl/auto_repeat/box/add", response);
