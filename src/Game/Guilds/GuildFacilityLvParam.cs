namespace VIDA;

/// <summary>Experience from this level to the next, by building. Levels go by place in the table.</summary>
public partial class GuildFacilityLvParam
{
    public int lv;
    public int base_camp;
    public long guild_shop;

    public bool Deserialize(JSON_GuildFacilityLvParam? json)
    {
        if (json == null) return false;
        lv = json.lv;
        base_camp = json.base_camp;
        guild_shop = json.guild_shop;
        return true;
    }
}
