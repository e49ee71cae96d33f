namespace VIDA;

/// <summary>The kinds of things that the server can be asked about.</summary>
public static class GalleryItemType
{
    public const string ABILITY = "ability", ARTIFACT = "artifact", AWARD = "award", COLLABOABIL = "collaboabil", CONCEPTCARD = "concept_card";
    public const string ITEM = "item", EQUIP = "equip", JOB = "job", UNIT = "unit", UNITABIL = "unitabil", UNITDOORABIL = "unitdoorabil";
}

/// <summary>Asks which of these things the player ever had.</summary>
public class ReqGalleryItem : WebAPI
{
    public ReqGalleryItem(string itype, string[] inames, Network.ResponseCallback response) =>
        (name, body, callback) = ("gallery/item", GetRequestString(new RequestParam { itype = itype, inames = inames }), response);

    public class RequestParam
    {
        public string itype;
        public string[] inames;
    }

    public class Response
    {
        public string[]? items;
    }
}

/// <summary>Asks whether there is a review of the player's time to look at.</summary>
public class ReqGallery(Network.ResponseCallback response) : WebAPI("gallery", response)
{
    public class Response
    {
        public string? highlight_iname;
        public int highlight_status;
        public int is_highlight_rewarded;
    }
}

/// <summary>Says how the review stands and whether its present was taken, and then that it is done.</summary>
[NodeType("System/ReqGallery", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, PIN_IN_REQUEST)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, PIN_OUT_SUCCESS)]
[Pin(PIN_OUT_INPROGRESS, "InProgress", PinTypes.Output, PIN_OUT_INPROGRESS)]
[Pin(PIN_OUT_HIGHLIGHT_OUTOFPERIOD, "ハイライト期間外", PinTypes.Output, PIN_OUT_HIGHLIGHT_OUTOFPERIOD)]
[Pin(PIN_OUT_HIGHLIGHT_INPROGRESS, "ハイライトデータ作成中", PinTypes.Output, PIN_OUT_HIGHLIGHT_INPROGRESS)]
[Pin(PIN_OUT_HIGHLIGHT_COMPLETED, "ハイライト表示可能", PinTypes.Output, PIN_OUT_HIGHLIGHT_COMPLETED)]
[Pin(PIN_OUT_HIGHLIGHT_NOT_REWARDED, "ハイライト未受け取り", PinTypes.Output, PIN_OUT_HIGHLIGHT_NOT_REWARDED)]
[Pin(PIN_OUT_HIGHLIGHT_REWARDED, "ハイライト受け取り済み", PinTypes.Output, PIN_OUT_HIGHLIGHT_REWARDED)]
public class FlowNode_ReqGallery : RequestNode<ReqGallery.Response>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 100, PIN_OUT_INPROGRESS = 101;
    public const int PIN_OUT_HIGHLIGHT_OUTOFPERIOD = 1000, PIN_OUT_HIGHLIGHT_INPROGRESS = 1001, PIN_OUT_HIGHLIGHT_COMPLETED = 1002;
    public const int PIN_OUT_HIGHLIGHT_NOT_REWARDED = 1010, PIN_OUT_HIGHLIGHT_REWARDED = 1011;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI Ask() => new ReqGallery(ResponseCallback) { IsQuiet = true };

    protected override void Take(ReqGallery.Response review)
    {
        if (review.highlight_status is >= 0 and <= 2) ActivateOutputLinks(PIN_OUT_HIGHLIGHT_OUTOFPERIOD + review.highlight_status);
        if (review.is_highlight_rewarded is 0 or 1) ActivateOutputLinks(PIN_OUT_HIGHLIGHT_NOT_REWARDED + review.is_highlight_rewarded);
    }

    // There is no review then, and no present that waits.
    protected override void OnEmpty()
    {
        Take(new() { is_highlight_rewarded = 1 });
        Leave(PIN_OUT_SUCCESS)();
    }

    protected override Action On(Network.EErrCode code) => code == Network.EErrCode.Gallery_MigrationInProgress ? Leave(PIN_OUT_INPROGRESS) : Refuse;
}
