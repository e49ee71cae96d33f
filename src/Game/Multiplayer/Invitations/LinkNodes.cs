/*
 * Carries an invitation link from the host's clipboard to the guest's way into the room.
 * FlowNode_MP_SendLINE packs quest, room type, creator and room number into the link's text. On
 * the other side the nodes share LINEParam_Pending, the link last received, and LINEParam_decided,
 * the one accepted. FlowNode_MP_DecideLINE copies the first into the second, so it has to run
 * before FlowNode_MP_WhichCreateOrJoinLINE, which reads only the accepted link.
 */
using static VIDA.FlowNode_OnUrlSchemeLaunch;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Lays an invitation to the player's room on the clipboard. Whoever follows its link comes straight in.</summary>
[NodeType("MultiPlay/Line/SendLINE")]
[Pin(PIN_IN_SEND, "Send", Input), Pin(PIN_IN_SEND_VERSUS, "Send Versus", Input), Pin(PIN_OUT_SENT, "Sent", Output)]
[ReachesOnly(Hosting.WithOthers)]
public class FlowNode_MP_SendLINE : FlowNode
{
    public const int PIN_IN_SEND = 1, PIN_IN_SEND_VERSUS = 2, PIN_OUT_SENT = 11;

    public override void OnActivate(int pinID)
    {
        Copy(isVersus: pinID == PIN_IN_SEND_VERSUS);
        ActivateOutputLinks(PIN_OUT_SENT);
    }

    internal static void Copy(bool isVersus)
    {
        // The room type travels as its enum number, so renumbering RoomType would change the
        // meaning of links that are already out.
        string pairs = $"iname={GlobalVars.SelectedQuestID}&type={(int)GlobalVars.SelectedMPRoomType}&creatorFUID={GameManager.Instance.Player.FUID}&roomid={GlobalVars.SelectedMultiPlayRoomID}";
        // The text gets the encoded pairs and, for people to read, the room number padded to five
        // digits: room 42 appears as 00042, while the link itself carries 42.
        GUtility.SetClipBoard(LocalizedText.Get(isVersus ? "sys.MP_LINE_VERSUS_TEXT" : "sys.MP_LINE_TEXT", Encode(pairs), $"{GlobalVars.SelectedMultiPlayRoomID:D5}"));
        if (isVersus) GlobalVars.VersusRoomReuse = true;
    }
}

/// <summary>Lays a word about the game itself on the clipboard.</summary>
[NodeType("LINE/Invitation")]
[Pin(100, "Send", Input), Pin(200, "Send Done", Output)]
[ReachesOnly(Hosting.Operated)]
public class FlowNode_LineInvitation : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 100) return;
        GUtility.SetClipBoard(LocalizedText.Get("sys.MP_LINE_INVITATION"));
        ActivateOutputLinks(200);
    }
}

/// <summary>Tells into which kind of room the last link leads.</summary>
[NodeType("MultiPlay/Line/WhichRoomTypeLINE")]
[Pin(PIN_IN_CHECK, "Check", Input), Pin(PIN_OUT_COOP, "Coop", Output), Pin(PIN_OUT_VERSUS, "Versus", Output), Pin(PIN_OUT_TOWER, "Tower", Output)]
public class FlowNode_MP_WhichRoomTypeLINE : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_COOP = 100, PIN_OUT_VERSUS = 101, PIN_OUT_TOWER = 102;

    public override void OnActivate(int pinID)
    {
        // Output pins follow the enum's order, so the type's number is simply added to 100: number
        // 1 leaves by 101. Types beyond Tower fire nothing.
        if (LINEParam_Pending.roomType <= PhotonRoomData.RoomType.Tower) ActivateOutputLinks(PIN_OUT_COOP + (int)LINEParam_Pending.roomType);
    }
}

/// <summary>The player accepts the last link, or lets it go.</summary>
[NodeType("MultiPlay/Line/DecideLINE")]
[Pin(PIN_IN_DECIDE, "Decide", Input), Pin(PIN_IN_CANCEL, "Cancel", Input), Pin(PIN_OUT_DICIDED, "Decided", Output), Pin(PIN_OUT_CANCELED, "Canceled", Output)]
public class FlowNode_MP_DecideLINE : FlowNode
{
    public const int PIN_IN_DECIDE = 0, PIN_IN_CANCEL = 1, PIN_OUT_DICIDED = 100, PIN_OUT_CANCELED = 101;

    public override void OnActivate(int pinID)
    {
        // The copy keeps later changes to the pending link's fields away from the accepted one.
        // Accepting leaves the pending link in place; any other pin cancels, which empties it
        // together with ParamString but doesn't touch a link accepted earlier.
        if (pinID == PIN_IN_DECIDE) (LINEParam_decided, GlobalVars.SelectedMultiPlayRoomID) = (LINEParam_Pending with { }, LINEParam_Pending.roomid);
        else (UrlScheme.Instance.ParamString, LINEParam_Pending) = (null, new());
        ActivateOutputLinks(pinID == PIN_IN_DECIDE ? PIN_OUT_DICIDED : PIN_OUT_CANCELED);
    }
}

/// <summary>Whoever made the link opens the room; everybody else joins it.</summary>
[NodeType("MultiPlay/Line/WhichCreateOrJoinLINE")]
[Pin(PIN_IN_WHICH_CREATE_OR_JOIN, "Which Create or Join", Input), Pin(PIN_OUT_IS_CREATE, "Is Create", Output), Pin(PIN_OUT_IS_JOIN, "Is Join", Output)]
public class FlowNode_MP_WhichCreateOrJoinLINE : FlowNode
{
    public const int PIN_IN_WHICH_CREATE_OR_JOIN = 1, PIN_OUT_IS_CREATE = 11, PIN_OUT_IS_JOIN = 12;

    public override void OnActivate(int pinID) =>
        ActivateOutputLinks(GameManager.Instance.Player.FUID == LINEParam_decided.creatorFUID ? PIN_OUT_IS_CREATE : PIN_OUT_IS_JOIN);
}
