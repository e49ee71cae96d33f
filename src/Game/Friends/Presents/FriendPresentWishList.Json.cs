/*
 * Carries one wish: a present name and a one-based priority.
 */
namespace VIDA;

public partial class FriendPresentWishList
{
    public partial class Json
    {
        public string iname;
        public int priority;
    }
}
