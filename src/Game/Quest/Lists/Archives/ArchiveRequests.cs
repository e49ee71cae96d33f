/*
 * Asks the server for the opened archives and opens a chosen one, each as a graph node over
 * FlowNode_QuestService. OnActivate sends the request, which the base drops while the node still
 * has one under way. OnSuccess hands the answer to Take, which passes a server error to OnRefused,
 * and otherwise gives the body to Hub and leaves by the success pin.
 */
namespace VIDA;

/// <summary>Asks which archives the player has opened.</summary>
[NodeType("System/Archive/ReqQuestArchivesList")]
[Pin(INPUT_REQUEST_GET_QUEST_ARCHIVES_LIST, "Request", PinTypes.Input)]
[Pin(OUTPUT_REQUEST_QUEST_ARCHIVES_LIST_OK, "Success", PinTypes.Output, 200)]
public class FlowNode_ReqQuestArchivesList : FlowNode_QuestService
{
    public const int INPUT_REQUEST_GET_QUEST_ARCHIVES_LIST = 50, OUTPUT_REQUEST_QUEST_ARCHIVES_LIST_OK = 200;

    public override void OnActivate(int pinID)
    {
        if (pinID == INPUT_REQUEST_GET_QUEST_ARCHIVES_LIST) Send(new ReqGeneric("archive", ResponseCallback));
    }

    /// <summary>
    /// Take turns a null body into an exception that ends in OnFailed, so Hub is not given one.
    /// </summary>
    public override void OnSuccess(WWWResult www) =>
        Take(ReadBody<JSON_OpenedQuestArchivesListResponse>(www), OUTPUT_REQUEST_QUEST_ARCHIVES_LIST_OK, static body => Hub.Deserialize(body));
}

/// <summary>Opens the chosen archive.</summary>
[NodeType("System/Archive/ReqQuestArchiveOpen")]
[Pin(INPUT_REQUEST_GET_QUEST_ARCHIVE_OPEN, "Request", PinTypes.Input)]
[Pin(OUTPUT_REQUEST_QUEST_ARCHIVE_OPEN_OK, "Success", PinTypes.Output, 200)]
public class FlowNode_ReqQuestArchiveOpen : FlowNode_QuestService
{
    public const int INPUT_REQUEST_GET_QUEST_ARCHIVE_OPEN = 50, OUTPUT_REQUEST_QUEST_ARCHIVE_OPEN_OK = 200;

    public override void OnActivate(int pinID)
    {
        if (pinID == INPUT_REQUEST_GET_QUEST_ARCHIVE_OPEN) Send(new ReqQuestArchiveOpen(GlobalVars.SelectedArchiveID ?? "", ResponseCallback));
    }

    public override void OnSuccess(WWWResult www) =>
        Take(ReadBody<JSON_QuestArchiveOpenResponse>(www), OUTPUT_REQUEST_QUEST_ARCHIVE_OPEN_OK, static body => Hub.Deserialize(body));

    protected override void OnRefused(Network.EErrCode code)
    {
        // Only an archive that is already open or not found gets its own message below; other
        // codes take the base's way back.
        if (code is not (Network.EErrCode.QuestArchive_ArchiveAlreadyOpened or Network.EErrCode.QuestArchive_ArchiveNotFound))
        {
            OnBack();
            return;
        }
        // Drops the request and resets the error, then leaves by the back pin, before the message
        // is shown.
        Forget(OnBackPinIndex);
        bool isGone = code == Network.EErrCode.QuestArchive_ArchiveNotFound;
        UIUtility.NegativeSystemMessage("", LocalizedText.Get(isGone ? "sys.QUEST_ARCHIVE_NOT_FOUND" : "sys.QUEST_ARCHIVE_ALREADY_OPENED"), null);
    }
}

public class ReqQuestArchiveOpen : WebAPI
{
    public ReqQuestArchiveOpen(string iname, Network.ResponseCallback response) =>
        (name, body, callback) = ("archive/open", GetRequestString(KeyValueToString("iname", EscapeString(iname))), response);
}
