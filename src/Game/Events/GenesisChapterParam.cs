namespace VIDA;

/// <summary>A chapter of the map event whose chapters all open together.</summary>
public class GenesisChapterParam() : MapEventParam<GenesisChapterModeInfoParam>(QuestTypes.GenesisStory, QuestTypes.GenesisBoss)
{
    public int ChapterUiIndex { get; private set; }
    public string ChapterBanner { get; private set; }
    public string ChapterDetailUrl { get; private set; }
    public override string DetailUrl => ChapterDetailUrl;
    public List<GenesisChapterModeInfoParam> ModeInfoList => [.. Modes];

    public static void Deserialize(ref List<GenesisChapterParam>? list, JSON_GenesisChapterParam[]? json) => Deserialize(null, ref list, json);

    public static void Deserialize(string? language, ref List<GenesisChapterParam>? list, JSON_GenesisChapterParam[]? json)
    {
        QuestRows.Fill(ref list, json, (one, row) => one.Deserialize(language, row));
        list = list?.OrderBy(static one => one.Priority).ToList();
    }

    public static int GetUnitGenderIndex(string value) => QuestRows.GenderIndex(value);

    public void Deserialize(string? language, JSON_GenesisChapterParam json)
    {
        Deserialize(json);
        Localize(language);
    }

    public void Deserialize(JSON_GenesisChapterParam json)
    {
        Iname = json.iname;
        Priority = json.priority;
        AreaId = json.area_id;
        Name = json.name;
        BoxIname = json.box_iname;
        BossHintUrl = json.boss_hint_url;
        (ChapterUiIndex, ChapterBanner, ChapterDetailUrl) = (json.chapter_ui_index, json.chapter_banner, json.chapter_detail_url);
        Modes = QuestRows.All(json.mode_info, static (GenesisChapterModeInfoParam mode, JSON_GenesisChapterModeInfoParam row) => mode.Deserialize(row));
    }
}

public class GenesisChapterModeInfoParam : MapEventModeParam
{
    public GenesisStarParam? StarParam { get; private set; }
    public GenesisRewardParam? BossRewardParam { get; private set; }
    public GenesisLapBossParam? LapBossParam => QuestRows.Linked(ref field, LapBossId, static (hub, id) => hub.GetGenesisLapBossParam(id));

    public void Deserialize(JSON_GenesisChapterModeInfoParam json)
    {
        (StarParam, BossRewardParam) = (QuestRows.Hub?.GetGenesisStarParam(json.star_id), QuestRows.Hub?.GetGenesisRewardParam(json.boss_reward_id));
        LiberationQuestNo = json.liberation_qno;
        BossUnitId = json.boss_unit_id;
        BossHp = json.boss_hp;
        ModeUiIndex = json.mode_ui_index;
        (ChallengeItemId, BossChallengeItemNum, LapBossId) = (json.boss_ch_item_id, json.boss_ch_item_num, json.lap_boss_id);
    }
}
