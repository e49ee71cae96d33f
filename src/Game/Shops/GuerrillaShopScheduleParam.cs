namespace VIDA;

/// <summary>When a wandering shop may turn up. The server decides by it; the client only carries it.</summary>
public class GuerrillaShopScheduleParam
{
    public int id;
    public string begin_at;
    public string end_at;
    public int accum_ap;
    public string open_time;
    public string cool_time;
    public GuerrillaShopScheduleAdvent[]? advent;

    public bool Deserialize(JSON_GuerrillaShopScheduleParam json)
    {
        id = json.id;
        begin_at = json.begin_at;
        end_at = json.end_at;
        accum_ap = json.accum_ap;
        open_time = json.open_time;
        cool_time = json.cool_time;
        MasterRows.ToArray(ref advent, json.advent, static (entry, row) => (entry.id, entry.coef) = (row.id, row.coef));
        return true;
    }
}

public class GuerrillaShopScheduleAdvent
{
    public int id;
    public int coef;
}

/// <summary>A quest after which such a shop may turn up.</summary>
public class GuerrillaShopAdventQuestParam
{
    public int id;
    public string qid;

    public bool Deserialize(JSON_GuerrillaShopAdventQuestParam json)
    {
        (id, qid) = (json.id, json.qid);
        return true;
    }
}
