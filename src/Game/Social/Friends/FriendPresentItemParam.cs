namespace VIDA;

public partial class FriendPresentItemParam
{
}
