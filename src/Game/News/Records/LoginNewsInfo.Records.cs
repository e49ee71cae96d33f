/*
 * Defines the news record, whose token tells one news from another.
 */
namespace VIDA;

public partial class LoginNewsInfo
{
    [Wire]
    public partial class JSON_PubInfo
    {
        public string id;
        public string token;
        public string category;
        [Words] public string message;
    }
}
