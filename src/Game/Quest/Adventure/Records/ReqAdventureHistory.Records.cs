/*
 * Answers with the logs that SetAdvHistory must accept for success.
 */
namespace VIDA;

public partial class ReqAdventureHistory
{
    public partial class Response
    {
        public JSON_AdventureHistory[] logs;
    }
}
