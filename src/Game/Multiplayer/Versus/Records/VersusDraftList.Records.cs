/*
 * Defines the draft message; its qst of "draft" lets VersusAudienceManager tell it from battle
 * messages.
 */
namespace VIDA;

public partial class VersusDraftList
{
    [Wire]
    public partial class VersusDraftMessageData : SceneBattle.MultiPlayRecvData
    {
        public int uidx0 = -1;
        public int uidx1 = -1;
        public int uidx2 = -1;

        public VersusDraftMessageData() => qst = "draft";
    }
}
