namespace VIDA;

public partial class ReqBookmarkBulkFavorite
{
    [Wire]
    public partial class Response
    {
        public string[] favorites;
        public int max_count;
    }
}
