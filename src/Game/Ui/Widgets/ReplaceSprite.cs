namespace VIDA;

public partial class ReplaceSprite
{
}
