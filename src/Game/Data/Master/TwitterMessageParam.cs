namespace VIDA;

public partial class TwitterMessageParam
{
}
