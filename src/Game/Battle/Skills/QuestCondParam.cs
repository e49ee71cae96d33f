namespace VIDA;

/// <summary>What a quest asks of the player and of each unit that enters. A bound of 0 or less is no bound.</summary>
public partial class QuestCondParam
{
    public string iname;
    public int plvmax;
    public int plvmin;
    public int ulvmax;
    public int ulvmin;
    public int[] elem; // by element, not 0 where it is allowed
    public bool isElemLimit;
    public string[]? job;
    public PartyCondType party_type;
    public string[]? unit;
    public ESex sex;

    // Rarities count from 1 here.
    public int rmax;
    public int rmin;
    public int rmax_ini;
    public int rmin_ini;

    public int hmax;
    public int hmin;
    public int wmax;
    public int wmin;
    public int[] jobset; // by place of the current job
    public string[]? birth;
    public bool is_not_solo;

    public bool Deserialize(JSON_QuestCondParam json)
    {
        iname = json.iname;
        plvmax = json.plvmax;
        plvmin = json.plvmin;
        ulvmax = json.ulvmax;
        ulvmin = json.ulvmin;
        sex = (ESex)json.sex;
        rmax = json.rmax;
        rmin = json.rmin;
        rmax_ini = json.rmax_ini;
        rmin_ini = json.rmin_ini;
        hmax = json.hmax;
        hmin = json.hmin;
        wmax = json.wmax;
        wmin = json.wmin;
        elem = [json.el_none, json.el_fire, json.el_watr, json.el_wind, json.el_thdr, json.el_lit, json.el_drk];
        isElemLimit = elem.Sum() > 0;
        jobset = [json.jobset1, json.jobset2, json.jobset3, 0];
        job = json.job?.ToArray();
        unit = json.unit?.ToArray();
        birth = json.birth?.ToArray();
        is_not_solo = json.not_solo != 0;
        party_type = Enum.IsDefined((PartyCondType)json.party_type) ? (PartyCondType)json.party_type : PartyCondType.None;
        return true;
    }
}
