namespace VIDA;

/// <summary>All that a bond's next level takes, before the player agrees.</summary>
public class BondItemSelectWindowConfirm : ItemStacksWindow
{
    public const string PATH = "UI/Bond/BondItemSelectConfirm";

    /// <param name="friends">What is given for each of them; several may take the same thing.</param>
    public void Refresh(IEnumerable<BondLvUpMaterials> friends, IEnumerable<(string Iname, int Num)> items, Action onDecide) =>
        Show(friends.SelectMany(static friend => friend.mats).Select(static piece => (piece.iname, piece.num)).Concat(items).Select(static stack => (Master.GetItemParam(stack.Item1)!, stack.Item2)), onDecide);
}
