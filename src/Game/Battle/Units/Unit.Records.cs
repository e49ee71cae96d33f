namespace VIDA;

public partial class Unit
{
    public enum eTypeMhmDamage
    {
        HP,
        MP,
    }
}
