/*
 * Shapes the answer to adventure/history: a list of logs.
 */
namespace VIDA;

public partial class ReqAdventureHistory
{
    [Wire]
    public partial class Response
    {
        public JSON_AdventureHistory[] logs;
    }
}
