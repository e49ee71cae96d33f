/*
 * Shows a list of guilds to join and the form that narrows it. OpenSearch fills the form from the
 * last search, SubmitRecommendListSearch turns its selections into RecommendSearchConditions, and
 * RefreshRecommendList sends either these or, without any, the request for recommendations. Both
 * answers arrive in OnList and are shown by Show. From a row, HandOn passes the guild on to
 * another screen. The pull-downs give only an index, so the lists behind them have to stay as
 * OpenSearch made them until the form is submitted.
 */
using System.Globalization;
using static VIDA.eGuildSearchFilterTypes;

namespace VIDA;

// Guilds for somebody who has none: those that the server recommends, or those that fit a search.
public partial class GuildCommand
{
    public GameObject mGuildRecommendList, mRecommendGuildTemplate, mSearchResultNoneMessage, mGuildRecommendListSearch;
    public InputField mSearchConditions_GuildName, mSearchConditions_GuildId;
    public Pulldown mPulldown_SearchConditionsPlayerLv, mPulldown_SearchConditionsGuildLv, mSearchConditions_AutoApproval;
    public Pulldown mPulldown_SearchConditionsPolicy, mPulldown_SearchConditionsMemberCount, mPulldown_SearchConditionsGuildShopLv;

    /// <summary>
    /// The order has to match AutoApproval, because the selected index is cast straight to that
    /// enum.
    /// </summary>
    private static readonly string[] ApprovalKeys = ["sys.GUILD_SEARCH_EITHER", "sys.GUILD_AUTO_APPROVAL_ON", "sys.GUILD_AUTO_APPROVAL_OFF"];

    /// <summary>
    /// The level behind each choice of the pull-down, in the same order; empty until OpenSearch has
    /// run.
    /// </summary>
    private List<int> mSearchConditionsPlayerLevelList = [];
    private List<(int From, int To)> mSearchConditionsGuildLevelList = [];

    public enum AutoApproval { None, On, Off }

    /// <summary>The last search; none before the first.</summary>
    public RecommendSearchConditions? SearchConditions { get; private set; }

    /// <summary>Nothing, then all levels in steps. The last range reaches the top, also where that makes it longer.</summary>
    public static List<(int From, int To)> LevelRanges(int top, int step)
    {
        // The pair of zeros is the choice that asks for no level.
        List<(int, int)> ranges = [(0, 0)];
        int from = 1;
        // Stops while a full step still lies below the top. With a step of 10, a top of 50 ends in
        // 41 to 50, a top of 51 in 41 to 51, and a top of 52 in 41 to 50 and 51 to 52. The step
        // must be above zero, or the loop wouldn't end.
        for (; from + step < top; from += step) ranges.Add((from, from + step - 1));
        return [.. ranges, (from, top)];
    }

    public void SubmitRecommendListSearch()
    {
        // OpenSearch must have filled both level lists before this, since the selections index
        // into them.
        var (levels, members, shop) = (mSearchConditionsGuildLevelList[mPulldown_SearchConditionsGuildLv.Selection],
            Chosen(mPulldown_SearchConditionsMemberCount, PortMemberCount), Chosen(mPulldown_SearchConditionsGuildShopLv, PortShopLv));
        // The conditions are stored as they are sent, so that PIN_LIST_AGAIN can repeat the
        // search. An ID that isn't a number becomes 0, which asks for none.
        RefreshRecommendList(SearchConditions = new()
        {
            guild_name = mSearchConditions_GuildName.Text, guild_id = long.TryParse(mSearchConditions_GuildId.Text, CultureInfo.InvariantCulture, out long id) ? id : 0,
            player_lv = mSearchConditionsPlayerLevelList[mPulldown_SearchConditionsPlayerLv.Selection], guild_lv_from = levels.From, guild_lv_to = levels.To,
            auto_approval = (AutoApproval)mSearchConditions_AutoApproval.Selection, guild_policy = Chosen(mPulldown_SearchConditionsPolicy, Policy).sval,
            guild_member_num_from = members.sval_min, guild_member_num_to = members.sval_max, guild_shop_lv_from = shop.sval_min, guild_shop_lv_to = shop.sval_max,
        });
        CancelRecommendListSearch();

        // A selection without a matching choice gives a blank condition, whose zeros ask for
        // nothing.
        static GuildSearchFilterConditionParam Chosen(Pulldown pulldown, eGuildSearchFilterTypes type) => GuildWidgets.ChoicesOf(type).ElementAtOrDefault(pulldown.Selection) ?? new();
    }

    public void CancelRecommendListSearch() => mGuildRecommendListSearch.SetActive(false);

    public void OnRequestEntry(GameObject item) => HandOn(item, PIN_APPLY);

