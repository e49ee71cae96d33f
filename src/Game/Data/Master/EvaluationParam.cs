/*
 * Holds a named value with a set of status numbers, copied from one JSON row; a null row returns
 * false.
 */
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
        // The ten numbers go in by position, so their order matters.
        status = StatusParam.Of(json.hp, json.mp, json.atk, json.def, json.mag, json.mnd, json.dex, json.spd, json.cri, json.luk);
        return true;
    }
}
