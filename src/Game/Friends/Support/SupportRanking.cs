/*
 * Fetches the support rankings and shows them in a window with one tab for users and one for
 * units. The request node passes the answer to the window found in SupportRankingWindow.Instance,
 * where the two Setup methods turn JSON into records and Init hands those to the row templates.
 * Init has to come last, because it fills the rows only once both lists exist. Each row reads the
 * record bound to its own object and draws itself from it.
 */
using System.Globalization;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public partial class ReqSetSupportRanking : WebAPI
{
    public ReqSetSupportRanking(Network.ResponseCallback response, ESerializeCompressMethod method) : base("support/ranking", response) => serializeCompressMethod = method;
}

[NodeType("System/Player/SupportRanking")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[PackedAnswer<ReqSetSupportRanking.Response>]
public partial class FlowNode_ReqSupportRanking : RequestNode<ReqSetSupportRanking.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI Ask() => new ReqSetSupportRanking(ResponseCallback, ESerializeCompressMethod.TYPED_MESSAGE_PACK);

    protected override void Take(ReqSetSupportRanking.Response body)
    {
        // Instance is null before a window awakes and after it is destroyed, so an answer that
        // comes then is dropped.
        if (SupportRankingWindow.Instance.OrNull() is not { } window) return;
        window.SetupSupportUserRanking(body.user_ranking);
        window.SetupSupportUnitRanking(body.unit_ranking);
        window.Init();
    }
}

public sealed record SupportUserRanking(int rank, int score, UnitData? unit, string uid, int lv, string name, string? award, string? guildName, int guildId);

public sealed record SupportUnitRanking(int rank, int score, UnitData unit, string jobName);

/// <summary>Whose units were borrowed most yesterday, and which units.</summary>
[Pin(OUTPUT_SELECT_USER, "Select User", PinTypes.Output)]
public class SupportRankingWindow : Screen
{
    /// <summary>
    /// Scores are cut to MAX_SCORE when the records are made: 1,200,000,000 becomes 999,999,999. A
    /// row whose score reaches the cap also shows mOverGold.
    /// </summary>
    public const int OUTPUT_SELECT_USER = 100, MAX_SCORE = 999_999_999;

    public GameObject? mUserParent, mUnitParent, mUserTemplate, mUnitTemplete, mPlayerInfo, mTabUser, mTabUnit;
    public Label? mTitleText;

    private SupportRankingType mSelectType;

    public enum SupportRankingType
    {
        User = 0,
        Unit = 1,
    }

    /// <summary>
    /// Set in Awake and cleared in OnDestroy, so the request node must check for null.
    /// </summary>
    public static SupportRankingWindow? Instance { get; private set; }
    public SupportUserRanking? mSupportMyInfo { get; private set; }
    public List<SupportUserRanking>? mSupportUser { get; private set; }
    public List<SupportUnitRanking>? mSupportUnit { get; private set; }

    /// <summary>
    /// If either the player's own entry or the list is missing, both properties keep what they had.
    /// They are set together, which lets Init check only the list.
    /// </summary>
    public void SetupSupportUserRanking(JSON_SupportRankingUser? json)
    {
        if (json is not { my_info: { } own, ranking: { } all }) return;
        var player = GameManager.Instance.Player;
        // Only rank, score and unit come from the answer; the rest is read from the local player.
        // Without a guild the id is 0, which the row takes as having none.
        mSupportMyInfo = new(own.rank, Math.Min(own.score, MAX_SCORE), FriendData.UnitOf(own.unit), player.FUID, player.Lv, player.Name, player.SelectedAward,
            player.Guild?.Name, (int)(player.Guild?.UniqueID ?? 0));
        mSupportUser = [.. all.Select(static row => new SupportUserRanking(
            row.rank, Math.Min(row.score, MAX_SCORE), FriendData.UnitOf(row.unit), row.uid, row.lv, row.name, row.selected_award, row.guild.name, row.guild.id))];
    }

    public void SetupSupportUnitRanking(JSON_SupportRankingUnit? json)
    {
        if (json?.ranking is not { } all) return;
        var hub = GameManager.Instance;
        // Rows whose unit is not in the master data are left out, since the unit's element is
        // looked up there. Ranks stay as sent, so dropping the second of three rows leaves 1 and
        // 3.
        mSupportUnit = [.. all.Where(row => hub.MasterParam.ContainsUnitID(row.unit_iname)).Select(row =>
        {
            // The answer names only a unit and a job, so a UnitData is built here for the row to
            // show. An unknown job becomes null for Setup and an empty string in the record.
            var (unit, job) = (new UnitData(), hub.FindJobParam(row.job_iname)?.iname);
            unit.Setup(row.unit_iname, 0, 1, 1, job, 1, hub.GetUnitParam(row.unit_iname).element);
            return new SupportUnitRanking(row.rank, row.score, unit, job ?? "");
        })];
    }

