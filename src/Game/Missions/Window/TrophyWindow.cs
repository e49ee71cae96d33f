namespace VIDA;

/// <summary>The screen of missions, the player's or the guild's. It sorts them into what its lists show, and keeps tabs and badges.</summary>
[Pin(PIN_INIT, "初期化", PinTypes.Input, 0)]
[Pin(PIN_REFRESH, "更新", PinTypes.Input, 1)]
[Pin(PIN_INIT_GUILD_DAILY, "初期化(ポート)", PinTypes.Input, 2)]
[Pin(PIN_REFRESH_GUILD, "更新(ポート)", PinTypes.Input, 3)]
[Pin(PIN_TURNED, "Turned to the records", PinTypes.Input, 4)]
[Pin(PIN_GETALL, "報酬を一括受け取り", PinTypes.Input, 10)]
[Pin(PIN_GETALL_BUT_STAMINA, "All but stamina", PinTypes.Input, 12)]
[Pin(PIN_PAID, "Paid", PinTypes.Input, 13)]
[Pin(PIN_GETALL_GUILD, "報酬を一括受け取り(ポート)", PinTypes.Input, 11)]
[Pin(PIN_DAILY, "デイリー", PinTypes.Output, 1000)]
[Pin(PIN_RECORD, "レコード", PinTypes.Output, 1001)]
[Pin(PIN_GUILD_DAILY, "ポートデイリー", PinTypes.Output, 1002)]
[Pin(PIN_REWARD_CHECK, "報酬を受け取り", PinTypes.Output, 2000)]
[Pin(PIN_ALL_CHECK, "All Missions", PinTypes.Output, PIN_ALL_CHECK)]
[Pin(PIN_TREASURES, "Treasures", PinTypes.Output, PIN_TREASURES)]
[Pin(PIN_TELL, "Tell", PinTypes.Output, PIN_TELL)]
[Pin(PIN_BUNDLE_UPDATE, "Ulmy: Bundle Update", PinTypes.Output, 9050)]
public partial class TrophyWindow : Screen
{
    public const int PIN_INIT = 0, PIN_REFRESH = 1, PIN_INIT_GUILD_DAILY = 2, PIN_REFRESH_GUILD = 3, PIN_TURNED = 4, PIN_GETALL = 10, PIN_GETALL_GUILD = 11, PIN_GETALL_BUT_STAMINA = 12, PIN_PAID = 13;
    public const int PIN_DAILY = 1000, PIN_RECORD = 1001, PIN_GUILD_DAILY = 1002, PIN_REWARD_CHECK = 2000, PIN_ALL_CHECK = 9051, PIN_TREASURES = 9052, PIN_TELL = 9053;
    public const int PIN_BUNDLE_UPDATE = 9050;

    public GameObject? daily_badge_obj, record_badge_obj;
    public GameObject? story_badge_obj, event_badge_obj, multi_badge_obj, training_badge_obj, campaign_badge_obj, other_badge_obj;

    /// <summary>By <see cref="TabIndex"/>; a screen need not have all.</summary>
    public Toggle?[] TrophyTab = [];
    public GameObject? DailyTrophyObj;
    public GameObject?[] RecordMissionObjs = [];
    public Button? BtnDailyCollectiveReceipt, BtnTrophyCollectiveReceipt, GuildDailyCollectiveReceiptBtn;
    public TrophyList? GuildDailyTrophyList;
    public GameObject? GuildDailyObj;

    private readonly MissionHarvest harvest = new();

    public enum TabIndex { Story, Event, Multi, Training, Campaign, Other, MAX }

