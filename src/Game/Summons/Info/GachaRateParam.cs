namespace VIDA;

/// <summary>One thing that a summon may bring, and how likely that is.</summary>
public class GachaRateParam
{
    private float m_rate_coef;

    /// <summary>The thing itself, for its picture.</summary>
    public GachaDropData Drop { get; } = new();

    public float Rate { get; private set; }

    public GachaDropData.Type Type => Drop.type;

    public string name => Drop.Name;

    public int rarity => Drop.Rare;

    public int num => Drop.num;

    public EElement elem => Drop.unit?.element ?? EElement.None;

    /// <summary>In percent.</summary>
    public float CalcRate => Rate / m_rate_coef * 100;

    /// <param name="coef">The sum of all weights of the table.</param>
    public void SetCoef(float coef) => m_rate_coef = coef;

    /// <summary>A kind that is not known reads too: it has its share of the chances, though no row shows it.</summary>
    public bool Deserialize(JSON_GachaRateParam? json)
    {
        if (json is null)
        {
            DebugUtility.LogError("*** FlowNode_ReqGachaRate : Deserialize's json is null");
            return false;
        }
        Rate = json.rate;
        return Drop.Deserialize(new Json_DropInfo { type = json.itype, iname = json.iname, num = json.num, rare = json.rare });
    }
}
