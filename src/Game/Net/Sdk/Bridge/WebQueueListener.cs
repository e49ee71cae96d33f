/*
 * Maps what the SDK's web queue reports onto the game's network state and windows. OnStart and
 * OnFinish bracket the queue's work with the Network critical section, unless the game is asking
 * quietly. Failed tasks reach OnReceiveUnhandledTasks, which first lets a common error in an
 * answer settle the matter and otherwise picks one reaction from the combined result flags. The
 * static ErrorPayload supplies the answer's body for that choice.
 */
using VIDA;
using Vrn.App.NetworkHelper;
using Vrn.Network;
using static VIDA.Network;

namespace Vrn.App;

/// <summary>Turns failures of the SDK's queue into the game's errors, its windows and its events.</summary>
public sealed class WebQueueListener : IWebQueueObserver
{
    private bool isMarkedBusy;

    /// <summary>The last answer that told of maintenance or couldn't be read.</summary>
    public static byte[]? ErrorPayload { get; set; }

    public static void EngineErrorLogCallback(
        CustomHeaders headers, Dictionary<string, object?> user, Dictionary<string, object?> tags, Dictionary<string, object?> extra)
    {
    }

    public void OnStart()
    {
        // Stored because IsAskingQuietly may change before OnFinish, which must leave the critical
        // section exactly when this call entered it.
        isMarkedBusy = !IsAskingQuietly;
        if (isMarkedBusy) CriticalSection.Enter(CriticalSections.Network);
    }

    public void OnFinish()
    {
        if (isMarkedBusy) CriticalSection.Leave(CriticalSections.Network);
        isMarkedBusy = false;
    }

    public void Reset()
    {
    }

    public void OnReceiveUnhandledTasks(WebTaskBundle bundle)
    {
        if (EndPoll()) return;
        VrncBridge.OnReceiveUnhandledTasks(bundle);
        foreach (var task in bundle)
            if (task.error is { } body && IsCommon(body)) return;

        var results = WebQueue.GetTaskResults(bundle);
        // Flags can be combined and the first match wins: a bundle with both ServerError and
        // Maintenance takes the retry branch.
        if (Has(WebTaskResult.InternalCheckMaintenance))
        {
            ResetError();
            MenteCheckFlag = true;
            SetRetry();
        }
        else if (Has(WebTaskResult.ServerError))
        {
            SetServerMetaDataAsError();
            FlowNode_Network.Retry();
        }
        else if (Has(WebTaskResult.Maintenance))
        {
            var told = ErrorPayload is { } body ? Read(body) : null;
            SetServerMetaDataAsError(EErrCode.Maintenance, told?.ErrorMessage);
            SetServerMaintainenceMessage(told?.MultiLanguage_Message);
            FlowNode_Network.Maintenance();
        }
        else
        {
            if (Has(WebTaskResult.ExpiredSessionError)) SetServerMetaDataAsError();
            else if (Has(WebTaskResult.InvalidDeviceError)) SetServerInvalidDeviceError();
            else if (ErrorPayload is { } body)
            {
                // Cleared before use, so a later bundle doesn't react to the same body again.
                ErrorPayload = null;
                if (IsCommon(body)) return;
            }
            else SetServerMetaDataAsError();
            FlowNode_Network.Failed();
        }

        bool Has(WebTaskResult result) => (results & result) != 0;
    }

    private static WebResponse Read(byte[] body) => new(body, ContentType.ApplicationJson, ContentEncoding.None);

    /// <summary>
    /// More than a test: it also stores the answer's code and messages in the network state, so a
    /// false result can lead straight to Failed.
    /// </summary>
    private static bool IsCommon(byte[] body)
    {
        var answer = Read(body);
        SetServerMetaDataAsError(answer.ErrorCode, answer.ErrorMessage);
        SetServerMaintainenceMessage(answer.MultiLanguage_Message);
        return FlowNode_Network.HasCommonError(answer.Result);
    }
}
