namespace VIDA;

/// <summary>A band of guilds by their rate.</summary>
public class GvGLeagueParam : GvGMasterParam<JSON_GvGLeagueParam>
{
    public const string PICTURES = "UI/GvG/gvg_league";

    public string Id;
    public string Name;

    /// <summary>Both included; 0 leaves that side open.</summary>
    public int MinRate, MaxRate;
    public string Reward;
    public int SpriteKey;

    public string LeagueIconSpriteKey => "class_" + SpriteKey;
    public string LeagueNameSpriteKey => "classname_" + SpriteKey;
    public string LeagueBGSpriteKey => "classbg_" + SpriteKey;

    public static Sprite? Picture(string? name) => name is null ? null : AssetManager.Load<SpriteSheet>(PICTURES).OrNull()?.GetSprite(name);

    public static List<GvGLeagueParam>? GetGvGLeagueParamAll() => QuestRows.Hub?.mGvGLeagueParam;

    public static GvGLeagueParam? GetGvGLeagueParam(string id) => GetGvGLeagueParamAll()?.Find(league => league.Id == id);

    public static GvGLeagueParam? GetGvGLeagueParam(int rate) =>
        GetGvGLeagueParamAll()?.Find(league => (league.MinRate == 0 || league.MinRate <= rate) && (league.MaxRate == 0 || rate <= league.MaxRate));

    public static string GetGvGLeagueId(int rate) => GetGvGLeagueParam(rate)?.Id ?? "";

    public override bool Deserialize(JSON_GvGLeagueParam? json)
    {
        if (json == null) return false;
        Id = json.id;
        Name = json.name;
        MinRate = json.min_rate;
        MaxRate = json.max_rate;
        Reward = json.ranking_reward;
        SpriteKey = json.sprite_key;
        return true;
    }

    public void localizeFields(string language) => Name = QuestRows.Text(language, typeof(GvGLeagueParam), Id);
}
