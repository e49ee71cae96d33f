/*
 * Carries one waiting present, folded into a Param by its pname.
 */
namespace VIDA;

public partial class FriendPresentReceiveList
{
    public partial class Json
    {
        public string uid;
        public string fuid;
        public string pname;
    }
}
