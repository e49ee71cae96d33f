namespace VIDA;

/// <summary>Whom a summon can feature, and how many of them the player chooses.</summary>
public class GachaPickupSelectParam
{
    public int select_pickup_num { get; private set; }

    public List<GachaDropData> pickup_select_list { get; } = [];

    /// <summary>What this client doesn't know could neither be shown nor chosen, and is left out.</summary>
    public void Setup(int num, Json_GachaPickups[] pickups)
    {
        select_pickup_num = num;
        pickup_select_list.Clear();
        pickup_select_list.AddRange(MasterRows.Accepted<GachaDropData, Json_GachaPickups>(pickups, static (drop, json) => drop.Deserialize(json)));
    }
}
