namespace VIDA;

/// <summary>An item that is short, and by how many pieces.</summary>
public partial class NeedEquipItem(ItemParam item_param, int piece)
{
    public ItemParam Param => item_param;
    public string Iname => item_param.iname;
    public byte CommonType => item_param.cmn_type;
    public int NeedPiece => piece;
}
