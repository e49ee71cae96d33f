namespace VIDA;

// What the next level of a bond costs.
public partial class BondData
{
    /// <summary>Whether the player has the gold, items and pieces. Items that can serve several units are counted once.</summary>
    public static bool IsLevelUpMaterialEnough(BondGroupBuffDetaillParam param)
    {
        if (GameManager.GetInstanceIfInitialized() is not { } game) return false;
        var player = game.Player;
        if (player.Gold < param.NeedGoldNum) return false;
        if (!string.IsNullOrEmpty(param.NeedItemIname) && player.GetItemAmount(param.NeedItemIname) < param.NeedItemNum) return false;
        if ((param.GetBondRecipeParam?.Materials ?? []).Exists(item => player.GetItemAmount(item.ItemIname) < item.Num)) return false;

        var pieces = (param.GetBondPieceParam?.Materials ?? []).Where(piece => game.MasterParam.ContainsUnitID(piece.UnitIname))
            .Select(piece => (piece.Num, Items: piece.GetBondLvUpMaterials().mats)).ToList();
        var shares = pieces.SelectMany(piece => piece.Items).GroupBy(item => item.iname).ToDictionary(g => g.Key, g => g.Count());
        var stock = new Dictionary<string, int>();
        foreach (var (num, items) in pieces)
        {
            var need = num;
            if (!items.OrderBy(item => shares[item.iname]).Any(item => CalcNeedMaterial(item.iname, item.rate, ref need, stock)) && need > 0)
                return false;
        }
        return true;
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
