namespace VIDA;

public partial class Json_MailOption
{
    public int totalCount;
    public int totalPage;
    public int currentPage;
    public int hasNext;
    public int hasPrev;
}
