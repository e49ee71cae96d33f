/*
 * Defines two flow nodes, one that fetches the opened archives and one that opens the selected
 * archive. Each gives its base class a pair of pins through Way, a request through Ask and a
 * handler for the answer through Take, which passes the body to Hub. The opening node also maps
 * two error codes to a message and a way back.
 */
namespace VIDA;

/// <summary>Asks which archives the player has opened.</summary>
[NodeType("System/Archive/ReqQuestArchivesList")]
[Pin(INPUT_REQUEST_GET_QUEST_ARCHIVES_LIST, "Request", PinTypes.Input)]
[Pin(OUTPUT_REQUEST_QUEST_ARCHIVES_LIST_OK, "Success", PinTypes.Output, 200)]
public class FlowNode_ReqQuestArchivesList : FlowNode_QuestService<JSON_OpenedQuestArchivesListResponse>
{
    public const int INPUT_REQUEST_GET_QUEST_ARCHIVES_LIST = 50, OUTPUT_REQUEST_QUEST_ARCHIVES_LIST_OK = 200;

    protected override (int Input, int Output) Way => (INPUT_REQUEST_GET_QUEST_ARCHIVES_LIST, OUTPUT_REQUEST_QUEST_ARCHIVES_LIST_OK);

    protected override WebAPI Ask() => new ReqGeneric("archive", ResponseCallback);

    protected override void Take(JSON_OpenedQuestArchivesListResponse body) => Hub.Deserialize(body);
}

/// <summary>Opens the chosen archive.</summary>
[NodeType("System/Archive/ReqQuestArchiveOpen")]
[Pin(INPUT_REQUEST_GET_QUEST_ARCHIVE_OPEN, "Request", PinTypes.Input)]
[Pin(OUTPUT_REQUEST_QUEST_ARCHIVE_OPEN_OK, "Success", PinTypes.Output, 200)]
public class FlowNode_ReqQuestArchiveOpen : FlowNode_QuestService<JSON_QuestArchiveOpenResponse>
{
    public const int INPUT_REQUEST_GET_QUEST_ARCHIVE_OPEN = 50, OUTPUT_REQUEST_QUEST_ARCHIVE_OPEN_OK = 200;

    protected override (int Input, int Output) Way => (INPUT_REQUEST_GET_QUEST_ARCHIVE_OPEN, OUTPUT_REQUEST_QUEST_ARCHIVE_OPEN_OK);

    /// <summary>
    /// Reads the selection when the request is built, so SelectedArchiveID has to be set before the
    /// node is triggered.
    /// </summary>
    protected override WebAPI Ask() => new ReqQuestArchiveOpen(GlobalVars.SelectedArchiveID ?? "", ResponseCallback);

    protected override void Take(JSON_QuestArchiveOpenResponse body) => Hub.Deserialize(body);

    /// <summary>
    /// Returns an action for the caller to run and does nothing itself; codes not named here get
    /// Refuse.
    /// </summary>
    protected override Action On(Network.EErrCode code) => code switch
    {
        Network.EErrCode.QuestArchive_ArchiveNotFound => Back("sys.QUEST_ARCHIVE_NOT_FOUND"),
        Network.EErrCode.QuestArchive_ArchiveAlreadyOpened => Back("sys.QUEST_ARCHIVE_ALREADY_OPENED"),
        _ => Refuse,
    };

    private Action Back(string why) => () =>
    {
        // Leave only returns an action, hence the second pair of brackets that runs it. The node
        // is left by the back pin before the message opens.
        Leave(OnBackPinIndex)();
        UIUtility.NegativeSystemMessage("", LocalizedText.Get(why), null);
    };
}

/// <summary>
/// Sends the archive's id as the single parameter, iname.
/// </summary>
public class ReqQuestArchiveOpen(string iname, Network.ResponseCallback response) : WebAPI("archive/open", response, ("iname", iname));
