/*
 * Holds the requests and flow nodes for the tower kind of versus match. The two request nodes each
 * name their call in Ask and put the reply into Hub in Take, and a refusal does not stop the flow.
 * FlowNode_MultiPlayVersusType sends nothing: it sets or tests the kind of match kept in
 * GlobalVars, on which other screens depend.
 */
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

    protected override void Take(ReqVersusSeason.Response body) => Hub.VersusTowerMatchReceipt = false;

    /// <summary>
    /// An error also leaves by pin 1, so the flow goes on either way.
    /// </summary>
    protected override Action On(Network.EErrCode code) => Leave(1);
}

/// <summary>Chooses the kind of match, or answers a question about it.</summary>
[Pin(100, "Free", Input), Pin(101, "Tower", Input), Pin(102, "Friend", Input), Pin(103, "Check", Input), Pin(104, "CheckBeginTower", Input), Pin(105, "CheckTowerReceipt", Input)]
[Pin(112, "RankMatch", Input), Pin(200, "Out", Output), Pin(201, "OK", Output), Pin(202, "NG", Output)]
public class FlowNode_MultiPlayVersusType : RoomNode
{
    /// <summary>
    /// Only pin 103 compares with this. The choosing pins carry their own kind.
    /// </summary>
    public VERSUS_TYPE type;

    public override void OnActivate(int pinID)
    {
        // Null means that the pin makes a choice, while true or false answers a question. For pin
        // 103 the tower kind must be selected and its match must have begun as well.
        bool? holds = pinID switch
        {
            103 => GlobalVars.SelectedMultiPlayVersusType == type && (type != VERSUS_TYPE.Tower || Hub.VersusTowerMatchBegin),
            104 => Hub.VersusTowerMatchBegin,
            105 => Hub.VersusTowerMatchReceipt,
            _ => null,
        };
        // A pin that is not listed leaves the kind as it was, and still goes out by 200.
        if (holds is null) GlobalVars.SelectedMultiPlayVersusType = pinID switch { 100 => VERSUS_TYPE.Free, 101 => VERSUS_TYPE.Tower, 102 => VERSUS_TYPE.Friend, 112 => VERSUS_TYPE.RankMatch, _ => GlobalVars.SelectedMultiPlayVersusType };
        ActivateOutputLinks(holds switch { null => 200, true => 201, false => 202 });
    }
}
