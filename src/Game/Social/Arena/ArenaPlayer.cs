namespace VIDA;

/// <summary>Another player whose party can be fought in the arena.</summary>
public partial class ArenaPlayer
{
    public UnitData?[] Unit = new UnitData?[3];
    public string PlayerName;
    public int PlayerLevel;
    public int ArenaRank;
    public int TotalAtk;
    public string SelectAward;
}
