namespace VIDA;

public partial class WeaponParam
{
}