    private IEnumerable<TrophyCategorys> TabsWithRewards =>
        TrophyRecordData.Where(static tab => tab.Value.Exists(static group => group.IsInCompletedData)).Select(static tab => tab.Key).Order();

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INIT or PIN_INIT_GUILD_DAILY: Initialize(pinID); break;
            case PIN_REFRESH:
                RefreshTrophyDatas();
                RefreshShownList();
                break;
            case PIN_REFRESH_GUILD:
                RefreshGuildTrophyDatas();
                GuildDailyTrophyList.OrNull()?.RefreshLight();
                break;
            case PIN_TURNED: LeaveEmptyTab(); break;
            case PIN_GETALL:
                harvest.Begin();
                GetAllTrophies();
                break;
            case PIN_PAID: ActivateOutputLinks(harvest.GoesOn(Collectable(withStamina: false)) ? PIN_ALL_CHECK : PIN_TELL); break;
            case PIN_GETALL_BUT_STAMINA: GetAllTrophies(withStamina: false); break;
            case PIN_GETALL_GUILD: GetAllTrophiesGuild(); break;
        }
    }

    public void ActivateOutputLinks(int pinID) => Fire(pinID);

    public void Initialize(int pinID)
    {
        foreach (var panel in RecordMissionObjs.Append(DailyTrophyObj)) GameUtility.SetGameObjectActive(panel, false);
        DataClear();
        if (pinID == PIN_INIT_GUILD_DAILY)
        {
            RefreshGuildTrophyDatas();
            ActivateOutputLinks(PIN_GUILD_DAILY);
            return;
        }
        RefreshTrophyDatas();
        SetToggleIsOn((int)TabIndex.Story);
        if (TabsWithRewards.FirstOrDefault() is not TrophyCategorys.None and var waiting)
        {
            ActivateOutputLinks(PIN_RECORD);
            SetToggleIsOn(TrophyCategorysToTabIndex(waiting));
        }
        ActivateOutputLinks(GlobalVars.SelectedTrophyType == TrophyType.Daily ? PIN_DAILY : PIN_RECORD);
        if (GlobalVars.SelectedTrophyCategory != TrophyCategorys.None) SetToggleIsOn(TrophyCategorysToTabIndex(GlobalVars.SelectedTrophyCategory));
        GlobalVars.SelectedTrophyCategory = TrophyCategorys.None;
    }

    public void SetToggleIsOn(int index)
    {
        // The wanted one first: a group doesn't let its last one go off.
        TrophyTab.ElementAtOrDefault(index).OrNull()?.IsOn = true;
        foreach (var (i, tab) in TrophyTab.Index()) tab.OrNull()?.IsOn = i == index;
    }

    public static int TrophyCategorysToTabIndex(TrophyCategorys category) =>
        category is >= TrophyCategorys.Story and <= TrophyCategorys.Campaign ? category - TrophyCategorys.Story : (int)TabIndex.Other;

    public void RefreshBadge()
    {
        GameUtility.SetGameObjectActive(daily_badge_obj, TrophyDailyData.Exists(static state => state.IsClaimable) || Hub.Player.IsCanGetRewardTrophyStarMission());
        GameObject?[] badges = [story_badge_obj, event_badge_obj, multi_badge_obj, training_badge_obj, campaign_badge_obj, other_badge_obj];
        var lit = TabsWithRewards.Select(TrophyCategorysToTabIndex).Where(tab => badges[tab]).ToList();
        foreach (var (tab, badge) in badges.Index()) GameUtility.SetGameObjectActive(badge, lit.Contains(tab));
        GameUtility.SetGameObjectActive(record_badge_obj, lit.Count > 0);
    }

    /// <summary>All stars that today's missions pay, whether they are done or not.</summary>
    public int GetTrophyStarMissionDailyStarCount() =>
        TrophyDailyData.Concat(TrophyEndedData.Where(static state => state.Param is { IsDaily: true, IsEnded: false })).Sum(static state => state.Param?.StarNum ?? 0);

    /// <summary>Nobody begins on a tab without rewards while others have some, nor on one where nothing is left to do.</summary>
    private void LeaveEmptyTab()
    {
        TrophyCategorys[] tabs = [.. TabsWithRewards];
        if (tabs.Length == 0) tabs = [.. TrophyRecordData.Where(static tab => tab.Value.Count > 0).Select(static tab => tab.Key).Order()];
        if (tabs.Length == 0 || Array.Exists(tabs, tab => TrophyTab.ElementAtOrDefault(TrophyCategorysToTabIndex(tab)).OrNull()?.IsOn == true)) return;
        SetToggleIsOn(TrophyCategorysToTabIndex(tabs[0]));
    }

    private void RefreshShownList()
    {
        if (this.InChildren<TrophyList>() is not { } list) return;
        if (list.TrophyType == TrophyList.TrophyTypes.Normal) this.InChildren<TrophyTabList>()?.RefreshTrophyRecord();
        else list.RefreshLight();
    }
}

/// <summary>The view that the screen of missions opens on.</summary>
public enum TrophyType
{
    Daily = 0,
    Record = 1,
}
