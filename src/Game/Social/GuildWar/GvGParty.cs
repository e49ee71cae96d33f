namespace VIDA;

/// <summary>A party that fights for its guild; its units keep their wounds from battle to battle.</summary>
public class GvGParty
{
    public long Id { get; set; }
    public int WinNum { get; set; }
    public List<GvGPartyUnit> Units { get; } = [];
}

public class GvGPartyUnit : UnitData
{
    /// <summary>-1 when it is unhurt.</summary>
    public int HP { get; set; } = -1;
}
