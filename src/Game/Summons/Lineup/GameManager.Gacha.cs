namespace VIDA;

// The summons on offer, and what a summon does to the player.
public partial class GameManager
{
    private readonly List<GachaParam> mGachas = [];

    public GachaParam[] Gachas => [.. mGachas];

    /// <summary>The summon that brings the last pennies before they lapse, or nothing. It may be one of the little kiln, which isn't among these.</summary>
    public string PennySource { get; private set; } = "";

    /// <summary>The player has pennies that lapse soon, and a stall takes them.</summary>
    public bool PenniesLapse { get; private set; }

    public List<GachaParam> GetGachaList(string category) => mGachas.FindAll(gacha => gacha.category == category);

    /// <summary>The summon that takes this item.</summary>
    public GachaParam? FindGachaFor(string item) => mGachas.Find(gacha => gacha.item_iname == item);

    /// <param name="diff">Only the summons named change; the others stay.</param>
    public bool Deserialize(Json_GachaList? json, bool diff = false)
    {
        if (json?.gachas is null) return false;
        if (!diff) mGachas.Clear();
        if (json.penny_source is not null) (PennySource, PenniesLapse) = (json.penny_source, json.pennies_lapse != 0);
        foreach (var entry in json.gachas)
        {
            var gacha = mGachas.Find(known => known.iname == entry.iname);
            if (gacha is null) mGachas.Add(gacha = new GachaParam());
            gacha.Deserialize(entry);
        }
        return true;
    }

    public void Deserialize(Json_GachaResult json)
    {
        if (json.hot_deals is not null) Deserialize(json.hot_deals);
        if (json.player is not null) mPlayer.Deserialize(json.player);
        mPlayer.Deserialize(json.items);
        mPlayer.Deserialize(json.units);
        if (json.mails is not null) mPlayer.Deserialize(json.mails);
        if (json.artifacts is not null) mPlayer.Deserialize(json.artifacts, differenceUpdate: true);
        mPlayer.TrophyData.OverwriteTrophyProgress(json.trophyprogs);
        mPlayer.TrophyData.OverwriteTrophyProgress(json.bingoprogs);
    }
}
