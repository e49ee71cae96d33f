namespace VIDA;

/// <summary>One value that a set of runes changes.</summary>
public partial class RuneSetEffState
{
    public ParamTypes type;
    public SkillParamCalcTypes calc;
    public short vone;

    public bool Deserialize(JSON_RuneSetEffState json)
    {
        type = (ParamTypes)json.type;
        calc = (SkillParamCalcTypes)json.calc;
        vone = (short)json.vone;
        return true;
    }

    public void CreateBaseStatus(EElement element, ref BaseStatus? add, ref BaseStatus? scale, bool isDrawBaseStatus) =>
        RuneUtility.CreateBaseStatus(vone, type, calc, element, ref add, ref scale, isDrawBaseStatus);
}
