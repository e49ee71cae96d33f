namespace VIDA;

public partial class MultiPlayResumeMhmDmg
{
    public int typ;
    public int dmg;
}
