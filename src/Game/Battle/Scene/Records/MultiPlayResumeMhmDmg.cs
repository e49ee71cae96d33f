namespace VIDA;

[Wire]
public partial class MultiPlayResumeMhmDmg
{
    public int typ;
    public int dmg;
}
