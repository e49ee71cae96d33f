/*
 * Carries the player and units that answer a ReqSetConceptCardList request.
 */
namespace VIDA;

public partial class ReqSetConceptCardList
{
    [Wire]
    public partial class Response
    {
        public Json_PlayerData player;
        public Json_Unit[] units;
    }
}
