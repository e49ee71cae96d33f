namespace VIDA;

/// <summary>Which value a roll of a rune feeds, and how high it can be.</summary>
public partial class RuneLotteryState
{
    public bool Deserialize(JSON_RuneLotteryState json)
    {
        iname = json.iname;
        type = (ParamTypes)json.type;
        calc = (SkillParamCalcTypes)json.calc;
        lot_min = short.MaxValue;
        lot_max = 0;
        foreach (var range in json.lottery)
        {
            lot_min = (short)Math.Min(lot_min, range.min);
            lot_max = (short)Math.Max(lot_max, range.max);
        }
        return true;
    }
}
