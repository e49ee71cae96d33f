namespace VIDA;

/// <summary>Says for which friends something else than their own shards is given.</summary>
public class BondConvertPieceWindow : Popup
{
    public const string PATH = "UI/Bond/BondConvertPiece";

    public CommonConvertItem mContentTemplate;
    public VIDA_Button OkButton;

    /// <summary>Goes on at once where everybody's own shards are enough.</summary>
    public static void Ask(BondLvUpMaterials[] friends, Component owner, Action next)
    {
        if (friends.SelectMany(static friend => friend.mats.Skip(1)).All(static piece => piece.num == 0)) next();
        else Open<BondConvertPieceWindow>(PATH, owner)?.Initialize(friends, next);
    }

    private void Initialize(BondLvUpMaterials[] friends, Action next)
    {
        var pairs = from friend in friends
                    from piece in friend.mats.Skip(1)
                    where piece.num > 0
                    select (Friend: friend.mats[0].iname, Piece: piece);
        mContentTemplate.Repeat(pairs, static (line, pair) =>
            line.Show(Master.GetItemParam(pair.Friend)!, pair.Piece.num / pair.Piece.rate, Master.GetItemParam(pair.Piece.iname)!, pair.Piece.num));
        BindClosing(OkButton, next);
    }
}
