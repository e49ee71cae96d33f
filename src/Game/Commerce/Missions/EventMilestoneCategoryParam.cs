namespace VIDA;

public partial class EventMilestoneCategoryParam
{
}
