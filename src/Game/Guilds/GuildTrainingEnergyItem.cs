/*
 * Pairs an item with the energy that it adds. Reading a null row changes nothing and answers
 * false; the static overload reads a whole table through the same method, row by row.
 */
namespace VIDA;

/// <summary>An item that refills training energy.</summary>
public partial class GuildTrainingEnergyItem
{
    private string mItemIname;
    private int mAddEnergyVal;

    public string ItemIname => mItemIname;
    public int AddEnergyVal => mAddEnergyVal;

    public bool Deserialize(JSON_GuildTrainingEnergyItem? json)
    {
        if (json == null) return false;
        mItemIname = json.item_iname;
        mAddEnergyVal = json.add_eng_val;
        return true;
    }

    public static void Deserialize(ref List<GuildTrainingEnergyItem>? ref_params, JSON_GuildTrainingEnergyItem[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, row) => param.Deserialize(row));
}
