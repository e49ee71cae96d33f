/*
 * Flow nodes that ask the server which units are lent, save the player's own choice, or pass a
 * choice on within the flow. In most of them OperationOf turns an input pin into an ApiBase, which
 * describes the request and receives the answer in Take. Answers end up in a unit list window, a
 * list of values or the support settings window. Where units travel as an array, the index is the
 * element and 0 holds the main unit.
 */
namespace VIDA;

/// <summary>Asks who would lend a unit of the element that the list of units shows, and leaves the answer with that list.</summary>
[NodeType("System/ReqSupport/ReqSupportList")]
[Pin(INPUT_GETLIST, "傭兵リスト取得", PinTypes.Input)]
[Pin(INPUT_GETLIST_FORCE, "傭兵リスト取得(強制)", PinTypes.Input)]
[Pin(OUTPUT_SUCCESS, "傭兵リスト取得成功", PinTypes.Output)]
[Pin(OUTPUT_FAILED, "傭兵リスト取得失敗", PinTypes.Output)]
public class FlowNode_ReqSupportList : FlowNode_Operations
{
    public const int INPUT_GETLIST = 0, INPUT_GETLIST_FORCE = 10, OUTPUT_SUCCESS = 810, OUTPUT_FAILED = 820;
    public const string ResultKey = "data_supportres";

    public UnitListWindow? m_Window;

    /// <summary>
    /// Both pins ask for the element of the tab that shows at this moment; they differ only in the
    /// force flag. Without an open list there is no operation.
    /// </summary>
    protected override ApiBase? OperationOf(int pinID) => pinID is INPUT_GETLIST or INPUT_GETLIST_FORCE && m_Window.OrNull()?.rootWindow is { } list
        ? new Api_SupportList(list, UnitListRootWindow.GetElement(list.GetCurrentTab()), pinID == INPUT_GETLIST_FORCE)
        : null;

    /// <summary>The player has gone on to another tab. With the answer for the last one, the list asks for the one that shows by then.</summary>
    protected override void Interrupted() { }

    public class SupportList
    {
        /// <summary>
        /// The element that was asked for. The tab may have changed by the time the answer comes,
        /// so the receiver needs it to tell which tab the data belongs to.
        /// </summary>
        public EElement m_Element;

        /// <summary>With gaps where a record could not be read.</summary>
        public SupportData?[] m_SupportData = [];
    }

    public class Json
    {
        public Json_Support[]? supports;
    }

    private sealed class Api_SupportList(UnitListRootWindow list, EElement element, bool force) : ApiBase(OUTPUT_SUCCESS, OUTPUT_FAILED)
    {
        /// <summary>
        /// Asking for no particular element goes to an address of its own.
        /// </summary>
        protected override string url => element == EElement.None ? "btl/com/supportlist" : "btl/com/support_elem";

        protected override string req
        {
            get
            {
                // Tells the server which lent units are already chosen. OfType drops the empty
                // places, and with none left "helps" is omitted: a forced request for element 2
                // with nothing chosen sends just elem 2 and is_update false.
                string[] helps = [.. Chosen().OfType<SupportData>().Select(static lent => JsonText.Object(
                    JsonText.Text("fuid", lent.FUID), JsonText.Member("elem", (int)lent.Unit!.SupportElement), JsonText.Text("iname", lent.Unit.UnitID)))];
                return $"{JsonText.Member("elem", (int)element)},{JsonText.Member("is_update", !force)}{(helps.Length > 0 ? "," + JsonText.Array("helps", helps) : "")}";
            }
        }

        public override bool Take(WWWResult www)
        {
            // An answer without supports still adds an empty list, whereas a body that can't be
            // read adds nothing.
            if (ReadBody<Json>(www) is { } body) list.AddData(ResultKey, new SupportList { m_Element = element, m_SupportData = [.. (body.supports ?? []).Select(Read)] });
            return true;
        }

        private static SupportData? Read(Json_Support json)
        {
            // One bad record is logged and becomes null, so that it doesn't cost the player the
            // rest of the list.
            try
            {
                var support = new SupportData();
                support.Deserialize(json);
                return support;
            }
            catch (Exception e)
            {
                DebugUtility.LogException(e);
                return null;
            }
        }

        private SupportData?[] Chosen()
        {
            var all = list.GetData<SupportData?[]>(UnitListWindow.DATA_SUPPORT) ?? [];
            bool isOrdeal = list.GetData<QuestParam>(UnitListWindow.DATA_QUEST)?.type == QuestTypes.Ordeal;
            // An Ordeal quest counts all chosen supports, any other quest only that of the current
            // party. An index beyond the array gives null, which the request then skips: party 2
            // with a single entry sends no helps.
            return isOrdeal ? all : [all.ElementAtOrDefault(list.GetData(UnitListWindow.DATA_PARTY_INDEX, 0))];
        }
    }
}

