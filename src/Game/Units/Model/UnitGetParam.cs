/*
 * Turns items and gifts into a list of sets, one for each unit among them. All constructors and
 * AddArary end in Add, which passes over items of other types and asks the player's holdings
 * whether the unit is new or becomes pieces.
 */
namespace VIDA;

/// <summary>Units that the player receives. One that the player has already turns into pieces.</summary>
public partial class UnitGetParam
{
    public List<Set> Params = [];

    public partial class Set
    {
        public string ItemId;
        public EItemType ItemType;
        public bool IsConvert;
        public int ConvertPieceNum;
        public UnitParam? UnitParam; // of a new unit
    }

    public UnitGetParam(ItemParam item) => Add(item);

    public UnitGetParam(ItemParam[] items) => AddArary(items);

    public UnitGetParam(ItemData item) => AddArary([item]);

    public UnitGetParam(ItemData[] items) => AddArary(items);

    public UnitGetParam(GiftData[] gifts) => AddArary(
        [.. gifts.Where(gift => gift.CheckGiftTypeIncluded(GiftTypes.Unit))
            .Select(gift => GameManager.Instance.MasterParam.GetItemParam(gift.iname, false)).OfType<ItemParam>()]);

    public void AddArary(ItemParam[] items)
    {
        foreach (var item in items) Add(item);
    }

    public void AddArary(ItemData[] items) => AddArary([.. items.Select(item => item.Param).OfType<ItemParam>()]);

    public void Add(ItemParam item)
    {
        if (item.type != EItemType.Unit) return;
        var set = new Set { ItemId = item.iname, ItemType = item.type, IsConvert = GameManager.Instance.Player.Owns(item.iname) };
        // A new unit gets its UnitParam; an owned one leaves it null. The pieces of a ticket move
        // to the first owned unit that fits, and the ticket drops to 0: with 40 pieces, the first
        // set gets 40 and a second one 0.
        if (!set.IsConvert) set.UnitParam = GameManager.Instance.MasterParam.GetUnitParam(item.iname);
        else if (GlobalVars.SelectUnitTicketDataValue is { } ticket && (string.IsNullOrEmpty(ticket.SelectUnitId) || ticket.SelectUnitId == item.iname))
            (set.ConvertPieceNum, ticket.ConvertPieceNum) = (ticket.ConvertPieceNum, 0);
        Params.Add(set);
    }
}
