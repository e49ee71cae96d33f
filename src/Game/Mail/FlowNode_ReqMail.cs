/*
 * Fetches what the mailbox shows and keeps its badges up to date. FlowNode_ReqMail loads a page of
 * parcels or the list of letters, depending on the tab; the two have different bodies, so it
 * overrides Read as well as Take. FlowNode_ReqMailCheck and FlowNode_CheckForUnreadMessages ask
 * quietly whether something is waiting and set the badge data. FlowNode_OnMailSelect sends nothing
 * and passes on the player's choice of a row. Results land in Player, GlobalVars and Hub, where
 * other nodes read them.
 */
using static VIDA.MailWindow;
using static VIDA.Network;

namespace VIDA;

/// <summary>Fetches the page that the mailbox has asked for.</summary>
[NodeType("Mail/ReqMail", DefaultNodeColor)]
[Pin(PIN_IN_FETCH, "メール取得", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "成功", PinTypes.Output, 10)]
public class FlowNode_ReqMail : RequestNode<Json_MailPage>
{
    public const int PIN_IN_FETCH = 0, PIN_OUT_SUCCESS = 10;

    /// <summary>
    /// Looks at the window's tab when the answer is handled, whereas Ask goes by the request data,
    /// so the two must agree.
    /// </summary>
    private static bool IsAboutMessages => GlobalVars.CurrentMailWindowTab == TabType.Message;

    protected override (int Input, int Output) Way => (PIN_IN_FETCH, PIN_OUT_SUCCESS);

    /// <summary>
    /// Without request data, or for a tab not listed, there is nothing to fetch, and the node goes
    /// on to its success pin.
    /// </summary>
    protected override WebAPI? Ask() => DataSource.FindDataOfClass<MailPageRequestData>(GameObject, null) switch
    {
        { currentTab: TabType.Message } => new ReqInGameMessage(ResponseCallback),
        { currentTab: TabType.NotPeriod or TabType.Period or TabType.Read } wish => new ReqMail(wish.page, wish.currentTab == TabType.Period, wish.isRead, ResponseCallback),
        _ => Skip(PIN_OUT_SUCCESS),
    };

    protected override void Read(WWWResult www)
    {
        // Letters come in a Json_MessagePage instead of the node's own body type. A missing body
        // or list is taken as an empty list.
        if (IsAboutMessages) Player.Deserialize(ReadBody<Json_MessagePage>(www)?.messages ?? []);
        else base.Read(www);
    }

    protected override void Take(Json_MailPage body)
    {
        Player.Deserialize(body.mails);
        // The check for room in FlowNode_ReadMail2 starts from this count.
        if (body.mails is not null) GlobalVars.ConceptCardNum.Set(body.mails.concept_count);
    }

    protected override Action On(EErrCode code)
    {
        // An error while fetching letters is shown as an empty letterbox and continues as success;
        // for parcels the base class handles it.
        if (!IsAboutMessages) return base.On(code);
        Player.Deserialize(Array.Empty<Json_Message>()); // or the parcels that came last would stand among the letters
        return Leave(PIN_OUT_SUCCESS);
    }
}

/// <summary>Asks whether gifts are waiting.</summary>
[NodeType("Mail/ReqMailCheck", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "ギフトがあるか", PinTypes.Input, 0)]
[Pin(PIN_OUT_TRUE, "true", PinTypes.Output, 10)]
[Pin(PIN_OUT_FALSE, "false", PinTypes.Output, 11)]
public class FlowNode_ReqMailCheck : RequestNode<Json_MailCheck>
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_TRUE = 10, PIN_OUT_FALSE = 11;

    /// <summary>
    /// False is the pin unless Take changes Outcome, so an answer without a waiting gift needs no
    /// code.
    /// </summary>
    protected override (int Input, int Output) Way => (PIN_IN_CHECK, PIN_OUT_FALSE);

    protected override WebAPI Ask() => new ReqMailCheck(ResponseCallback) { IsQuiet = true };

    protected override void Take(Json_MailCheck body)
    {
        if (body.mail_reward != 1) return;
        // Adds the gift badge to the flags without clearing the others.
        Hub.BadgeFlags |= GameManager.BadgeTypes.GiftBox;
        Outcome = PIN_OUT_TRUE;
    }
}

/// <summary>Looks whether a letter waits to be read, for the mark on the letterbox.</summary>
[NodeType("Mail/CheckForUnreadMessages", DefaultNodeColor)]
[Pin(INPUT_ACTIVATE, "Start", PinTypes.Input, 0)]
public class FlowNode_CheckForUnreadMessages : RequestNode<Json_MessagePage>
{
    public const int INPUT_ACTIVATE = 0;

    protected override WebAPI Ask()
    {
        // Cleared before asking, so if no usable answer comes the mark stays off.
        Player.UnreadMessage = false;
        return new ReqInGameMessage(ResponseCallback) { IsQuiet = true };
    }

    protected override void Take(Json_MessagePage body)
    {
        // An answer without a list leaves the letters and the mark alone, though the badge is
        // still refreshed below.
        if (body.messages is { } letters)
        {
            Player.Deserialize(letters);
            // Must follow Deserialize, since it looks through the page just stored. An empty page
            // gives false.
            Player.UnreadMessage = Player.MailPage!.mails.Exists(static letter => !letter.IsReadMail());
        }
        Hub.RequestUpdateBadges(GameManager.BadgeTypes.GiftBox);
    }
}

/// <summary>Fires when the player chooses a row of the mailbox.</summary>
[NodeType("Event/OnMailSelect", DefaultNodeColor)]
[Pin(PIN_OUT_SELECTED, "Selected", PinTypes.Output, 1)]
public class FlowNode_OnMailSelect : FlowNodePersistent
{
    public const int PIN_OUT_SELECTED = 1;

    /// <summary>
    /// Empty because the node has no input pin; it is set off by Selected.
    /// </summary>
    public override void OnActivate(int pinID)
    {
    }

    public void Selected() => ActivateOutputLinks(PIN_OUT_SELECTED);
}
