/*
 * Turns a failed master data load into a message for the player and an exception for the debug
 * log, and where the load gathered log data, may send that too. HandleAnyLoadMasterDataErrors
 * picks exception and text by the result code, keeps or shows the text, and only then logs. TagOf
 * decides whether the gathered data goes to the action log. The exception classes differ in type
 * alone; their common base draws its text and stack from the cause.
 */
using Tracewell;

namespace VIDA;

// What is said and reported when master data does not load.
public partial class GameManager
{
    /// <summary>Keeps the message for the flow if that shows messages itself; otherwise shows it now.</summary>
    public static void HandleAnyLoadMasterDataErrors(LoadMasterDataResult result, bool flowNodeWillDisplayAnyErrorMessages)
    {
        // A result that is still NOT_YET_MATE does not leave here; like ERROR_OTHER, it falls to
        // the generic arm below.
        if (result.Result == ELoadMasterDataResult.SUCCESS) return;
        (MasterDataLoadException exception, string code) = result.Result switch
        {
            ELoadMasterDataResult.ERROR_MASTER_PARAM_DECRYPT => (new MasterParamDecryptException(), "MASTER_PARAM_DECRYPT_ERROR"),
            ELoadMasterDataResult.ERROR_QUEST_PARAM_DECRYPT => (new QuestParamDecryptException(), "QUEST_PARAM_DECRYPT_ERROR"),
            ELoadMasterDataResult.ERROR_QUEST_DROP_PARAM_DECRYPT => (new QuestDropParamDecryptException(), "QUEST_DROP_PARAM_DECRYPT_ERROR"),
            ELoadMasterDataResult.ERROR_MASTER_PARAM_DESERIALIZE => (new MasterParamDeserializeException(), "MASTER_PARAM_DESERIALIZE_ERROR"),
            ELoadMasterDataResult.ERROR_QUEST_PARAM_DESERIALIZE => (new QuestParamDeserializeException(), "QUEST_PARAM_DESERIALIZE_ERROR"),
            _ => ((MasterDataLoadException)new MasterDataGenericException(), "MASTER_DATA_OTHER_ERROR"),
        };

        // The code is also the end of the text key, so ERROR_QUEST_PARAM_DECRYPT looks up
        // "embed.QUEST_PARAM_DECRYPT_ERROR". Renaming a code means renaming its text.
        string text = LocalizedText.Get("embed." + code);
        if (flowNodeWillDisplayAnyErrorMessages) Instance.MasterDataLoadErrorMessage = text;
        else EmbedSystemMessage.Create(text, static _ => FlowNode_LoadScene.LoadBootScene(), dontDestroyOnLoad: true);

        (exception.Type, exception.ActualException) = (result.Result, result.Exception);
        // Type and ActualException have to be set before this, because Message and StackTrace are
        // worked out from them when read.
        DebugUtility.LogException(exception);
        if (result.LogData is not { } log) return;
        log.AddCommon(true, true, true, true);
        // ERROR_OTHER may bring log data as well, but it has no tag, so nothing is sent for it.
        if (TagOf(result.Result) is { } tag) FlowNode_SendLogMessage.SendLogMessage(log, tag, Logger.Destination.ActionLog);
    }

    private static string? TagOf(ELoadMasterDataResult result) => result switch
    {
        ELoadMasterDataResult.ERROR_MASTER_PARAM_DECRYPT or ELoadMasterDataResult.ERROR_QUEST_PARAM_DECRYPT
            or ELoadMasterDataResult.ERROR_QUEST_DROP_PARAM_DECRYPT => "EncryptionErrors",
        ELoadMasterDataResult.ERROR_MASTER_PARAM_DESERIALIZE or ELoadMasterDataResult.ERROR_QUEST_PARAM_DESERIALIZE => "MessagePackErrors",
        _ => null,
    };

    public class MasterDataLoadException : Exception
    {
        public ELoadMasterDataResult Type;
        public Exception? ActualException;

        public override string Message => $"Failed to load master data [{Type}]\n" +
            (ActualException == null ? "" : $"({ActualException.GetType()}: {ActualException.Message})");

        /// <summary>
        /// This exception is created for logging and not thrown by the handler, so it has no stack
        /// of its own and lends out that of the cause.
        /// </summary>
        public override string? StackTrace => ActualException?.StackTrace;

        public override Exception GetBaseException() => ActualException!;
    }

    public class MasterParamDecryptException : MasterDataLoadException;

    public class QuestParamDecryptException : MasterDataLoadException;

    public class QuestDropParamDecryptException : MasterDataLoadException;

    public class MasterParamDeserializeException : MasterDataLoadException;

    public class QuestParamDeserializeException : MasterDataLoadException;

    public class MasterDataGenericException : MasterDataLoadException;
}
