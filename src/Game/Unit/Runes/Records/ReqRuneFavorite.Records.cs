/*
 * Sends a rune's favourite mark as an int and brings that rune back.
 */
namespace VIDA;

public partial class ReqRuneFavorite
{
    public partial class RequestParam
    {
        public long rune_id;
        public int favorite;
    }

    public partial class Response
    {
        public Json_RuneData rune;
    }
}
