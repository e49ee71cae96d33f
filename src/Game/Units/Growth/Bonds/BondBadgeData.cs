namespace VIDA;

/// <summary>What the player has not seen of a bond yet; the entry without a group keeps the last visit of the bond screen.</summary>
[Serializable]
public partial class BondBadgeData
{
    public string BondGroupIname = "";
    public bool IsOpenAnime;
    public bool IsTop;
    public long LastDate;
}
