/*
 * Carries presents, send status and wishes between the server and the player's data, as flow
 * nodes. OperationOf turns an input pin into an operation that holds its two output pins, its url
 * and, in Take, the way its answer is used; it gives null when there is nothing to run. Known lets
 * an operation settle the matter without a request, as the one for the senders does. Two
 * operations depend on earlier clicks: setting a wish needs a chosen present and a chosen place,
 * and the senders need the row that was pressed.
 */
using static VIDA.FriendPresentRootWindow;

namespace VIDA;

/// <summary>
/// Joins up to three ready-made JSON members into the request text. Null and empty ones are left
/// out, so no stray comma appears: a, nothing and c give "a,c".
/// </summary>
public class ReqFriendPresentSend(string url, Network.ResponseCallback response, string? text, string? trophyprog, string? bingoprog)
    : RequestAPI(url, response, string.Join(',', new[] { text, trophyprog, bingoprog }.Where(static member => !string.IsNullOrEmpty(member))));

[NodeType("System/WebApi/PresentList")]
[Pin(PIN_IN_FETCH, "一覧取得", PinTypes.Input)]
[Pin(PIN_OUT_FETCHED, "プレゼント一覧取得完了", PinTypes.Output)]
[Pin(PIN_OUT_FETCH_FAILED, "プレゼント一覧取得失敗", PinTypes.Output)]
[Pin(PIN_IN_TAKE_ALL, "一括受け取り", PinTypes.Input)]
[Pin(PIN_OUT_TAKEN, "プレゼント一括受け取り完了", PinTypes.Output)]
[Pin(PIN_OUT_TAKE_FAILED, "プレゼント一括受け取り失敗", PinTypes.Output)]
[Pin(PIN_IN_SEND_ALL, "一括送付", PinTypes.Input)]
[Pin(PIN_OUT_SENT, "プレゼント一括送付完了", PinTypes.Output)]
[Pin(PIN_OUT_SEND_FAILED, "プレゼント一括送付失敗", PinTypes.Output)]
[Pin(PIN_IN_FETCH_GIVERS, "贈ってくれた人", PinTypes.Input)]
[Pin(PIN_OUT_GIVERS_FETCHED, "プレゼント贈ってくれた人完了", PinTypes.Output)]
[Pin(PIN_OUT_GIVERS_FAILED, "プレゼント贈ってくれた人失敗", PinTypes.Output)]
public class FlowNode_ReqPresentList : FlowNode_Operations
{
    public const int PIN_IN_FETCH = 100, PIN_IN_TAKE_ALL = 200, PIN_IN_SEND_ALL = 300, PIN_IN_FETCH_GIVERS = 400;
    public const int PIN_OUT_FETCHED = 110, PIN_OUT_FETCH_FAILED = 120, PIN_OUT_TAKEN = 210, PIN_OUT_TAKE_FAILED = 220, PIN_OUT_SENT = 310;
    public const int PIN_OUT_SEND_FAILED = 320, PIN_OUT_GIVERS_FETCHED = 410, PIN_OUT_GIVERS_FAILED = 420;

    /// <summary>
    /// The pin for the senders gives null unless the last button event carried a value list. A list
    /// without the row still makes an operation, but with a null present, which Known answers with
    /// false.
    /// </summary>
    protected override ApiBase? OperationOf(int pinID) => pinID switch
    {
        PIN_IN_FETCH => new Api_PresentList(),
        PIN_IN_TAKE_ALL => new Api_PresentListExec(),
        PIN_IN_SEND_ALL => new Api_PresentListSend(),
        PIN_IN_FETCH_GIVERS when FlowNode_ButtonEvent.currentValue is SerializeValueList pressed =>
            new Api_PresentListGave(pressed.GetContentParam<ReceiveContent.ItemAccessor>("item")?.param.present),
        _ => null,
    };

    public class Json_Received
    {
        public Json_PlayerData? player;
        public Json_Item[]? items;
        public JsonItem?[]? presents;
    }

    public class JsonItem
    {
        public string iname;
        public int num;
    }

    /// <summary>
    /// Of is true only where the body says so; a missing body or a missing result counts as false.
    /// </summary>
    public class Json_Result
    {
        public bool result;

