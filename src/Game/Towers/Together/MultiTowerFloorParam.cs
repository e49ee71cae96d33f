/*
 * Holds one floor as read from its row and turns it into a playable quest. The overload with a
 * language reads the fields, translates them, and registers the quest with GameManager.
 * ConvertQuestParam builds that quest from the floor's values and a template. Quest names come
 * from tower_id and the floor's number, so both must be set before anything is looked up or
 * converted.
 */
namespace VIDA;

/// <summary>A floor of the tower that several players climb together.</summary>
public class MultiTowerFloorParam : FloorParamBase
{
    public int id;

    /// <summary>The number of the floor to be cleared first; 0 for none.</summary>
    public int cond_floor;
    public short floor;
    public short lv;
    public short joblv;
    public short unitnum;
    public short notcon;
    public string iname_text;
    public bool is_skip;

    /// <summary>Empty where the tower's own condition holds.</summary>
    public string entry_condition;

    public void Deserialize(string language, JSON_MultiTowerFloorParam? json)
    {
        // This comes first, as the translation and the search for the base quest need tower_id and
        // floor. It also throws on a null row before anything is registered.
        Deserialize(json);
        localizeFields(language);
        BaseQuest = GameManager.Instance.FindQuest(tower_id);
        if (GetQuestParam() is { } quest) GameManager.Instance.AddMTQuest(quest.iname, quest);
    }

    public void Deserialize(JSON_MultiTowerFloorParam? json)
    {
        if (json == null) throw new InvalidJSONException();
        id = json.id;
        iname_text = json.iname;
        title = json.title;
        name = json.name;
        expr = json.expr;
        cond = json.cond;
        tower_id = json.tower_id;
        cond_floor = json.cond_floor;
        reward_id = json.reward_id;
        entry_condition = json.rdy_cnd;
        pt = json.pt;
        floor = json.floor;
        lv = json.lv;
        joblv = json.joblv;
        unitnum = json.unitnum;
        notcon = json.notcon;
        me_id = json.me_id;
        is_wth_no_chg = json.is_wth_no_chg;
        wth_set_id = json.wth_set_id;
        is_skip = json.is_skip != 0;
        ReadMaps(json.map);
    }

    /// <summary>
    /// The texts are looked up under the quest's name, not under iname_text.
    /// </summary>
    public void localizeFields(string language) => Localize(language, QuestOf(floor));

    public override QuestParam? ConvertQuestParam(QuestParam? template)
    {
        if (template == null) return null;
        var hub = GameManager.Instance;
        var row = QuestRow(QuestOf(floor), template);
        // With cond_floor 4, the quest whose name ends in "_4" in the same tower has to be won
        // first. If it can't be found, the row keeps the conditions it came with.
        if (cond_floor != 0 && hub.FindQuest(QuestOf(cond_floor)) is { } before) row.cond_quests = [before.iname];
        row.type = (int)template.type;
        row.lv = lv;
        row.notcon = notcon;
        row.multi = 1;
        row.pnum = template.playerNum;
        var quest = new QuestParam();
        quest.Deserialize(row);
        // Set after Deserialize, so that reading the row can't overwrite it. A condition that
        // isn't found falls back to the template's.
        quest.EntryCondition = hub.FindQuestCond(entry_condition) ?? template.EntryCondition;
        quest.unitNum = unitnum; // a tower holds more crews than a quest in a room
        return quest;
    }

    /// <summary>
    /// Tower "A_B" and floor 12 give "A_B_12". GameManager.GetMTFloorParam cuts at the last
    /// underscore to get both back, so the number must stay at the end.
    /// </summary>
    private string QuestOf(int number) => $"{tower_id}_{number}";
}
