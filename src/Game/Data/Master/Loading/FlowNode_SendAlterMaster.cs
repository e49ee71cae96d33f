/*
 * Reports differing master data to the server if both hashes are at hand, and lets the flow go on
 * by the success pin whether the report is accepted, refused or not needed. OnActivate sends it,
 * and OnSuccess or Refuse ends it through Success.
 */
namespace VIDA;

/// <summary>Tells the server, once, that the master data here is not what it announced.</summary>
[NodeType("Master/SendAlterCheck")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 11)]
public class FlowNode_SendAlterMaster : FlowNode_Network
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILED = 11;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        var hub = GameManager.Instance;
        if (string.IsNullOrEmpty(hub.DigestHash) || string.IsNullOrEmpty(hub.AlterCheckHash))
        {
            Success();
            return;
        }
        ExecRequest(new ReqSendAlterData(ResponseCallback));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        Forget(); // a refusal must not keep the player out
        // This must come before Success, which clears the hash that is stored here.
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.ALTER_PREV_CHECK_HASH, GameManager.Instance.AlterCheckHash ?? "");
        Success();
    }

    public override void Refuse()
    {
        Forget();
        Success();
    }

    /// <summary>
    /// Clearing the hashes makes a later activation skip the request until they are set again.
    /// </summary>
    public void Success()
    {
        var hub = GameManager.Instance;
        hub.AlterCheckHash = hub.DigestHash = hub.PrevCheckHash = null;
        Finish(PIN_OUT_SUCCESS);
    }
}
