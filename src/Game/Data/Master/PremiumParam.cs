namespace VIDA;

public partial class PremiumParam
{
}
