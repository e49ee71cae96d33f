namespace VIDA;

public partial class Json_Support
{
}
