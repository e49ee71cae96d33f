/*
 * Carries the favorites as strings, together with a maximum count.
 */
namespace VIDA;

public partial class ReqBookmarkBulkFavorite
{
    public partial class Response
    {
        public string[] favorites;
        public int max_count;
    }
}
