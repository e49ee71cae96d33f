namespace VIDA;

// What the next level of a bond costs.
public partial class BondData
{
    /// <summary>Whether the player has the gold, items and pieces.</summary>
    public static bool IsLevelUpMaterialEnough(BondGroupBuffDetaillParam param)
    {
        if (GameManager.GetInstanceIfInitialized() is not { } game) return false;
        var player = game.Player;
        if (player.Gold < param.NeedGoldNum) return false;
        if (!string.IsNullOrEmpty(param.NeedItemIname) && player.GetItemAmount(param.NeedItemIname) < param.NeedItemNum) return false;
        if ((param.GetBondRecipeParam?.Materials ?? []).Exists(item => player.GetItemAmount(item.ItemIname) < item.Num)) return false;

        ChoosePieces((param.GetBondPieceParam?.Materials ?? []).FindAll(piece => game.MasterParam.ContainsUnitID(piece.UnitIname)), out bool isEnough);
        return isEnough;
    }

    /// <summary>Chooses among the player's items for everybody whose pieces are needed. What the fewest of them can use goes first.</summary>
    public static List<BondLvUpMaterials> ChoosePieces(List<BondPieceMatsParam> needs, out bool isEnough)
    {
        var chosen = needs.ConvertAll(static need => need.GetBondLvUpMaterials());
        var shares = chosen.SelectMany(static unit => unit.mats).CountBy(static piece => piece.iname).ToDictionary();
        var stock = new Dictionary<string, int>();
        isEnough = true;
        foreach (var (need, unit) in needs.Zip(chosen))
        {
            int left = need.Num;
            foreach (var piece in unit.mats.Where(static piece => piece.IsUsable).OrderBy(piece => shares[piece.iname]))
            {
                int before = left;
                CalcNeedMaterial(piece.iname, piece.rate, ref left, stock);
                piece.num = (before - left) * piece.rate;
            }
            isEnough &= left <= 0;
        }
        return chosen;
    }

    /// <summary>Takes as many pieces as are needed, or all there are. True when that was enough.</summary>
    public static bool CalcNeedMaterial(string item_iname, int rate, ref int need, Dictionary<string, int> stock)
    {
        if (GameManager.GetInstanceIfInitialized() is not { } game) return false;
        stock.TryAdd(item_iname, game.Player.GetItemAmount(item_iname));
        var available = rate == 0 ? stock[item_iname] : stock[item_iname] / rate;
        var taken = Math.Min(available, need);
        need -= taken;
        stock[item_iname] -= taken * rate;
        return need == 0;
    }
}
