namespace VIDA;

/// <summary>A map event that is open while its chapter is.</summary>
public class AdvanceEventParam() : MapEventParam<AdvanceEventModeInfoParam>(QuestTypes.AdvanceStory, QuestTypes.AdvanceBoss)
{
    public enum eTransType { None, Normal, EventList }

    public eTransType TransType { get; private set; }
    public int EventUiIndex { get; private set; }
    public string EventBanner { get; private set; }
    public string EventDetailUrl { get; private set; }
    public override string DetailUrl => EventDetailUrl;
    public ChapterParam? ChapterParam => QuestRows.Linked(ref field, AreaId, static (hub, id) => hub.FindArea(id));

    public static void Deserialize(ref List<AdvanceEventParam>? list, JSON_AdvanceEventParam[]? json) => Deserialize(null, ref list, json);

    public static void Deserialize(string? language, ref List<AdvanceEventParam>? list, JSON_AdvanceEventParam[]? json)
    {
        QuestRows.Fill(ref list, json, (one, row) => one.Deserialize(language, row));
        list = list?.OrderBy(static one => one.Priority).ToList();
    }

    /// <param name="chapter_id">None asks whether any event is open.</param>
    public static bool IsWithinPeriod(string? chapter_id)
    {
        if (string.IsNullOrEmpty(chapter_id)) return ExistsAvailableEventFromAll();
        if (QuestRows.Hub is not { } hub) return false;
        if (hub.FindArea(chapter_id) is { } area) return area.IsDateUnlock(Network.GetServerTime());
        DebugUtility.LogError($"[{chapter_id}] は無効なチャプターIDです");
        return false;
    }

    public static bool ExistsAvailableEventFromAll() =>
        QuestRows.Hub?.mAreas.Exists(static area => area.section == SectionParam.ADVANCE_SECTION_INAME && area.IsDateUnlock(Network.GetServerTime())) == true;

    public static DateTime GetStartDateTime(string? chapter_id) => TimeManager.FromUnixTime(PeriodOf(chapter_id).Start);

    public static DateTime GetEndDateTime(string? chapter_id) => TimeManager.FromUnixTime(PeriodOf(chapter_id).End);

    // What runs again and again has its times from the server, with each quest.
    private static (long Start, long End) PeriodOf(string? chapter_id) => QuestRows.Hub?.FindArea(chapter_id) is not { } area ? default
        : area.end > 0 ? (area.start, area.end) : area.quests.FirstOrDefault() is { IsJigen: true } quest ? (quest.start, quest.end) : default;

    public void Deserialize(string? language, JSON_AdvanceEventParam json)
    {
        Deserialize(json);
        Localize(language);
    }

    public void Deserialize(JSON_AdvanceEventParam json)
    {
        Iname = json.iname;
        TransType = (eTransType)json.trans_type;
        Priority = json.priority;
        AreaId = json.area_id;
        Name = json.name;
        BoxIname = json.box_iname;
        EventUiIndex = json.event_ui_index;
        EventBanner = json.event_banner;
        EventDetailUrl = json.event_detail_url;
        BossHintUrl = json.boss_hint_url;
        Modes = QuestRows.All(json.mode_info, static (AdvanceEventModeInfoParam mode, JSON_AdvanceEventModeInfoParam row) => mode.Deserialize(row));
    }
}

public class AdvanceEventModeInfoParam : MapEventModeParam
{
    public AdvanceStarParam? StarParam { get; private set; }
    public AdvanceRewardParam? BossRewardParam { get; private set; }
    public AdvanceLapBossParam? LapBossParam => QuestRows.Linked(ref field, LapBossId, static (hub, id) => hub.GetAdvanceLapBossParam(id));

    public void Deserialize(JSON_AdvanceEventModeInfoParam json)
    {
        (StarParam, BossRewardParam) = (QuestRows.Hub?.GetAdvanceStarParam(json.star_id), QuestRows.Hub?.GetAdvanceRewardParam(json.boss_reward_id));
        LiberationQuestNo = json.liberation_qno;
        BossUnitId = json.boss_unit_id;
        BossHp = json.boss_hp;
        ModeUiIndex = json.mode_ui_index;
        (ChallengeItemId, BossChallengeItemNum, LapBossId) = (json.boss_ch_item_id, json.boss_ch_item_num, json.lap_boss_id);
    }
}
