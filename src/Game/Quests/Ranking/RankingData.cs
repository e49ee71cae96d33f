namespace VIDA;

/// <summary>The units used most in one kind of battle.</summary>
public class RankingData
{
    public string iname;
    public RankingUnitData[] ranking;

    /// <summary>1 once the counting is done.</summary>
    public int isReady;
}

public class RankingUnitData
{
    public string unit_iname;
    public string job_iname;
    public int num;
}
