namespace VIDA;

/// <summary>The weapon of a job: its strength and the formula that reckons with it.</summary>
public partial class WeaponParam
{
    public string iname;
    public int atk;
    public int formula;

    public WeaponFormulaTypes FormulaType => (WeaponFormulaTypes)formula;

    public bool Deserialize(JSON_WeaponParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        atk = json.atk;
        formula = json.formula;
        return true;
    }
}
