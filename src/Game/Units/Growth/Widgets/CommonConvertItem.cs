namespace VIDA;

/// <summary>An item that is short, and the common one that takes its place.</summary>
public class CommonConvertItem : Component
{
    /// <summary>One kind of piece fits all that a job asks for in the beginning, so there is nothing to tell for each.</summary>
    public const byte SoulType = 3;

    public GrowthRow Short, Substitute;

    public void Show(ItemParam lacking, int count, ItemParam substitute, int substitutes)
    {
        Short.Show(lacking, count);
        Substitute.Show(substitute, substitutes);
    }

    /// <summary>A line for each item that something else covers; none if that isn't enough for all.</summary>
    public void RepeatFor(NeedEquipItemList needs) => this.Repeat(
        from shortages in needs.IsEnoughCommon() ? needs.CommonNeedNum.Values.ToArray() : []
        where shortages.CommonItemParam != null
        from need in shortages.list
        where need.CommonType != SoulType
        group need.NeedPiece by (need.Param, shortages.CommonItemParam) into pieces
        select (pieces.Key, Count: pieces.Sum()),
        static (line, all) => line.Show(all.Key.Param, all.Count, all.Key.CommonItemParam!, all.Count));
}
