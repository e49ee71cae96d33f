namespace VIDA;

/// <summary>So many of this item count as one piece.</summary>
public partial class BondSubPieceMatsParam
{
    public string SubPiece { get; private set; }
    public int Rate { get; private set; }

    public bool Deserialize(Json_BondSubPieceMatsParam? json)
    {
        if (json == null) return false;
        SubPiece = json.iname;
        Rate = json.rate;
        return true;
    }
}