/// <summary>The units that one player lends: the main one, and one for each element.</summary>
public class Json_SupportUnits
{
    public Json_Unit? unit;
    public Json_Unit[]? units;
    public JSON_ViewGuild? guild;

    /// <summary>By element, with the main one in the place of none.</summary>
    public Json_Unit?[] BySlot()
    {
        var slots = new Json_Unit?[SupportData.Slots];
        // With two units of the same element the later one stays. An element outside the slots is
        // logged and skipped, so units for 1 and 3 fill just those places and leave the others
        // null.
        foreach (var lent in units ?? [])
        {
            if (lent.elem is >= 0 and < SupportData.Slots) slots[lent.elem] = lent;
            else DebugUtility.LogError($"不正なインデックスが属性値として指定されています。 elem = {lent.elem}");
        }
        // Written after the loop, so the main unit holds place 0 even if the list had an entry
        // with element 0.
        slots[0] = unit;
        return slots;
    }
}

/// <summary>Asks what the player under "fuid" in a list of values lends, and writes that into the same list.</summary>
[NodeType("System/ReqQuest/ReqFriendSupport")]
[Pin(INPUT_FRIEND_SUPPORT, "傭兵取得", PinTypes.Input)]
[Pin(OUTPUT_FRIEND_SUPPORT_SUCCESS, "傭兵取得成功", PinTypes.Output)]
[Pin(OUTPUT_FRIEND_SUPPORT_FAILED, "傭兵取得失敗", PinTypes.Output)]
public class FlowNode_ReqFriendSupport : FlowNode_Operations
{
    public const int INPUT_FRIEND_SUPPORT = 100, OUTPUT_FRIEND_SUPPORT_SUCCESS = 110, OUTPUT_FRIEND_SUPPORT_FAILED = 120;

    public SerializeValueBehaviour? m_SerializeValue;

    protected override ApiBase? OperationOf(int pinID) => pinID == INPUT_FRIEND_SUPPORT ? new Api_FriendSupport(m_SerializeValue.OrNull()?.list ?? new()) : null;

    private sealed class Api_FriendSupport(SerializeValueList values) : ApiBase(OUTPUT_FRIEND_SUPPORT_SUCCESS, OUTPUT_FRIEND_SUPPORT_FAILED)
    {
        protected override string url => "friend/support";
        protected override string req => JsonText.Text("fuid", values.GetString("fuid"));

        public override Refusal Refused(Network.EErrCode code) => Refusal.Back;

        public override bool Take(WWWResult www)
        {
            // Without a main unit nothing is written, and the list of values keeps what it had.
            if (ReadBody<Json_SupportUnits>(www) is not { unit: not null } body) return true;
            if (ViewGuildData.From(body.guild) is { } guild) values.SetObject("view_guild", guild);
            // The array keeps its gaps, so that its index still tells the element. UnitOf is
            // called for the empty slots as well.
            values.SetObject("data_units", Array.ConvertAll(body.BySlot(), FriendData.UnitOf));
            return true;
        }
    }
}

/// <summary>
/// Loads which units the player lends and gives their ids to the settings window, which takes them
/// as the server's state and compares later choices with them.
/// </summary>
[NodeType("System/ReqSupport/ReqSupport")]
[Pin(INPUT_SUPPORT, "傭兵取得", PinTypes.Input)]
[Pin(OUTPUT_SUPPORT_SUCCESS, "傭兵取得成功", PinTypes.Output)]
[Pin(OUTPUT_SUPPORT_FAILED, "傭兵取得失敗", PinTypes.Output)]
public class FlowNode_ReqSupport : FlowNode_Operations
{
    public const int INPUT_SUPPORT = 100, OUTPUT_SUPPORT_SUCCESS = 110, OUTPUT_SUPPORT_FAILED = 120;

    public SupportSettingRootWindow m_TargetWindow;

    protected override ApiBase? OperationOf(int pinID) => pinID == INPUT_SUPPORT ? new Api_Support(m_TargetWindow) : null;

    private sealed class Api_Support(SupportSettingRootWindow window) : ApiBase(OUTPUT_SUPPORT_SUCCESS, OUTPUT_SUPPORT_FAILED)
    {
        public override WebAPI Request(Network.ResponseCallback response) => new ReqGetSupport(response);

        public override bool Take(WWWResult www)
        {
            // An empty slot becomes 0, the id by which the window knows an empty place. Without a
            // main unit the window is left alone.
            if (ReadBody<Json_SupportUnits>(www) is { unit: not null } body) window.SetSupportUnitData(Array.ConvertAll(body.BySlot(), static unit => unit?.iid ?? 0));
            return true;
        }
    }
}

