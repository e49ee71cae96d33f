/*
 * Answers with the books that SetAdvBook must accept for success.
 */
namespace VIDA;

public partial class ReqAdventureBook
{
    public partial class Response
    {
        public JSON_AdventureBook[] books;
    }
}
