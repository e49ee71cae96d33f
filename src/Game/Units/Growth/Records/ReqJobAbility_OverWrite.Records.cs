/*
 * Defines the answer to ReqJobAbility_OverWrite: the player and party decks.
 */
namespace VIDA;

public partial class ReqJobAbility_OverWrite
{
    [Wire]
    public partial class Response
    {
        public Json_PlayerData player;
        public JSON_PartyOverWrite[] party_decks;
    }
}
