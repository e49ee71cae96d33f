namespace VIDA;

[Wire]
public partial class JSON_GuildRaidScoreDataParam
{
    public int roud;
    public int scale;
}
