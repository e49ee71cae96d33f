namespace VIDA;

public partial class BannerParam
{
}
