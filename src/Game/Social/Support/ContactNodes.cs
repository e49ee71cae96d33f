/*
 * Turns what the player typed into a support mail request. Ask in FlowNode_SendSupportEmail reads
 * the input labels and returns a ReqSendSupportEmail, which builds the JSON body, or shows a
 * message and returns null if there is nothing to send. FlowNode_Contact holds the labels, the
 * pins and the device text.
 */
using static VIDA.Network;

namespace VIDA;

public class ReqSendSupportEmail : WebAPI
{
    public ReqSendSupportEmail(string subject, string message, string replyTo, ResponseCallback response) => (name, body, callback) = ("support/mail", JsonText.Object(
        JsonText.Member("ticket", TicketID), JsonText.Text("access_token", ""),
        JsonText.Member("param", JsonText.Object(JsonText.Text("subject", subject), JsonText.Text("message", message), JsonText.Text("replyTo", replyTo)))), response);
}

/// <summary>Sends what the player has written to those who run the game, with a few facts about the device.</summary>
[Pin(1, "Start", PinTypes.Input)]
[Pin(2, "Success", PinTypes.Output)]
[Pin(3, "Failure", PinTypes.Output)]
public abstract class FlowNode_Contact : RequestNode<object>
{
    public Label messageSubject, messageBody, email;

    protected override (int Input, int Output) Way => (1, 2);

    /// <summary>
    /// Leave hands back an action, which is run at once.
    /// </summary>
    public void Failure() => Leave(3)();

    /// <summary>
    /// The facts stand before the player's text, and the name is added only if one has been saved.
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
        // Only when subject and message are both blank is the mail held back; one of them is
        // enough, and the reply address is not checked. Double quotes in the message become <q>
        // before the device facts are added.
        if (!string.IsNullOrWhiteSpace(subject + message))
            return new ReqSendSupportEmail(subject, WithDevice(message.Replace("\"", "<q>")), InputField.TextOf(email), ResponseCallback);
        UIUtility.SystemMessage(LocalizedText.Get("contact.CONTACT_EMPTY"), null);
        return null;
    }
}
