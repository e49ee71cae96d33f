/*
 * Lists a quest's ranking and passes the tapped player on. SetData has to come before pin 100: it
 * only stores the rows, and the pin draws them for the quest in
 * GlobalVars.SelectedRankingQuestParam. The player's own banner is drawn at once by
 * SetOwnRankingData. A tap binds the chosen player and a party request to the window and then
 * fires pin 300.
 */
namespace VIDA;

/// <summary>The ranking of a quest, with the player's own place below it.</summary>
[Pin(INPUT_LIST_UPDATE, "ランキングリスト更新", PinTypes.Input, 0)]
[Pin(OUTPUT_LIST_UPDATED, "ランキングリスト更新完了", PinTypes.Output, 1)]
[Pin(OUTPUT_LIST_SELECTED, "リストが選択された", PinTypes.Output, 2)]
public class RankingQuestRankWindow : Screen
{
    public const int INPUT_LIST_UPDATE = 100, OUTPUT_LIST_UPDATED = 200, OUTPUT_LIST_SELECTED = 300;

    public RankingQuestInfo? Template, m_OwnRankBanner;
    public Label? m_WindowTitleText;
    public GameObject? m_NotRegisteredText, m_NotSummaryData;

    private RankingQuestUserData[] m_UserDatas = [];
    private RankingQuestParam? m_RankingQuestParam;

    public override void Activated(int pinID)
    {
        if (pinID != INPUT_LIST_UPDATE || GlobalVars.SelectedRankingQuestParam is not { } ranked) return;
        // Kept for OnItemSelect, which builds its request from this quest and not from the global,
        // so a later selection elsewhere doesn't change it.
        m_RankingQuestParam = ranked;
        if (Hub.FindQuest(ranked.iname) is { } quest) GameUtility.SetText(m_WindowTitleText, quest.name);
        Template.Repeat(m_UserDatas, (row, user) => Show(row, user));
        Fire(OUTPUT_LIST_UPDATED);
    }

    public void SetData(RankingQuestUserData[] data)
    {
        m_UserDatas = data;
        GameUtility.SetGameObjectActive(m_NotSummaryData, data.Length == 0);
    }

    public void SetData(RankingQuestUserData[] data, RankingQuestUserData? own)
    {
        SetOwnRankingData(own);
        SetData(data);
    }

    public void SetOwnRankingData(RankingQuestUserData? own)
    {
        GameUtility.SetGameObjectActive(m_OwnRankBanner, own is not null);
        GameUtility.SetGameObjectActive(m_NotRegisteredText, own is null);
        if (own is not null && m_OwnRankBanner) Show(m_OwnRankBanner!, own);
    }

    private void Show(RankingQuestInfo row, RankingQuestUserData user)
    {
        DataSource.Bind(row.GameObject, user);
        DataSource.Bind(row.GameObject, user.ViewGuild);
        row.UpdateValue();
        // The own banner is the same object on each call, so without this an earlier handler would
        // also fire on a tap.
        row.Get<Button>()!.Clicked.RemoveAll();
        row.Get<Button>()!.Clicked.Add(() => OnItemSelect(user));
    }

    private void OnItemSelect(RankingQuestUserData user)
    {
        // The banner can be visible before pin 100 has set the quest; a tap then does nothing.
        if (m_RankingQuestParam is not { } ranked) return;
        DataSource.Bind(GameObject, user);
        DataSource.Bind(GameObject, new ReqQuestRankingPartyData
        {
            m_ScheduleID = ranked.schedule_id, m_RankingType = ranked.type, m_QuestID = ranked.iname, m_TargetUID = user.m_UID,
        });
        Fire(OUTPUT_LIST_SELECTED);
    }
}
