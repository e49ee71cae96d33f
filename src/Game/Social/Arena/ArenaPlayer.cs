namespace VIDA;

/// <summary>Another player whose party can be fought in the arena.</summary>
public partial class ArenaPlayer
{
    public UnitData?[] Unit = new UnitData?[3];
    public string SelectAward;
}
