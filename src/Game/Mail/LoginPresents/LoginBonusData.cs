namespace VIDA;

/// <summary>The present of one day.</summary>
public class LoginBonusData : ItemData
{
    /// <summary>Counted from one.</summary>
    public int DayNum;
}