        /// <summary>The game's usual reader knows no true and false.</summary>
        public static bool Of(WWWResult www) => RecordJson.Read<WebAPI.JSON_BodyResponse<Json_Result>>(www.text ?? "").body is { result: true };
    }

    private sealed class Api_PresentList() : ApiBase(PIN_OUT_FETCHED, PIN_OUT_FETCH_FAILED)
    {
        protected override string url => "presentlist";

        public override bool Take(WWWResult www)
        {
            Hub.Deserialize(ReadBody<FriendPresentReceiveList.Json[]>(www)); // an empty list arrives as none
            return true;
        }
    }

    private sealed class Api_PresentListExec() : ApiBase(PIN_OUT_TAKEN, PIN_OUT_TAKE_FAILED)
    {
        protected override string url => "presentlist/exec";

        public override bool Take(WWWResult www)
        {
            if (ReadBody<Json_Received>(www) is not { } body) return false;
            // Player and items are taken over before presents is checked, so they are kept even if
            // the answer then ends in false for lack of presents.
            if (body.player is not null) Hub.Deserialize(body.player);
            if (body.items is not null) Hub.Deserialize(body.items);
            if (body.presents is null) return false;
            var reward = new RewardData();
            bool any = false;
            foreach (var entry in body.presents.OfType<JsonItem>())
            {
                // An entry whose name the master data cannot resolve adds no reward and does not
                // count towards success.
                if (Hub.MasterParam.GetFriendPresentItemParam(entry.iname) is not { } present) continue;
                // The present's own amount times the number received: a present of 5 items that
                // came 3 times adds 15. Presents that are not items add their zeny to Gold in the
                // same way.
                if (present.IsItem) reward.AddReward(present.item, present.num * entry.num);
                else reward.Gold += present.zeny * entry.num;
                any = true;
            }
            // Set even if no entry was recognised; LastReward then holds an empty reward and not
            // the one from an earlier receipt.
            GlobalVars.LastReward.Set(reward);
            Player.OnGoldChange(reward.Gold);
            Player.ValidFriendPresent = false;
            return any;
        }
    }

    private sealed class Api_PresentListSend() : ApiBase(PIN_OUT_SENT, PIN_OUT_SEND_FAILED)
    {
        protected override string url => "present/send";

        public override WebAPI Request(Network.ResponseCallback response)
        {
            // Order matters: trophy progress is updated first, then ServerSyncTrophyExecStart
            // writes it into the two strings, which travel in the same request as the presents.
            // Take closes the sync with ServerSyncTrophyExecEnd.
            Player.UpdateSendFriendPresentTrophy();
            Hub.ServerSyncTrophyExecStart(out string missions, out string bingo);
            return new ReqFriendPresentSend(url, response, req, missions, bingo);
        }

        public override bool Take(WWWResult www)
        {
            // A refusal, or a root window that is gone, leaves the status as it was. The trophy
            // sync below is ended in either case.
            if (Json_Result.Of(www) && FriendPresentRootWindow.instance is not null) SetSendStatus(SendStatus.SENDING);
            Hub.ServerSyncTrophyExecEnd(www);
            return true;
        }
    }

    /// <summary>The senders came with the list, so nobody is asked.</summary>
    private sealed class Api_PresentListGave(FriendPresentItemParam? m_Param) : ApiBase(PIN_OUT_GIVERS_FETCHED, PIN_OUT_GIVERS_FAILED)
    {
        /// <summary>
        /// Answers from the received list already held. Without a window or a present it is false
        /// and touches nothing; otherwise the old senders are cleared first, so a kind no longer in
        /// the list leaves the window empty and also gives false.
        /// </summary>
        public override bool? Known()
        {
            if (FriendPresentGaveWindow.instance is not { } window || m_Param is null) return false;
            window.ClearFuids();
            var received = Player.FriendPresentReceiveList.GetParam(m_Param.iname);
            received?.uids.ForEach(window.AddUid);
            return received is not null;
        }

        public override bool Take(WWWResult www) => false;
    }
}

