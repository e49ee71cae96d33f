namespace VIDA;

/// <summary>All that is short of one common type, and the item that can stand in.</summary>
public partial class NeedEquipItemDictionary
{
    public List<NeedEquipItem> list = [];
    public int need_picec;
    public ItemParam? CommonItemParam;
    private readonly ItemData? data;

    public NeedEquipItemDictionary(ItemParam item_param, bool is_soul)
    {
        CommonItemParam = GameManager.Instance.MasterParam.GetCommonEquip(item_param, is_soul);
        data = GameManager.Instance.Player.FindItemDataByItemID(CommonItemParam?.iname);
    }

    /// <summary>How many substitutes the player has.</summary>
    public int CommonEquipItemNum => data?.Num ?? 0;

    public int NeedPicec => need_picec;
    public bool IsEnough => CommonEquipItemNum >= need_picec;

    public void Add(ItemParam param, int piece)
    {
        list.Add(new NeedEquipItem(param, piece));
        need_picec += piece;
    }

    /// <summary>Removes the entry that came last, whatever its item.</summary>
    public void Remove(ItemParam param)
    {
        if (list.Count == 0) return;
        need_picec -= list[^1].NeedPiece;
        list.RemoveAt(list.Count - 1);
    }
}
