/*
 * Fetches pages of recent wins for the selected quest, lists their parties and hands the one that
 * the player picks to GlobalVars. Activation and the page buttons go through Connect, whose answer
 * reaches Show. Show keeps the page's data and calls Refresh, which redraws from it, so the check
 * box can filter without a new request. RecentPartyPanel then fills one row from the ViewParam
 * bound to it. The page number, the highest record id and the parsed rows are the state that these
 * steps share.
 */
using System.Globalization;

namespace VIDA;

/// <summary>The parties with which other players won the chosen quest lately.</summary>
[Pin(1, "Request", PinTypes.Input)]
[Pin(100, "Chosen", PinTypes.Output, 100)]
public class RecentPartyList : Screen
{
    public GameObject PartyPanelTemplate;
    public Label ErrorText, PageInfo;
    public VIDA_Button PrevButton, NextButton;

    /// <summary>Only parties that the player could form too.</summary>
    public Toggle CheckBox;

    private readonly Gradual mRows;
    private List<ViewParam> m_ViewParams = [];
    /// <summary>
    /// m_UnitId holds the highest record id seen so far, not a unit's, and stays 0 until an answer
    /// brings records.
    /// </summary>
    private int m_CurrentPage = 1, m_MaxPage, m_UnitId;

    public RecentPartyList() => mRows = new(this);

    /// <summary>
    /// Counts before the check box filters, so Refresh can tell an empty page from one whose
    /// parties were all filtered out.
    /// </summary>
    public bool IsNoData => m_ViewParams.Count == 0;

    public override void Activated(int pinID) => Connect(1);

    public void OnPrev() => Connect(m_CurrentPage - 1);

    public void OnNext() => Connect(m_CurrentPage + 1);

    protected override void Awake() => CheckBox.Changed.Add(_ => Refresh());

    /// <summary>
    /// The page is stored when the request goes out, not when it is answered, because Refresh later
    /// derives the page text and both buttons from it. From page 2, OnNext stores 3 and asks for 3.
    /// </summary>
    private void Connect(int page) => Network.RequestAPI(new ReqBtlComRecord(GlobalVars.SelectedQuestID ?? "", m_CurrentPage = page, m_UnitId, ResponseCallback));

    private void ResponseCallback(WWWResult www)
    {
        if (GrowthAnswer.Swallow(Network.EErrCode.RecordLimitUpload, Network.EErrCode.BattleRecordMaintenance))
        {
            // Has to run before the text is set, since Show ends in Refresh, which writes its own
            // message into the same label. The empty body also brings m_MaxPage to 0, which turns
            // NextButton off.
            Show(new());
            ErrorText.Text = LocalizedText.Get("sys.PARTYEDITOR_RECENT_CLEARED_PARTY_ERROR_UPLOAD_LIMIT_2");
        }
        else Answer.Take<JSON_Body>(www, Show);
    }

    private void Show(JSON_Body body)
    {
        m_MaxPage = body.option?.totalPage ?? 0;
        // Appending the held id keeps the value from falling and gives Max an element when the
        // list is empty, where it would throw. With 90 held, records 95 and 80 give 95, and an
        // empty page leaves 90.
        m_UnitId = (body.list ?? []).Select(static record => record.id).Append(m_UnitId).Max();
        m_ViewParams = [.. (body.list ?? []).Select(static record => new ViewParam(record))];
        Refresh();
    }

    private void Refresh()
    {
        var player = GameManager.Instance.Player;
        // With the box ticked, each filled place needs a unit that the player owns by UnitID.
        // Empty places pass, so a party with gaps isn't hidden for them.
        var shown = m_ViewParams.FindAll(view => !CheckBox.IsOn || view.m_Units.All(unit => unit is null || player.FindUnitDataByUnitID(unit.UnitID) is not null));
        // Refresh also runs when the box changes, so the rows of the last run must go before new
        // ones are added.
        PartyPanelTemplate.ClearCopies();
        PartyPanelTemplate.InParents<ScrollView>()?.ToTop();
        mRows.Make(shown, view => PartyPanelTemplate.AddChoice(view, _ =>
        {
            // Stored before the pin fires, so that whatever pin 100 starts can already read the
            // selection.
            GlobalVars.UserSelectionPartyDataInfo = view.ToSelection();
            Fire(100);
        }));
        ErrorText.GameObject.SetActive(shown.Count == 0);
        ErrorText.Text = LocalizedText.Get(IsNoData ? "sys.PARTYEDITOR_RECENT_CLEARED_PARTY_NOT_FOUND" : "sys.PARTYEDITOR_RECENT_CLEARED_PARTY_NOT_FOUND_OWNED_UNIT");
        (PageInfo.Text, PrevButton.Interactable, NextButton.Interactable) = (IsNoData ? "" : Written.Of(m_CurrentPage, m_MaxPage), m_CurrentPage > 1, m_CurrentPage < m_MaxPage);
    }

