namespace VIDA;

/// <summary>A look back at what the player has done.</summary>
public partial class HighlightParam
{
    public string iname;
    public DateTime begin_at;
    public DateTime end_at;
    public DateTime data_end_at;
    public HighlightResource[] resources;
    public HighlightGift? gift;

    public void Deserialze(JSON_HighlightParam? json)
    {
        if (json == null) return;
        iname = json.iname;
        begin_at = MasterDate.Parse(json.begin_at);
        end_at = MasterDate.Parse(json.end_at);
        data_end_at = MasterDate.Parse(json.data_end_at);
        resources = MasterRows.Each<HighlightResource, JSON_HighlightResource>(
            json.resources, (resource, row) => resource.Deserialize(row));
    }

    public bool IsAvailable(DateTime? time = null)
    {
        var now = time ?? TimeManager.ServerTime;
        return begin_at <= now && now < end_at;
    }
}
