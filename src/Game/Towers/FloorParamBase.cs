namespace VIDA;

/// <summary>A floor of either kind of tower. It is played as a quest, which is made from it on first use.</summary>
public abstract class FloorParamBase
{
    public List<MapParam> map = [];

    /// <summary>The quest that stands for the whole tower.</summary>
    public QuestParam? BaseQuest;
    public string title;
    public string name;
    public string expr;
    public string cond;
    public string tower_id;
    public string reward_id;
    public short pt;

    /// <summary>Its place among the tower's floors, from 0.</summary>
    public short FloorIndex;
    public string me_id;
    public int is_wth_no_chg;
    public string wth_set_id;

    // Shared by all screens, since the player's progress is written into it.
    private QuestParam? CachedQuestParam;

    public QuestParam? GetQuestParam() => Clone(null, useCache: true);

    public QuestParam? Clone(QuestParam? template, bool useCache) =>
        useCache ? CachedQuestParam ??= ConvertQuestParam(template ?? BaseQuest) : ConvertQuestParam(template ?? BaseQuest);

    public abstract QuestParam? ConvertQuestParam(QuestParam? template);

    protected void Localize(string language, string id)
    {
        name = QuestRows.Text(language, GetType(), id);
        expr = QuestRows.Text(language, GetType(), id, "EXPR");
        title = QuestRows.Text(language, GetType(), id, "TITLE");
        cond = QuestRows.Text(language, GetType(), id, "COND");
    }

    protected void ReadMaps(JSON_MapParam[]? maps) => map = QuestRows.All(maps, static (MapParam one, JSON_MapParam row) => one.Deserialize(row));

    /// <summary>What the quests of all floors have in common. Nobody carries items into a tower.</summary>
    protected JSON_QuestParam QuestRow(string iname, QuestParam template) => new()
    {
        iname = iname, title = title, name = name, expr = expr, cond = cond, area = template.ChapterID, pt = pt, notitm = 1,
        me_id = me_id, is_wth_no_chg = is_wth_no_chg, wth_set_id = wth_set_id,
        map = [.. map.Select(static one => new JSON_MapParam
        {
            set = one.mapSetName, scn = one.mapSceneName, bgm = one.bgmName, btl = one.battleSceneName, ev = one.eventSceneName,
        })],
        gold = QuestRows.Hub?.FindTowerReward(reward_id)?.GetTowerRewardItem()?.FindLast(static item => item.type == TowerRewardItem.RewardType.Gold)?.num ?? 0,
    };
}
