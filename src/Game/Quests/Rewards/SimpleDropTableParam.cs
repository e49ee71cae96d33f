namespace VIDA;

/// <summary>Things that a quest or a foe may leave. A name with a colon is a variant of the table before it, for a time.</summary>
public class SimpleDropTableParam
{
    public string iname;
    public DateTime beginAt = DateTime.MinValue;
    public DateTime endAt = DateTime.MaxValue;
    public string[]? dropList;
    public string[]? dropcards;

    public string GetCommonName => iname?.Split(':')[0] ?? "";
    public bool IsSuffix => iname?.Contains(':') == true;

    public bool Deserialize(JSON_SimpleDropTableParam json)
    {
        (iname, dropList, dropcards) = (json.iname, json.droplist, json.dropcards);
        if (!string.IsNullOrEmpty(json.begin_at)) beginAt = MasterDate.Parse(json.begin_at);
        if (!string.IsNullOrEmpty(json.end_at)) endAt = MasterDate.Parse(json.end_at);
        return true;
    }

    public bool IsAvailablePeriod(DateTime time) => beginAt <= time && time <= endAt;
}

/// <summary>A table with its variants.</summary>
public class SimpleDropTableList
{
    public List<SimpleDropTableParam> smp_drp_tbls = [];
}

/// <summary>What the foes of a map leave.</summary>
public class EnemyDropList
{
    public List<SimpleDropTableList> drp_tbls = [];
}

public class SimpleLocalMapsParam
{
    public string iname;
    public string[]? droplist;

    public bool Deserialize(JSON_SimpleLocalMapsParam json)
    {
        (iname, droplist) = (json.iname, json.droplist);
        return true;
    }
}

/// <summary>Where an item is found.</summary>
public class SimpleQuestDropParam
{
    public string item_iname;
    public string[]? questlist;

    public bool Deserialize(JSON_SimpleQuestDropParam json)
    {
        (item_iname, questlist) = (json.iname, json.questlist);
        return true;
    }
}
