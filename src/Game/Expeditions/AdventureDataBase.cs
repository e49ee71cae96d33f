namespace VIDA;

// An area of expeditions, and how far the player got in it.
public partial class AdventureDataBase
{
    public void Deserialize(JSON_AdventureDataBase json) => (AreaIname, Level) = (json.iname, json.level);

    public JSON_AdventureDataBase Serialize() => new() { iname = AreaIname, level = Level };

    /// <summary>For units that arrive without any.</summary>
    public static AdventureDataBase CreateDummyData() => new() { AreaIname = QuestRows.Hub?.AdventureAreaParamList?.FirstOrDefault()?.Iname! };
}
