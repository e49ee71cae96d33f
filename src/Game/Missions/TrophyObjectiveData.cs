namespace VIDA;

/// <summary>One condition of a mission as a row shows it.</summary>
public class TrophyObjectiveData
{
    public TrophyObjective Objective;
    public string Description;
    public int Count;
    public int CountMax;
}