    public void OnGuildDetail(GameObject item) => HandOn(item, PIN_DETAIL);

    /// <summary>
    /// The values have to be in place before the pin fires, because the screen that it opens reads
    /// them from there.
    /// </summary>
    private void HandOn(GameObject item, int pin)
    {
        Values.SetObject(GuildSVB_Key.GUILD, BoundAt<GuildData>(item));
        Values.SetObject(GuildSVB_Key.PLAYER, Player);
        Fire(pin);
    }

    private void OpenSearch()
    {
        // Before the first search the blank conditions select the first choices and leave the
        // texts empty.
        var wish = SearchConditions ?? new();
        mGuildRecommendListSearch.SetActive(true);
        (mSearchConditions_GuildName.Text, mSearchConditions_GuildId.Text) = (wish.guild_name, wish.guild_id > 0 ? $"{wish.guild_id}" : "");
        mSearchConditionsPlayerLevelList = mPulldown_SearchConditionsPlayerLv.OfferLevels(mEntryLevelMin, mEntryPlayerLevelDistance, wish.player_lv);
        // Kept in the field as well, so that the submit finds the range by the index offered here.
        var ranges = mSearchConditionsGuildLevelList = LevelRanges(GuildFacilityData.GetLevelMax(GuildFacilityParam.eFacilityType.BASE_CAMP), mEntryGuildLevelDistance);
        mPulldown_SearchConditionsGuildLv.Offer(
            ranges.Select(static range => range.From == 0 ? LocalizedText.Get("sys.GUILD_ENTRY_CONDITIONS_LV0") : LocalizedText.Get("sys.GUILD_SEARCH_CONDITIONS_GUILD_LV", range.From, range.To)),
            ranges.FindIndex(range => range.From == wish.guild_lv_from));
        mSearchConditions_AutoApproval.Offer(ApprovalKeys.Select(static key => LocalizedText.Get(key)), (int)wish.auto_approval);
        mPulldown_SearchConditionsPolicy.OfferFilter(Policy, wish.guild_policy);
        mPulldown_SearchConditionsMemberCount.OfferFilter(PortMemberCount, wish.guild_member_num_from);
        mPulldown_SearchConditionsGuildShopLv.OfferFilter(PortShopLv, wish.guild_shop_lv_from);
    }

    /// <param name="isQuiet">The player has just read why he wasn't let in, and needn't read it again.</param>
    private void RefreshRecommendList(RecommendSearchConditions? wish, bool isQuiet = false)
    {
        // Without conditions the server recommends; with them it searches. Both requests share one
        // handler because their answers have the same form.
        WebAPI list = wish is null ? new ReqGuildRecommendList(OnList) : new ReqGuildSearch(wish, OnList);
        list.IsQuiet = isQuiet;
        Network.RequestAPI(list);
    }

    private void OnList(WWWResult www)
    {
        Answer.Take<Json_ResRecommendGuild>(www, Show, refused: code =>
        {
            // After these two refusals the screen closes. The check of this comes first, as the
            // screen may be gone by the time the answer arrives.
            if (this && code is Network.EErrCode.Guild_InputNgWord or Network.EErrCode.Guild_JoinedAlready) Close();
        });
    }

    private void Show(Json_ResRecommendGuild answer)
    {
        if (!this) return;
        var found = answer.guild_recommend ?? [];
        mGuildRecommendList.SetActive(true);
        mRecommendGuildTemplate.Repeat(found.Select(GuildData.From), static (row, guild) =>
        {
            // True for the guild that the player has applied to without having been let in yet;
            // its row shows the mark for that in place of the button to join.
            bool isAsked = Player.PlayerGuild is { IsJoined: false } place && place.Gid == guild.UniqueID;
            row.Transform.Find("Join")!.GameObject.SetActive(!isAsked);
            row.Transform.Find("Asked")!.GameObject.SetActive(isAsked);
        });
        // One is the top of a scroll view, so a new list starts at its first row and not where the
        // last one was left.
        mGuildRecommendList.InChildren<ScrollView>()!.SetNormalizedPosition(Vector2.One, blockRectSound: true);
        mSearchResultNoneMessage.SetActive(found.Length == 0);
    }

    /// <summary>Zero asks for nothing.</summary>
    public class RecommendSearchConditions
    {
        public string guild_name = "";
        public long guild_id;
        public int guild_lv_from, guild_lv_to, player_lv, guild_policy, guild_member_num_from, guild_member_num_to, guild_shop_lv_from, guild_shop_lv_to;
        public AutoApproval auto_approval;
    }

    /// <summary>
    /// The list may be null, which Show treats like an empty one.
    /// </summary>
    public class Json_ResRecommendGuild
    {
        public JSON_Guild[]? guild_recommend;
    }
}
