using static VIDA.PinTypes;

namespace VIDA;

public class ReqVersusSeason() : WebAPI("vs/towermatch/season")
{
    public class Response
    {
        public int unreadmail;
    }
}

public class ReqVersusFriendScore() : WebAPI("vs/towermatch/friend_score")
{
    public class Response
    {
        public Json_VersusFriendScore[] friends = [];
    }
}

/// <summary>Brings the floors on which friends are.</summary>
[Pin(0, "Request", Input), Pin(1, "Success", Output)]
public class FlowNode_ReqVersusFriendScore : RequestNode<ReqVersusFriendScore.Response>
{
    protected override WebAPI Ask() => new ReqVersusFriendScore();

    protected override void Take(ReqVersusFriendScore.Response body) => Hub.Deserialize(body.friends);

    protected override Action On(Network.EErrCode code) => Leave(1); // the floors show without them
}

/// <summary>Says that the player knows of the mail that a season has brought.</summary>
[Pin(0, "Request", Input), Pin(1, "Success", Output)]
public class FlowNode_ReqVersusSeason : RequestNode<ReqVersusSeason.Response>
{
    protected override WebAPI Ask() => new ReqVersusSeason();

    protected override void Take(ReqVersusSeason.Response body)
    {
        Hub.VersusTowerMatchReceipt = false;
        Player.Deserialize(new Json_MailInfo { mail_f_unread = body.unreadmail, mail_unread = Player.UnreadMailPeriod ? 0 : 1 }); // what was won waits there
    }

    protected override Action On(Network.EErrCode code) => Leave(1);
}
