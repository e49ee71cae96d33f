/*
 * Sends a letter to support or a report about another player. FlowNode_Contact holds the labels,
 * the pins and the device facts that both share; each node builds its own request in Ask from the
 * text of those labels. The report also sorts the server's error codes onto its ways out.
 */
using static VIDA.Network;

namespace VIDA;

public class ReqSendSupportEmail(string subject, string message, string replyTo, ResponseCallback response)
    : TokenRequest("support/mail", response, ("subject", subject), ("message", message), ("replyTo", replyTo));

public class ReqRankMatchReport(string id, string subject, string message, string replyTo, ResponseCallback response)
    : TokenRequest("vs/rankmatch/report", response, ("id", id), ("subject", subject), ("message", message), ("replyTo", replyTo));

/// <summary>Sends what the player has written to those who run the game, with a few facts about the device.</summary>
[Pin(PIN_IN_START, "Start", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_FAILURE, "Failure", PinTypes.Output)]
[ReachesOnly(Hosting.Operated)]
public abstract class FlowNode_Contact : RequestNode<object>
{
    public const int PIN_IN_START = 1, PIN_OUT_SUCCESS = 2, PIN_OUT_FAILURE = 3;

    public Label messageSubject, messageBody, email;

    protected override (int Input, int Output) Way => (PIN_IN_START, PIN_OUT_SUCCESS);

    /// <summary>
    /// Leave hands back an action, which the second pair of brackets runs. On returns such actions
    /// without running them.
    /// </summary>
    public void Failure() => Leave(PIN_OUT_FAILURE)();

    /// <summary>
    /// Puts the facts first, one to a line, then an empty line and the text. The line with the
    /// player's name is left out where no name is stored.
    /// </summary>
    protected static string WithDevice(string text)
    {
        string player = PlayerPrefsUtility.HasKey("PlayerName") ? "<br>Player Name: " + PlayerPrefsUtility.GetString("PlayerName") : "";
        return $"App Version: {MyApplicationPlugin.version}<br>Device Model: {DeviceFacts.Model}<br>OS: {DeviceFacts.System}{player}"
            + $"<br>Device Language: {DeviceFacts.Language}<br>Connection Type:{Application.Reachability}<br><br>{text}";
    }
}

[NodeType("Network/SendSupportEmail")]
public class FlowNode_SendSupportEmail : FlowNode_Contact
{
    protected override WebAPI? Ask()
    {
        string subject = InputField.TextOf(messageSubject), message = InputField.TextOf(messageBody);
        // The check looks at the bare message, because after WithDevice even an empty one would
        // hold text. Double quotes become "<q>" in the player's words alone. Without a message the
        // player gets a notice, and null means that there is no request.
        if (!string.IsNullOrWhiteSpace(message))
            return new ReqSendSupportEmail(subject, WithDevice(message.Replace("\"", "<q>")), InputField.TextOf(email), ResponseCallback);
        UIUtility.SystemMessage(LocalizedText.Get("contact.CONTACT_EMPTY"), null);
        return null;
    }
}

/// <summary>Tells of the player whom a screen shows.</summary>
[NodeType("Network/ReportPlayer")]
[Pin(4, "DuplicateReport", PinTypes.Output)]
public class FlowNode_ReportPlayer : FlowNode_Contact
{
    /// <summary>
    /// The id is that of the friend last selected, as FriendList leaves it in GlobalVars; none is
    /// sent as an empty id.
    /// </summary>
    protected override WebAPI Ask() => new ReqRankMatchReport(
        GlobalVars.SelectedFriendID ?? "", InputField.TextOf(messageSubject), WithDevice(InputField.TextOf(messageBody)), InputField.TextOf(email), ResponseCallback);

    /// <summary>
    /// A report without an owner leaves through pin 3 and a repeated one through pin 4, so that the
    /// flow can tell the player something different. Other codes keep the common handling.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.VS_ReportNoOwner => Failure,
        EErrCode.VS_ReportDuplicate => Leave(4),
        _ => OnFailed,
    };
}
