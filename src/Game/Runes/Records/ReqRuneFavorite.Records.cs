/*
 * Shapes the favourite request; the flag is 0 or 1 both ways.
 */
namespace VIDA;

public partial class ReqRuneFavorite
{
    [Wire]
    public partial class RequestParam
    {
        public long rune_id;
        public int favorite;
    }

    [Wire]
    public partial class Response
    {
        public Json_RuneData rune;
    }
}
