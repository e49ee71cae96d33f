using System.Collections;
using System.Text.Json;
using Jx;
using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>
/// Base of every node that asks the server something. A class derived from it builds its request when activated, hands it to
/// <see cref="ExecRequest"/> and reads the answer in <see cref="OnSuccess"/>. Failures that all screens treat alike never get there.
/// </summary>
[Pin(PIN_ON_TIME_OUT, "タイムアウト", PinTypes.Output, 10001)]
[Pin(PIN_ON_FAILED, "通信エラー", PinTypes.Output, 10002)]
[Pin(PIN_ON_MAINTENANCE, "メンテナンス中", PinTypes.Output, 10003)]
[Pin(PIN_ON_VERSION, "バージョン不一致", PinTypes.Output, 10004)]
[Pin(PIN_ON_SESSION_ID, "セッションID無効", PinTypes.Output, 10005)]
[Pin(PIN_ON_ILLEGAL_PARAM, "API呼び出しパラメータ不正", PinTypes.Output, 10006)]
[Pin(PIN_ON_RETRY, "リトライ", PinTypes.Output, 10007)]
[Pin(PIN_ON_BACK, "API呼び出し前の状態に戻る", PinTypes.Output, 10008)]
public abstract partial class FlowNode_Network : FlowNode
{
    public const int PIN_ON_TIME_OUT = 10001, PIN_ON_FAILED = 10002, PIN_ON_MAINTENANCE = 10003, PIN_ON_VERSION = 10004, PIN_ON_SESSION_ID = 10005;
    public const int PIN_ON_ILLEGAL_PARAM = 10006, PIN_ON_RETRY = 10007, PIN_ON_BACK = 10008;

    /// <summary>How the answer travels.</summary>
    public EncodingTypes.ESerializeCompressMethod serializeCompressMethod;

    private StateMachine<FlowNode_Network>? mStateMachine;

    public EncodingTypes.ESerializeCompressMethod SerializeCompressMethod
    {
        get => GlobalVars.SelectedSerializeCompressMethodWasNodeSet ? GlobalVars.SelectedSerializeCompressMethod : serializeCompressMethod;
        set => serializeCompressMethod = value;
    }

    public int OnTimeOutPinIndex => PIN_ON_TIME_OUT;
    public int OnFailedPinIndex => PIN_ON_FAILED;
    public int OnMaintenancePinIndex => PIN_ON_MAINTENANCE;
    public int OnVersionPinIndex => PIN_ON_VERSION;
    public int OnSessionIDPinIndex => PIN_ON_SESSION_ID;
    public int OnIllegalParamPinIndex => PIN_ON_ILLEGAL_PARAM;
    public int OnRetryPinIndex => PIN_ON_RETRY;
    public int OnBackPinIndex => PIN_ON_BACK;

    public void ExecRequest(WebAPI api)
    {
        Network.RequestAPI(api);
        mStateMachine = new StateMachine<FlowNode_Network>(this);
        mStateMachine.GotoState<State_WaitForConnect>();
    }

    /// <summary>The callback of the node's requests.</summary>
    public void ResponseCallback(WWWResult www) => OrFail(() =>
    {
        if (IsSenseless) Refuse();
        else if (!HasCommonError(www)) OnSuccess(www);
    });

    public virtual void OnTimeOut()
    {
        TimeOut();
        Finish(OnTimeOutPinIndex);
    }

    /// <summary>The game starts over. Whoever is at home, or in one of its rooms, need not for a refusal, and goes back instead.</summary>
    public virtual void OnFailed()
    {
        if (Network.IsRefused && GameUtility.GetCurrentScene() == GameUtility.EScene.HOME)
        {
            TellWhy();
            Back();
            Finish(OnBackPinIndex);
            return;
        }
        Failed();
        Finish(OnFailedPinIndex);
    }

    public virtual void OnMaintenance()
    {
        Maintenance();
        Finish(OnMaintenancePinIndex);
    }

    public virtual void OnVersion()
    {
        Version();
        Finish(OnVersionPinIndex);
    }

    public virtual void OnSessionID()
    {
        SessionID();
        Finish(OnSessionIDPinIndex);
    }

    /// <summary>The player reads a notice instead of an answer, and then goes on from home or from this very screen.</summary>
    protected internal virtual void OnNotice() => Enabled = false;

    public virtual void OnIllegalParam() => Finish(OnIllegalParamPinIndex);

    /// <summary>Asks the player whether to try again, unless the answer would be the same for ever.</summary>
    public virtual void OnRetry()
    {
        if (Network.IsRefused)
        {
            OnFailed();
            return;
        }
        Retry();
        Finish(OnRetryPinIndex);
    }

    public void OnRetry(Exception reason)
    {
        DebugUtility.LogException(reason);
        OnRetry();
    }

    public virtual void OnBack()
    {
        Back();
        Finish(OnBackPinIndex);
    }

