namespace VIDA;

public enum TOWER_RANK { S, A_PLUS, A, A_MINUS, B_PLUS, B, B_MINUS, C_PLUS, C, C_MINUS, D_PLUS, D, D_MINUS, E_PLUS, E, E_MINUS, NUM }

/// <summary>Whether the last battle reached the end, and for the first time.</summary>
public enum TOWER_CLEAR_FLAG { NOT_CLEAR, CLEAR, CLEAR_AND_SCORE }

public enum TOWER_SCORE_TYPE { TURN, DIED, RETIRE, RECOVER, NUM }

/// <summary>A tower for one player: its look, its prices and what it takes to enter.</summary>
public class TowerParam
{
    public string iname;
    public string name;
    public string expr;
    public string banr;
    public string bg;
    public string floor_bg_open;
    public string floor_bg_close;

    /// <summary>How long healing takes by itself; its price falls over that time.</summary>
    public short unit_recover_minute;
    public short unit_recover_coin;
    public string eventURL;
    public bool can_unit_recover;

    /// <summary>The floors lead downwards.</summary>
    public bool is_down;
    public bool is_view_ranking;
    public short unlock_level;
    public string unlock_quest;

    /// <summary>Told by the server with the quest list.</summary>
    public bool is_unlock;
    public string URL;
    public short floor_reset_coin;
    public string score_iname;

    public void Deserialize(string? language, JSON_TowerParam? json)
    {
        Deserialize(json);
        if (language == null) return;
        name = QuestRows.Text(language, typeof(TowerParam), iname);
        expr = QuestRows.Text(language, typeof(TowerParam), iname, "EXPR");
    }

    public void Deserialize(JSON_TowerParam? json)
    {
        if (json == null) throw new InvalidJSONException();
        iname = json.iname;
        name = json.name;
        expr = json.expr;
        score_iname = json.score_iname;
        banr = json.banr;
        bg = json.bg;
        floor_bg_open = json.floor_bg_open;
        floor_bg_close = json.floor_bg_close;
        (unit_recover_minute, unit_recover_coin, floor_reset_coin) = (json.unit_recover_minute, json.unit_recover_coin, json.floor_reset_coin);
        (can_unit_recover, is_down, is_view_ranking) = (json.can_unit_recover == 1, json.is_down != 0, json.is_view_ranking != 0);
        unlock_level = json.unlock_level;
        unlock_quest = json.unlock_quest;
        eventURL = json.eventURL;
        URL = json.url;
    }
}
