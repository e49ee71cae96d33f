namespace VIDA;

/// <summary>A floor of a tower for one player.</summary>
public class TowerFloorParam : FloorParamBase
{
    public string iname;

    /// <summary>The floor before it; empty for the first.</summary>
    public string cond_quest;
    public string rdy_cnd;
    public byte floor;

    /// <summary>Percent of their health that the living get back when the floor is cleared.</summary>
    public byte hp_recover_rate;
    public byte lv;
    public byte joblv;

    /// <summary>A friend's unit may join.</summary>
    public bool can_help;
    public byte is_unit_chg;
    public string mission;
    public int naut;

    public void Deserialize(string? language, JSON_TowerFloorParam? json)
    {
        Deserialize(json);
        if (language != null) Localize(language, iname);
    }

    public void Deserialize(JSON_TowerFloorParam? json)
    {
        if (json == null) throw new InvalidJSONException();
        iname = json.iname;
        title = json.title;
        name = json.name;
        expr = json.expr;
        cond = json.cond;
        tower_id = json.tower_id;
        cond_quest = json.cond_quest;
        rdy_cnd = json.rdy_cnd;
        reward_id = json.reward_id;
        mission = json.mission;
        pt = json.pt;
        floor = json.floor;
        hp_recover_rate = json.hp_recover_rate;
        lv = json.lv;
        joblv = json.joblv;
        (can_help, is_unit_chg, naut) = (json.can_help == 1, json.is_unit_chg, json.naut);
        (me_id, is_wth_no_chg, wth_set_id) = (json.me_id, json.is_wth_no_chg, json.wth_set_id);
        ReadMaps(json.map);
        BaseQuest = QuestRows.Hub?.FindBaseQuest(QuestTypes.Tower, tower_id);
    }

    public override QuestParam? ConvertQuestParam(QuestParam? template)
    {
        if (template == null) return null;
        var row = QuestRow(iname, template);
        (row.type, row.notcon, row.cond_quests) = ((int)QuestTypes.Tower, 1, [cond_quest]);
        row.rdy_cnd = rdy_cnd;
        row.lv = lv;
        row.naut = naut;
        row.is_unit_chg = is_unit_chg;
        row.tower_mission = mission;
        var quest = new QuestParam();
        quest.Deserialize(row);
        return quest;
    }

    /// <summary>The number in its name, or the one that requests know it by.</summary>
    public int GetFloorNo() => int.TryParse(string.Concat((name ?? "").Where(char.IsAsciiDigit)), out int number) ? number : floor;

    public int CalcHelaNum(int maxHp) => (int)(hp_recover_rate / 100f * maxHp);
}

public partial class JSON_TowerFloorParam
{
    /// <summary>The floor as a quest, without what only the other tables know: chapter and gold.</summary>
    public JSON_QuestParam ConvertQuestParam() => new()
    {
        iname = iname, title = title, name = name, expr = expr, cond = cond, cond_quests = [cond_quest],
        map = [.. (map ?? []).Select(static one => new JSON_MapParam { scn = one.scn, set = one.set, btl = one.btl, bgm = one.bgm, ev = one.ev })],
        rdy_cnd = rdy_cnd, lv = lv, pt = pt, naut = naut, type = (int)QuestTypes.Tower, notcon = 1, notitm = 1,
        is_unit_chg = is_unit_chg, me_id = me_id, is_wth_no_chg = is_wth_no_chg, wth_set_id = wth_set_id, tower_mission = mission,
    };
}
