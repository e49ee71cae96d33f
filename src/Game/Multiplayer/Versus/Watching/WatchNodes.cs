/*
 * Holds the request that streams a match to a watcher and the small graph nodes around it. Two of
 * the nodes turn state kept in GameManager into a yes or no at once. The third is enabled by its
 * start pin and polls AudienceManager each frame until the opening data is there or the time is
 * up.
 */
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Asks for everything that happens in a match, as long as it lasts.</summary>
public sealed class ReqVersusAudience : WebAPI
{
    private const string Version = "1.0_2.30";

    /// <summary>
    /// A null appid goes out as empty text. The request is a stream, so what arrives goes to the
    /// handler given here.
    /// </summary>
    public ReqVersusAudience(string? appid, string roomname, StreamHandler? handler)
        : base("photon/watching/view", ("appid", appid ?? ""), ("appversion", Version), ("roomname", roomname)) =>
        (reqtype, dlHandler, IsQuiet) = (RequestType.REQ_STREAM, handler, true);
}

[Pin(PIN_IN_IS_AUDIENCE, "Is Audience", Input), Pin(PIN_OUT_YES, "Yes", Output), Pin(PIN_OUT_NO, "No", Output)]
public class FlowNode_MP_VersusIsAudience : FlowNode
{
    public const int PIN_IN_IS_AUDIENCE = 1, PIN_OUT_YES = 201, PIN_OUT_NO = 202;

    public override void OnActivate(int pinID) => ActivateOutputLinks(GameManager.Instance.AudienceMode ? PIN_OUT_YES : PIN_OUT_NO);
}

/// <summary>Whether the crews of the chosen match come out of a draft.</summary>
[Pin(PIN_IN_CHECK, "Check", Input), Pin(PIN_OUT_YES, "Yes", Output), Pin(PIN_OUT_NO, "No", Output)]
public class FlowNode_VersusWatchesDraft : FlowNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_YES = 101, PIN_OUT_NO = 102;

    /// <summary>
    /// With no room chosen, or one without data, the answer is No.
    /// </summary>
    public override void OnActivate(int pinID) => ActivateOutputLinks(GameManager.Instance.AudienceRoomParam?.data?.isDraft == true ? PIN_OUT_YES : PIN_OUT_NO);
}

/// <summary>Waits until the server has told how the watched match began.</summary>
[Pin(PIN_IN_START, "Start", Input), Pin(PIN_IN_FORCE_FINISH, "ForceFinish", Input), Pin(PIN_OUT_FINISH, "Finish", Output), Pin(PIN_OUT_FAILED, "Failed", Output)]
public class FlowNode_VersusAudienceWaitStarted : FlowNode
{
    public const int PIN_IN_START = 0, PIN_IN_FORCE_FINISH = 1, PIN_OUT_FINISH = 10, PIN_OUT_FAILED = 20;
    private const float TIME_MAX_SEC = 5;

    private float mTime;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_START) (mTime, Enabled) = (0, true);
        else Finish(PIN_OUT_FINISH);
    }

    protected override void Update()
    {
        // The data is looked for before the time is counted, so data that is there in the frame
        // that would reach 5 seconds still ends in FINISH and not in FAILED.
        if (GameManager.Instance.AudienceManager.GetStartedParam() is not null) Finish(PIN_OUT_FINISH);
        else if ((mTime += Clock.Delta) >= TIME_MAX_SEC) Finish(PIN_OUT_FAILED);
    }

    /// <summary>
    /// Disabling comes first, so a graph that leads from the output back to START finds its new
    /// wait still enabled afterwards.
    /// </summary>
    private void Finish(int pin)
    {
        Enabled = false;
        ActivateOutputLinks(pin);
    }
}
