/*
 * Shapes the answer to adventure/book: a list of books.
 */
namespace VIDA;

public partial class ReqAdventureBook
{
    [Wire]
    public partial class Response
    {
        public JSON_AdventureBook[] books;
    }
}
