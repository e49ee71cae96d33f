namespace VIDA;

/// <summary>Says what will stand in for the shards that a unit lacks, before it is used up.</summary>
public class UnitTobiraCommonItemConfirmWindow : Popup
{
    public const string PATH = "UI/UnitTobiraCommonItemConfirmWindow";

    public CommonConvertItem Pieces;
    public Label mSubPieceAmmountText;
    public VIDA_Button OkButton;

    /// <param name="shortage">How many of the unit's own are missing.</param>
    public void Initialize(UnitData unit, int shortage, Action accept)
    {
        var (piece, substitute) = (Master.GetItemParam(unit.UnitParam.piece)!, Master.GetItemParam(unit.UnitParam.subPiece)!);
        Pieces.Show(piece, shortage, substitute, shortage);
        mSubPieceAmmountText.Text = LocalizedText.Get("sys.COMMON_EQUIP_NUM", Player.GetItemAmount(substitute.iname));
        BindClosing(OkButton, accept);
    }
}
