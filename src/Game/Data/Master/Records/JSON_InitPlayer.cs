namespace VIDA;

[Wire]
public partial class JSON_InitPlayer
{
    public int gold;
    public int coin;
    public int ap;
    public int exp;
}
