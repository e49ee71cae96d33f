namespace VIDA;

/// <summary>The coins for a match on one map.</summary>
public class VersusCoinParam
{
    public string iname;
    public string coin_iname;
    public int win_cnt;
    public int lose_cnt;
    public int draw_cnt;

    public void Deserialize(JSON_VersusCoin json)
    {
        iname = json.iname;
        coin_iname = json.coin_iname;
        win_cnt = json.win_cnt;
        lose_cnt = json.lose_cnt;
        draw_cnt = json.draw_cnt;
    }
}

/// <summary>A time in which matches give several times their coins.</summary>
public class VersusCoinCampParam : VersusPeriodParam
{
    public string iname;
    public int coinrate;

    public bool Deserialize(JSON_VersusCoinCampParam? json)
    {
        if (json == null) return false;
        (iname, coinrate) = (json.iname, Math.Max(json.rate, 1));
        return ReadPeriod(json.begin_at, json.end_at);
    }
}
