namespace VIDA;

/// <summary>Items that the player gives for the pieces of a unit.</summary>
public partial class BondUsePiece
{
    public string iname;
    public int num;
    public int rate; // so many count as one piece

    public bool IsUsable => MasterParam.Current?.GetItemParam(iname) is { IsExpire: false };
}
