using static VIDA.Network;

namespace VIDA;

public class JSON_BoxGachaCost
{
    /// <summary>"item", "gold" or "coin".</summary>
    public string cost_type, iname;
    public int num;
}

/// <summary>One line of prizes in a box.</summary>
public class JSON_BoxGachaItems
{
    public string itype, iname, box_set_iname, box_set_name;
    public int is_feature_item, num, total_num, remain_num, coin, gold;
}

public class JSON_BoxGachaSteps
{
    public int step, total_num, total_num_feature, total_num_normal, remain_num_feature, remain_num_normal;
    public JSON_BoxGachaItems[] box_items;
}

public class ReqBoxReset(string box_iname, ResponseCallback response) : WebAPI("box_lottery/next_step", response, ("box_iname", box_iname))
{
    /// <summary>How a box stands.</summary>
    public class Response
    {
        public string box_iname;
        public int step, total_num, remain_num, is_reset_enable;
    }
}

public class ReqBoxStatus(string box_iname, ResponseCallback response) : WebAPI("box_lottery", response, ("box_iname", box_iname))
{
    public class Response : ReqBoxReset.Response
    {
        public JSON_BoxGachaCost? cost;
    }
}

public class ReqBoxExec(string box_iname, int lottery_num, ResponseCallback response)
    : WebAPI("box_lottery/exec", response, ("box_iname", box_iname), ("lottery_num", lottery_num))
{
    public class Response : ReqBoxReset.Response
    {
        public Json_DropInfo[] add;
        public Json_PlayerData player;
        public Json_Item[] items;
        public Json_Unit[] units;
        public Json_Artifact[]? artifacts;
        public JSON_TrophyProgress[]? trophyprogs, bingoprogs;
    }
}

public class ReqBoxLineup(string box_iname, ResponseCallback response) : WebAPI("box_lottery/lineup", response, ("box_iname", box_iname))
{
    public class Response
    {
        public string box_iname;
        public int total_step;
        public JSON_BoxGachaSteps[] steps;
    }
}

public class ReqBoxDrawStatus(string box_iname, ResponseCallback response) : WebAPI("box_lottery/draw_status", response, ("box_iname", box_iname))
{
    public class Response : JSON_BoxGachaSteps
    {
        public string box_iname;
        public int total_step, remain_num, is_reset_enable;
    }
}
