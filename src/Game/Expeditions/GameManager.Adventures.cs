/*
 * Holds the expedition tables inside GameManager and fills them from the quest list JSON.
 * ReadAdventures hands each private field by reference to the Deserialize method of its own type,
 * and the read-only properties show the result to the rest of the program.
 */
namespace VIDA;

// The tables of expeditions.
public partial class GameManager
{
    /// <summary>
    /// Null until ReadAdventures has run, like the fields below, so a reader has to allow for a
    /// missing table.
    /// </summary>
    private List<AdventureAreaParam>? mAdventureAreaParamList;
    private List<AdventureCostParam>? mAdventureCostParamList;
    private List<AdventureCondParam>? mAdventureCondParamList;
    private List<AdventureItemParam>? mAdventureItemParamList;
    private List<AdventureCampaignParam>? mAdventureCampaignParamList;
    /// <summary>
    /// A single record, not a list as the others are.
    /// </summary>
    private AdventureNumParam? mAdventureNum;

    public List<AdventureAreaParam>? AdventureAreaParamList => mAdventureAreaParamList;
    public List<AdventureCostParam>? AdventureCostParamList => mAdventureCostParamList;
    public List<AdventureCondParam>? AdventureCondParamList => mAdventureCondParamList;
    public List<AdventureItemParam>? AdventureItemParamList => mAdventureItemParamList;
    public List<AdventureCampaignParam>? AdventureCampaignParamList => mAdventureCampaignParamList;
    public AdventureNumParam? AdventureNum => mAdventureNum;

    /// <summary>
    /// Passing by ref lets a Deserialize method put a new list into the field. Only the area table
    /// takes the language.
    /// </summary>
    private void ReadAdventures(string? language, Json_QuestList json)
    {
        AdventureAreaParam.Deserialize(language, ref mAdventureAreaParamList, json.AdventureArea);
        AdventureCostParam.Deserialize(ref mAdventureCostParamList, json.AdventureCost);
        AdventureCondParam.Deserialize(ref mAdventureCondParamList, json.AdventureCond);
        AdventureNumParam.Deserialize(ref mAdventureNum, json.AdventureNum);
        AdventureItemParam.Deserialize(ref mAdventureItemParamList, json.AdventureItem);
        AdventureCampaignParam.Deserialize(ref mAdventureCampaignParamList, json.AdventureCampaign);
    }
}
