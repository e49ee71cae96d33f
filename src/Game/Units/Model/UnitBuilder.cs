namespace VIDA;

/// <summary>Builds a unit from a few values; what is not set stays at its first step.</summary>
public partial class UnitBuilder(string unitIname)
{
    private readonly string m_UnitIname = unitIname;
    private int m_Exp;
    private int m_Awake;
    private string? m_JobIname;
    private int m_Rarity;
    private int m_JobRank;
    private int m_UnlockTobiraNum;

    public UnitBuilder SetLevelByExp(int exp)
    {
        m_Exp = exp;
        return this;
    }

    public UnitBuilder SetExpByLevel(int level)
    {
        m_Exp = GameManager.Instance.MasterParam.GetUnitLevelExp(level);
        return this;
    }

    public UnitBuilder SetRarity(int rarity)
    {
        m_Rarity = rarity;
        return this;
    }

    public UnitBuilder SetAwake(int awake)
    {
        m_Awake = awake;
        return this;
    }

    public UnitBuilder SetJob(string jobIname, int jobRank)
    {
        (m_JobIname, m_JobRank) = (jobIname, jobRank);
        return this;
    }

    public UnitBuilder SetUnlockTobiraNum(int unlockTobiraNum)
    {
        m_UnlockTobiraNum = unlockTobiraNum;
        return this;
    }

    public UnitData Build()
    {
        var element = GameManager.Instance.MasterParam.GetUnitParam(m_UnitIname).element;
        var unit = new UnitData();
        unit.Setup(m_UnitIname, m_Exp, m_Rarity, m_Awake, m_JobIname, m_JobRank, element, m_UnlockTobiraNum);
        return unit;
    }
}
