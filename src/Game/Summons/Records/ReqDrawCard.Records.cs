/*
 * Gives the shapes of the draw-card answer: the current status with its step and its cards, and
 * the rewards beside it. CardInfo and Status are also used by ReqDrawCardExec.Response, so a
 * change here alters both answers.
 */
namespace VIDA;

public partial class ReqDrawCard
{
    [Wire]
    public partial class CardInfo
    {
        public int is_miss;
        public Card draw_card_reward;

        [Wire]
        public partial class Card
        {
            public int item_type;
            public string item_iname;
            public int item_num;
        }
    }

    [Wire]
    public partial class Response
    {
        public Status drawcard_current_status;
        public CardInfo.Card[] rewards;

        [Wire]
        public partial class Status
        {
            public int step;
            public int is_finish;
            public CardInfo[] draw_infos;
        }
    }
}
