namespace VIDA;

/// <summary>An item that brings a party home sooner.</summary>
public class AdventureItemParam
{
    public string ItemIname { get; private set; }
    public TimeSpan ReduceMin { get; private set; }
    public ItemParam? ItemParam => QuestRows.Linked(ref field, ItemIname, static (hub, id) => hub.GetItemParam(id));

    public static void Deserialize(ref List<AdventureItemParam>? list, JSON_AdventureItemParam[]? json) =>
        QuestRows.Fill(ref list, json, static (item, row) => item.Deserialize(row));

    public static AdventureItemParam? GetParam(string? item_iname) => QuestRows.Hub?.AdventureItemParamList?.Find(item => item.ItemIname == item_iname);

    public void Deserialize(JSON_AdventureItemParam json) => (ItemIname, ReduceMin) = (json.item_iname, TimeSpan.FromMinutes(json.reduce_min));
}