    public void Init()
    {
        // If a list is still missing, the rows stay unfilled, but Refresh below still shows the
        // panel of the chosen tab.
        if (mSupportUser is not null && mSupportUnit is not null && mPlayerInfo.OrNull() is { } own)
        {
            mUserTemplate.Repeat(mSupportUser);
            mUnitTemplete.Repeat(mSupportUnit);
            DataSource.Bind(own, mSupportMyInfo);
            // A row draws itself when it awakes, which for this one can be before anything is
            // bound, so it is redrawn after the bind.
            own.InChildren<SupportRankingUserList>()?.Refresh();
        }
        Refresh();
    }

    public void Refresh()
    {
        GameUtility.SetGameObjectActive(mUserParent, mSelectType == SupportRankingType.User);
        GameUtility.SetGameObjectActive(mUnitParent, mSelectType == SupportRankingType.Unit);
    }

    public void OnClickTab(GameObject? tab)
    {
        if (tab == null) return;
        // Whatever is not the unit tab selects the users.
        mSelectType = tab == mTabUnit ? SupportRankingType.Unit : SupportRankingType.User;
        Refresh();
    }

    public void OnUserClick(GameObject row)
    {
        if (DataSource.FindDataOfClass<SupportUserRanking>(row, null) is not { } user) return;
        // The variable is set before the pin fires, so that whatever follows the pin can read the
        // chosen user.
        FlowNode_Variable.Set("SelectUserID", user.uid);
        Fire(OUTPUT_SELECT_USER);
    }

    public void OnGuildClick(GameObject row)
    {
        // Only writes the guild's id into the window's value list; no pin fires here.
        if (DataSource.FindDataOfClass<SupportUserRanking>(row, null) is { } user) this.Get<SerializeValueBehaviour>()?.list.SetField("guild_id", user.guildId);
    }

    protected override void Awake()
    {
        Instance = this;
        // Both panels stay hidden until Refresh turns one on. The templates are hidden too, and
        // Refresh never shows them.
        foreach (var part in new[] { mUserParent, mUnitParent, mUserTemplate, mUnitTemplete }) GameUtility.SetGameObjectActive(part, false);
        GameUtility.SetGameObjectActive(mPlayerInfo, true);
        mTitleText.OrNull()?.Text = Written.DatedInFull("sys.SUPPORT_RANKING_DAYS_TITLE", TimeManager.ServerTime.AddDays(-1));
        // A toggle reports being switched off as well as on. Only the one switched on may act, or
        // the tab being left would select itself again.
        foreach (var tab in new[] { mTabUser, mTabUnit })
            tab.OrNull()?.Get<Toggle>()?.Changed.Add(on =>
            {
                if (on) OnClickTab(tab);
            });
    }

    protected override void OnDestroy() => Instance = null;
}

/// <summary>A row that shows what is bound to it.</summary>
public abstract class SupportRankingRow : RankedRow
{
    public abstract void Refresh();

    /// <summary>
    /// A row has to be bound before it awakes, or be refreshed by hand afterwards.
    /// </summary>
    protected override void Awake() => Refresh();

    /// <summary>
    /// A negative score gives no text at all, while 0 is still written as a number.
    /// </summary>
    protected void Show(int rank, string name, int score, UnitData? unit) => Show(rank, name, score < 0 ? null : Written.Number(score), unit);
}

public class SupportRankingUserList : SupportRankingRow
{
    public Label? mLevel, mGuildName;
    public GameObject? mGuildNone, mOverGold, GuildButton;

    public override void Refresh()
    {
        var user = DataSource.FindDataOfClass<SupportUserRanking>(GameObject, null);
        // These three patterns are false for null, so a row without a user hides all three marks
        // before it returns.
        GameUtility.SetGameObjectActive(mGuildNone, user is { guildId: 0 });
        GameUtility.SetGameObjectActive(GuildButton, user is { guildId: not 0 });
        GameUtility.SetGameObjectActive(mOverGold, user is { score: >= SupportRankingWindow.MAX_SCORE });
        if (user is null) return;
        mLevel.OrNull()?.Text = user.lv.ToString(CultureInfo.InvariantCulture);
        mGuildName.OrNull()?.Text = user.guildName ?? "";
        if (!string.IsNullOrEmpty(user.award)) DataSource.Bind(GameObject, GameManager.Instance.GetAwardParam(user.award));
        Show(user.rank, user.name, user.score, user.unit);
    }
}

public class SupportRankingUnitList : SupportRankingRow
{
    public Label? mJobName;

    public override void Refresh()
    {
        if (DataSource.FindDataOfClass<SupportUnitRanking>(GameObject, null) is not { } row) return;
        // jobName holds the job's iname, not a name to show, so the label's text is looked up
        // here.
        mJobName.OrNull()?.Text = GameManager.Instance.FindJobParam(row.jobName)?.name ?? "";
        Show(row.rank, row.unit.UnitParam.name, row.score, row.unit);
    }
}