[NodeType("System/WebApi/PresentStatus")]
[Pin(PIN_IN_FETCH, "送付ステータス取得", PinTypes.Input)]
[Pin(PIN_OUT_FETCHED, "送付ステータス取得完了", PinTypes.Output)]
[Pin(PIN_OUT_FAILED, "送付ステータス取得失敗", PinTypes.Output)]
public class FlowNode_ReqPresentStatus : FlowNode_Operations
{
    public const int PIN_IN_FETCH = 100, PIN_OUT_FETCHED = 110, PIN_OUT_FAILED = 120;

    protected override ApiBase? OperationOf(int pinID) => pinID == PIN_IN_FETCH ? new Api_PresentListStatus() : null;

    public class Json
    {
        public string? result;
    }

    private sealed class Api_PresentListStatus() : ApiBase(PIN_OUT_FETCHED, PIN_OUT_FAILED)
    {
        protected override string url => "present";

        /// <summary>
        /// If the master data has no valid present, true settles it at once and the send status
        /// keeps its last value; otherwise the base decides.
        /// </summary>
        public override bool? Known() => Hub.MasterParam.IsFriendPresentItemParamValid() ? base.Known() : true;

        public override bool Take(WWWResult www)
        {
            // A body with a null or empty result means UNSENT, but a missing body matches none of
            // the result patterns and becomes NONE, as an unlisted value does. NONE turns the send
            // button off at the next ShowFriends.
            SetSendStatus(ReadBody<Json>(www) switch
            {
                { result: null or "" } => SendStatus.UNSENT,
                { result: "0" } => SendStatus.SENDING,
                { result: "1" } => SendStatus.SENDED,
                { result: "9" } => SendStatus.SENTFAILED,
                _ => SendStatus.NONE,
            });
            return true;
        }
    }
}

[NodeType("System/WebApi/WishList")]
[Pin(PIN_IN_GET, "Get", PinTypes.Input)]
[Pin(PIN_OUT_GET_DONE, "ウィッシュリスト取得完了", PinTypes.Output)]
[Pin(PIN_OUT_GET_FAILED, "ウィッシュリスト取得失敗", PinTypes.Output)]
[Pin(PIN_IN_SET, "Set", PinTypes.Input)]
[Pin(PIN_OUT_SET_DONE, "ウィッシュリスト設定完了", PinTypes.Output)]
[Pin(PIN_OUT_SET_FAILED, "ウィッシュリスト設定失敗", PinTypes.Output)]
public class FlowNode_ReqWishList : FlowNode_Operations
{
    public const int PIN_IN_GET = 100, PIN_IN_SET = 200;
    public const int PIN_OUT_GET_DONE = 110, PIN_OUT_GET_FAILED = 120, PIN_OUT_SET_DONE = 210, PIN_OUT_SET_FAILED = 220;

    /// <summary>
    /// Both clicks are static and stay until the next one, so the pair is the last present chosen
    /// and the last place chosen, read when the pin fires.
    /// </summary>
    protected override ApiBase? OperationOf(int pinID) => pinID switch
    {
        PIN_IN_GET => new Api_WishList(),
        PIN_IN_SET when FriendPresentWantWindow.Content.clickItem is { } wish && WantContent.clickItem is { } place => new Api_WishListSet(wish.presentId, place.priority),
        _ => null,
    };

    private sealed class Api_WishList() : ApiBase(PIN_OUT_GET_DONE, PIN_OUT_GET_FAILED)
    {
        protected override string url => "wishlist";

        public override bool Take(WWWResult www)
        {
            Hub.Deserialize(ReadBody<FriendPresentWishList.Json[]>(www));
            return true;
        }
    }

    private sealed class Api_WishListSet(string m_Id, int m_Priority) : ApiBase(PIN_OUT_SET_DONE, PIN_OUT_SET_FAILED)
    {
        protected override string url => "wishlist/set";
        /// <summary>
        /// The wire counts places from 1, so the first place, 0 here, goes out as 1. Take below
        /// passes the unshifted number to SetWishList.
        /// </summary>
        protected override string req => $"{JsonText.Text("iname", m_Id)},{JsonText.Member("priority", m_Priority + 1)}";

        public override bool Take(WWWResult www)
        {
            // The player's wishes change only after the server has agreed. The rows on screen
            // follow when the windows get the wish refresh pin.
            if (FlowNode_ReqPresentList.Json_Result.Of(www)) Player.SetWishList(m_Id, m_Priority);
            return true;
        }
    }
}