/// <summary>
/// Saves all places of the settings window at once. It doesn't tell the window that its choice is
/// now the server's; the window's "SYNC_SUPPORT_IDS" event does that.
/// </summary>
[NodeType("System/ReqSupport/ReqSupportSet")]
[Pin(INPUT_SUPPORT_SET, "傭兵設定", PinTypes.Input)]
[Pin(OUTPUT_SUPPORT_SET_SUCCESS, "傭兵設定成功", PinTypes.Output)]
[Pin(OUTPUT_SUPPORT_SET_FAILED, "傭兵設定失敗", PinTypes.Output)]
public class FlowNode_ReqSupportSet : FlowNode_Operations
{
    public const int INPUT_SUPPORT_SET = 100, OUTPUT_SUPPORT_SET_SUCCESS = 110, OUTPUT_SUPPORT_SET_FAILED = 120;

    public SupportSettingRootWindow m_TargetWindow;

    /// <summary>
    /// The slots are built anew when the pin fires, so a choice made while the request runs changes
    /// neither what is sent nor what Take reads.
    /// </summary>
    protected override ApiBase? OperationOf(int pinID) => pinID == INPUT_SUPPORT_SET ? new Api_SupportSet(m_TargetWindow.GetSupportUnitData()) : null;

    public class Json
    {
        public JSON_PartyOverWrite[]? party_decks;
    }

    private sealed class Api_SupportSet(SupportSettingRootWindow.OwnSupportData?[] slots) : ApiBase(OUTPUT_SUPPORT_SET_SUCCESS, OUTPUT_SUPPORT_SET_FAILED)
    {
        protected override string url => "support/set";

        /// <summary>
        /// Empty places are left out and each entry names its element. With unit 11 as main and
        /// unit 42 in place 3, two entries go out: id 11 with elem 0 and id 42 with elem 3.
        /// </summary>
        protected override string req => JsonText.Array("units", slots.OfType<SupportSettingRootWindow.OwnSupportData>()
            .Select(static slot => JsonText.Object(JsonText.Member("id", slot.m_UniqueID), JsonText.Member("elem", (int)slot.m_Element))));

        public override Refusal Refused(Network.EErrCode code) => Refusal.Failure;

        public override bool Take(WWWResult www)
        {
            if (ReadBody<Json>(www)?.party_decks is { } decks) Player.Deserialize(decks);
            // The selected main unit changes only once the answer is in. FlowNode_SupportSet reads
            // the same variable to find its unit.
            if (slots[0] is { } main) GlobalVars.SelectedSupportUnitUniqueID.Set(main.m_UniqueID);
            return true;
        }
    }
}

public class ReqGetSupport(Network.ResponseCallback response) : WebAPI("support", response);

public class ReqSetSupport(long uiid, Network.ResponseCallback response) : WebAPI("support/set", response, ("uiid", uiid));

/// <summary>Saves only the main unit.</summary>
[NodeType("System/Player/SupportSet")]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_SupportSet : RequestNode<object>
{
    public GameObject? UnitParent;

    /// <summary>
    /// Looked up at each use, so Take binds the unit that is selected when the answer arrives.
    /// </summary>
    private static UnitData? Main => Player.FindUnitDataByUniqueID(GlobalVars.SelectedSupportUnitUniqueID);

    /// <summary>
    /// If the selected id belongs to none of the player's units, there is no request to make.
    /// </summary>
    protected override WebAPI? Ask() => Main is { } unit ? new ReqSetSupport(unit.UniqueID, ResponseCallback) : null;

    protected override void Take(object body)
    {
        if (UnitParent) DataSource.Bind(UnitParent!, Main);
        // Comes after the bind, so that the displays update from the new unit.
        GameParameter.UpdateAll(GameObject);
    }

    /// <summary>
    /// Each error code is handled alike, by OnFailed.
    /// </summary>
    protected override Action On(Network.EErrCode code) => OnFailed;
}

/// <summary>
/// Goes on without a lent unit. The selection is cleared before the output fires, so what follows
/// already finds none.
/// </summary>
[NodeType("VIDA/SkipFriendSupport")]
[Pin(100, "In", PinTypes.Input)]
[Pin(1, "Out", PinTypes.Output)]
public class FlowNode_SkipFriendSupport : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 100) return;
        GlobalVars.SelectedSupport.Set(null);
        ActivateOutputLinks(1);
    }
}

/// <summary>
/// Has no input pin: other code calls Selected to start the flow from here.
/// </summary>
[NodeType("Event/OnFriendSupportSelect")]
[Pin(1, "Selected", PinTypes.Output)]
public class FlowNode_OnFriendSupportSelect : FlowNodePersistent
{
    public override void OnActivate(int pinID)
    {
    }

    public void Selected() => ActivateOutputLinks(1);
}
