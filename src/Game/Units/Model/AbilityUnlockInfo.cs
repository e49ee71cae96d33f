namespace VIDA;

/// <summary>Which job teaches an ability, and at what rank.</summary>
public class AbilityUnlockInfo
{
    public string JobName = "";
    public int Rank;
}
