/*
 * Holds the graph nodes that load the mailbox and look for waiting gifts or unread letters, and
 * the one that reports a chosen row. The request nodes follow one path: OnActivate sends a request
 * with ResponseCallback, and OnSuccess checks the answer, updates the player or the badges and
 * removes the request. FlowNode_OnMailSelect sends nothing; MailList calls its Selected to start
 * the graph behind it.
 */
using static VIDA.MailWindow;
using static VIDA.Network;

namespace VIDA;

/// <summary>Fetches the page that the mailbox has asked for.</summary>
[NodeType("Mail/ReqMail", DefaultNodeColor)]
[Pin(0, "メール取得", PinTypes.Input, 0)]
[Pin(10, "成功", PinTypes.Output, 10)]
public class FlowNode_ReqMail : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        // The bound MailPageRequestData decides the request. Message uses its own endpoint, and of
        // the other three tabs only Period sends isPeriod as true. Offline, without bound data or
        // on another tab there is no request, and output 10 fires at once.
        WebAPI? request = Mode == EConnectMode.Offline ? null : DataSource.FindDataOfClass<MailPageRequestData>(GameObject, null) switch
        {
            { currentTab: TabType.Message } => new ReqInGameMessage(ResponseCallback),
            { currentTab: TabType.NotPeriod or TabType.Period or TabType.Read } wish =>
                new ReqMail(wish.page, wish.currentTab == TabType.Period, wish.isRead, ResponseCallback),
            _ => null,
        };
        if (request is null) ActivateOutputLinks(10);
        else ExecRequest(request);
    }

    public override void OnSuccess(WWWResult www)
    {
        var player = GameManager.Instance.Player;
        // This goes by the global tab while OnActivate went by the bound data, so both must name
        // the same tab when the answer arrives.
        if (GlobalVars.CurrentMailWindowTab == TabType.Message)
        {
            // A missing list counts as no messages, and the error state is reset, so this tab
            // leads to neither retry nor back.
            player.Deserialize(ReadBody<Json_MessagePage>(www)?.messages ?? []);
            ResetError();
        }
        else if (IsError)
        {
            if (ErrCode is EErrCode.NoMail or EErrCode.MailReadable) OnBack();
            else OnRetry();
            return;
        }
        else
        {
            var mails = ReadBody<Json_MailPage>(www)?.mails;
            player.Deserialize(mails);
            if (mails is not null) GlobalVars.ConceptCardNum.Set(mails.concept_count);
        }
        ActivateOutputLinks(10);
        RemoveAPI();
    }
}

/// <summary>Asks whether gifts are waiting.</summary>
[NodeType("Mail/ReqMailCheck", DefaultNodeColor)]
[Pin(0, "ギフトがあるか", PinTypes.Input, 0)]
[Pin(10, "true", PinTypes.Output, 10)]
[Pin(11, "false", PinTypes.Output, 11)]
public class FlowNode_ReqMailCheck : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 0) ExecRequest(new ReqMailCheck(ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (IsError)
        {
            OnRetry();
            return;
        }
        // Only the value 1 means that gifts wait; a missing body counts as no.
        bool waiting = ReadBody<Json_MailCheck>(www) is { mail_reward: 1 };
        RemoveAPI();
        // The bit is only ever added here; an answer of no leaves BadgeFlags as they were.
        if (waiting) GameManager.Instance.BadgeFlags |= GameManager.BadgeTypes.GiftBox;
        ActivateOutputLinks(waiting ? 10 : 11);
    }
}

/// <summary>Looks whether a letter waits to be read, for the mark on the letterbox.</summary>
[NodeType("Mail/CheckForUnreadMessages", DefaultNodeColor)]
[Pin(INPUT_ACTIVATE, "Start", PinTypes.Input, 0)]
public class FlowNode_CheckForUnreadMessages : FlowNode_Network
{
    public const int INPUT_ACTIVATE = 0;

    public override void OnActivate(int pinID)
    {
        if (pinID != INPUT_ACTIVATE || Mode == EConnectMode.Offline) return;
        // Cleared before asking, so an old mark does not outlast a request that fails.
        GameManager.Instance.Player.UnreadMessage = false;
        Enabled = true;
        ExecRequest(new ReqInGameMessage(ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (IsError)
        {
            OnRetry();
            return;
        }
        var hub = GameManager.Instance;
        if (ReadBody<Json_MessagePage>(www)?.messages is { } letters)
        {
            hub.Player.Deserialize(letters);
            // Reads the page that Deserialize has just filled, so the two lines cannot be swapped.
            // One unread letter is enough for the mark.
            hub.Player.UnreadMessage = hub.Player.MailPage!.mails.Exists(static letter => !letter.IsReadMail());
        }
        // Runs without a list too, so that the badge also follows the mark cleared in OnActivate.
        hub.RequestUpdateBadges(GameManager.BadgeTypes.GiftBox);
        RemoveAPI();
        Enabled = false;
    }
}

/// <summary>Fires when the player chooses a row of the mailbox.</summary>
[NodeType("Event/OnMailSelect", DefaultNodeColor)]
[Pin(1, "Selected", PinTypes.Output, 1)]
public class FlowNode_OnMailSelect : FlowNodePersistent
{
    /// <summary>
    /// Being activated does nothing; the node only starts a flow through Selected.
    /// </summary>
    public override void OnActivate(int pinID)
    {
    }

    public void Selected() => ActivateOutputLinks(1);
}