    /// <summary>Tells why the server said no, and goes back.</summary>
    public virtual void Refuse()
    {
        TellWhy();
        OnBack();
    }

    /// <summary>Reads an answer, which may carry an error of the feature's own: see <see cref="Network.IsError"/>.</summary>
    public abstract void OnSuccess(WWWResult www);

    public virtual void OnErrorAppQuit()
    {
        SessionID();
        Finish(OnSessionIDPinIndex);
    }

    protected override void Update() => mStateMachine?.Update();

    /// <summary>Reads the body of an answer, however it is packed. Null if it tells of an error or has none.</summary>
    internal static T? ReadBody<T>(WWWResult www) where T : class
    {
        if (Network.IsError) return null;
        var body = www.rawResult is { } packed ? PackedBody.Read<T>(packed) : JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<T>>(www.text ?? "").body;
        if (body is not null) Words.Translate(body);
        return body;
    }

    /// <summary>The body of an answer that can't do without. An empty one is a body, though the reader finds nothing in it.</summary>
    internal static T Body<T>(WWWResult www) where T : class, new() =>
        ReadBody<T>(www) ?? (HasEmptyBody(www.text) ? new() : throw new MissingBodyException(typeof(T)));

    private static bool HasEmptyBody(string? answer)
    {
        if (string.IsNullOrEmpty(answer)) return false;
        using var document = JsonDocument.Parse(answer, new JsonDocumentOptions { AllowTrailingCommas = true });
        return document.RootElement.TryGetProperty("body", out var body) && body.ValueKind == JsonValueKind.Object;
    }

    /// <summary>Reads the body of an answer in the form that this node asked for.</summary>
    protected T? ReadBody<T, TPacked>(WWWResult www, Func<TPacked, T?> bodyOf) where T : class where TPacked : WebAPI.JSON_BaseResponse =>
        ReadBody(www, SerializeCompressMethod, bodyOf);

    internal static T? ReadBody<T, TPacked>(WWWResult www, EncodingTypes.ESerializeCompressMethod method, Func<TPacked, T?> bodyOf)
        where T : class where TPacked : WebAPI.JSON_BaseResponse
    {
        if (EncodingTypes.IsJsonSerializeCompressSelected(method)) return ReadBody<T>(www);
        if (Network.IsError || www.rawResult is null) return null;
        var mode = EncodingTypes.GetCompressModeFromSerializeCompressMethod(method);
        var res = SerializerCompressorHelper.Decode<TPacked>(www.rawResult, true, mode);
        if (res.stat == 0) return bodyOf(res);
        Network.SetServerMetaDataAsError((Network.EErrCode)res.stat, res.stat_msg);
        return null;
    }

    /// <summary>Takes over an answer that is too large for one frame; only then has the request ended.</summary>
    /// <param name="parts">Names the places between which a frame may end.</param>
    /// <param name="done">Told whether all went well.</param>
    protected void TakeInParts(IEnumerator parts, Action<bool> done)
    {
        if (!this)
        {
            Network.RemoveAPI(); // the screen has gone meanwhile, and nobody waits
            return;
        }
        Network.IsForceBusy = true; // the request still heads the queue, and would be sent again
        if (GameObject.ActiveInHierarchy) StartTask(Take());
        else for (var rest = Take(); rest.MoveNext();) { } // a hidden screen has no frames

        IEnumerator Take()
        {
            bool isSound = true, isThrough = false;
            try
            {
                while (isSound)
                {
                    try
                    {
                        if (!parts.MoveNext()) break;
                    }
                    catch (Exception e)
                    {
                        DebugUtility.LogException(e);
                        isSound = false;
                    }
                    if (GameLoop.IsLate) yield return null;
                }
                isThrough = true;
            }
            finally
            {
                Network.IsForceBusy = false;
                Network.RemoveAPI();
                if (!isThrough) Enabled = false; // the screen was put away, and may be shown again
            }
            done(isSound);
        }
    }

    /// <summary>Whatever breaks, the node doesn't wait for ever.</summary>
    private protected void OrFail(Action work)
    {
        try
        {
            work();
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            if (Enabled) OnFailed();
            else Failed(); // its output has fired already
        }
    }

    /// <summary>Ends the node's work with an output.</summary>
    protected void Finish(int pin)
    {
        Enabled = false;
        ActivateOutputLinks(pin);
    }

    /// <summary>Shows the server's words, and goes on once the player has read them.</summary>
    protected Action Tell(Action? then = null) => () =>
    {
        string words = Network.ErrorText;
        Forget();
        Enabled = false;
        UIUtility.SystemMessage(words, _ => then?.Invoke(), systemModal: true);
    };

    protected Action Tell(int pin) => Tell(() => ActivateOutputLinks(pin));

    private sealed class State_WaitForConnect : State<FlowNode_Network>;
}

/// <summary>The server has agreed, but its answer lacks what was asked for.</summary>
public sealed class MissingBodyException(Type body) : Exception($"The answer has no {body.FullName}.");