    /// <summary>
    /// Turns a record into game data once, so that filtering and drawing needn't parse again.
    /// Missing parts become empty arrays, empty text or level 0; only the support and single unit
    /// places can be null.
    /// </summary>
    public sealed class ViewParam
    {
        /// <summary>By their places, of which some may have been empty.</summary>
        public readonly UnitData?[] m_Units;
        public readonly SupportData? m_Support;
        public readonly ItemData[] m_UsedItems;
        public readonly int[] m_Achieves;
        public readonly string m_CreatedAt, m_Name;
        public readonly int m_Level;

        public ViewParam(JSON_List record)
        {
            var detail = record.detail;
            m_Achieves = record.achieved ?? [];
            m_CreatedAt = record.created_at ?? "";
            m_Name = detail?.my?.name ?? "";
            m_Level = detail?.my?.lv ?? 0;
            // ConvertAll keeps length and order, so a unit's index remains its place: A, no iname,
            // B becomes A, null, B.
            m_Units = Array.ConvertAll(detail?.my?.units ?? [], static json =>
            {
                if (string.IsNullOrEmpty(json?.iname)) return null;
                var unit = new UnitData();
                unit.Deserialize(json);
                return unit;
            });
            m_UsedItems = Array.ConvertAll(detail?.items ?? [], static item =>
            {
                var used = new ItemData();
                used.Setup(0, item.iname, item.num);
                return used;
            });
            // Without a fuid there was no helper, and m_Support stays null.
            if (!string.IsNullOrEmpty(detail?.help?.fuid)) (m_Support = new()).Deserialize(detail.help);
        }

        public GlobalVars.UserSelectionPartyData ToSelection() => new() { unitData = m_Units, supportData = m_Support, achievements = m_Achieves, usedItems = m_UsedItems };
    }

    public class JSON_Body
    {
        public JSON_List[] list;
        public JSON_Option option;
    }

    public class JSON_Option
    {
        public int totalPage;
    }

    public class JSON_List
    {
        public int id;
        public int[] achieved;
        public string created_at;
        public JSON_Detail detail;
    }

    public class JSON_Detail
    {
        public JSON_My my;
        public Json_Support help;
        public JSON_Item[] items;
    }

    public class JSON_My
    {
        public int lv;
        public string name;
        public Json_Unit[] units;
    }

    public class JSON_Item
    {
        public string iname;
        public int num;
    }
}

/// <summary>Who won, when, with whom and how well.</summary>
public class RecentPartyPanel : PartyViewer
{
    public GameObject[] ConditionStars = [];
    public Label UserName, Level, ClearDate;

    protected override void Start()
    {
        // Without a bound ViewParam the panel stays as it was laid out.
        if (DataSource.FindDataOfClass<RecentPartyList.ViewParam>(GameObject, null) is not { } view) return;
        var quest = GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID);
        // The spread passes a new array, so changes to its places wouldn't reach the ViewParam,
        // which ToSelection still hands out.
        if (quest is not null) CreateSlots(quest, [.. view.m_Units], view.m_Support, isOwn: false);
        (UserName.Text, Level.Text) = (view.m_Name, LocalizedText.Get("sys.UNIT_LEVEL_SHORT", view.m_Level));
        // Text that doesn't match the format exactly, the empty one included, gives a blank label
        // instead of an exception.
        bool isDated = DateTime.TryParseExact(view.m_CreatedAt, TimeManager.ISO_8601_FORMAT, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var date);
        ClearDate.Text = isDated ? Written.Date(date) : "";
        foreach (var (i, star) in ConditionStars.Index())
        {
            // Stars and achievements pair up by index, and a star beyond the end counts as 0.
            // Achievements 1, 0 with three stars show on, off, off.
            star.SetActive(view.m_Achieves.ElementAtOrDefault(i) is > 0);
            star.Transform.Parent!.GameObject.SetActive(quest is { IsTower: false, MissionNum: > 0 }); // floors and bosses have none
        }
    }
}

/// <param name="id">The newest record of the first page, so that later ones don't shift the pages.</param>
public class ReqBtlComRecord : WebAPI
{
    /// <summary>
    /// Page 1 passes null for both members, even when an id is already held; page 2 with id 90
    /// passes 90 and 2.
    /// </summary>
    public ReqBtlComRecord(string iname, int page, int id, Network.ResponseCallback response) : base("btl/com/record", response) =>
        body = ReqBtlComRecordUpload.CreateRequestString(Members(("iname", iname), ("id", page > 1 ? id : null), ("page", page > 1 ? page : null)));
}
