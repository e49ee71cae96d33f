namespace VIDA;

/// <summary>What status values are worth.</summary>
public partial class EvaluationParam
{
    public string iname;
    public int value;
    public StatusParam status;

    public bool Deserialize(JSON_EvaluationParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        value = json.val;
        status = new StatusParam();
        status.hp = json.hp;
        status.mp = (short)json.mp;
        status.atk = (short)json.atk;
        status.def = (short)json.def;
        status.mag = (short)json.mag;
        status.mnd = (short)json.mnd;
        status.dex = (short)json.dex;
        status.spd = (short)json.spd;
        status.cri = (short)json.cri;
        status.luk = (short)json.luk;
        return true;
    }
}
