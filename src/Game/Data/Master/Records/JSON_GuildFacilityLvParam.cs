namespace VIDA;

[Wire]
public partial class JSON_GuildFacilityLvParam
{
    public int lv;
    public int base_camp;
    public long guild_shop;
}
