namespace VIDA;

public partial class GeoParam
{
}
