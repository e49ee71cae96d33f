/*
 * Holds an archive's period, areas, key cost and featured items. Deserialize fills it from raw
 * data, after which IsAvailable checks the period against server time and
 * ArePrerequsiteQuestsCleared checks the player's progress in its area.
 */
namespace VIDA;

/// <summary>An old event that can be opened again.</summary>
public partial class ArchiveParam
{
    public string iname;
    public string area_iname;
    public string area_iname_multi;
    public ArchiveTypes type;
    public DateTime begin_at;
    public DateTime end_at;
    public List<KeyItem> keys = [];

    /// <summary>Seconds for which it stays open.</summary>
    public int keytime;

    public string unit1;
    public string unit2;
    public ArchiveItemsParam[]? items;

    public void Deserialize(JSON_ArchiveParam? json)
    {
        if (json == null) throw new InvalidJSONException();
        iname = json.iname;
        area_iname = json.area_iname;
        area_iname_multi = json.area_iname_multi;
        type = (ArchiveTypes)json.type;
        (begin_at, end_at) = (MasterDate.Parse(json.begin_at), MasterDate.Parse(json.end_at, DateTime.MaxValue));
        // Holds one key at most; without an id or a positive count the list is empty.
        keys = !string.IsNullOrEmpty(json.keyitem1) && json.keynum1 > 0 ? [new KeyItem { iname = json.keyitem1, num = json.keynum1 }] : [];
        (keytime, unit1, unit2) = (json.keytime, json.unit1, json.unit2);
        if (json.items != null) items = [.. json.items.Select(static item => new ArchiveItemsParam { type = (ArchiveItemTypes)item.type, id = item.id })];
    }

    /// <summary>
    /// The end is excluded: at end_at itself the archive is no longer available.
    /// </summary>
    public bool IsAvailable() => TimeManager.ServerTime is var now && begin_at <= now && now < end_at;

    /// <summary>At least one of its quests could be played.</summary>
    public bool ArePrerequsiteQuestsCleared()
    {
        var game = GameManager.Instance;
        // Uses area_iname_multi only when area_iname is empty; an area that is not found gives
        // false. A visible quest qualifies with no conditions or with one of its cond_quests
        // cleared, and an id without a quest does not count as cleared.
        return game.FindArea(!string.IsNullOrEmpty(area_iname) ? area_iname : area_iname_multi)?.quests.Exists(quest => !quest.hidden &&
            (quest.cond_quests is not { Length: > 0 } needed || needed.Any(id => game.FindQuest(id) != null && game.Player.IsQuestCleared(id)))) == true;
    }
}

/// <summary>
/// Deserialize casts the raw number straight to this, so the values must match the data.
/// </summary>
public enum ArchiveTypes
{
    Encounter = 0,
    Season = 1,
    Artifact = 2,
}

/// <summary>Something that an archive's quests are known for.</summary>
public class ArchiveItemsParam
{
    public ArchiveItemTypes type;
    public string id;
}

/// <summary>
/// Cast from the raw number as well, and tells which kind of thing the id beside it names.
/// </summary>
public enum ArchiveItemTypes
{
    Item = 0,
    Artifact = 1,
    ConceptCard = 2,
}
