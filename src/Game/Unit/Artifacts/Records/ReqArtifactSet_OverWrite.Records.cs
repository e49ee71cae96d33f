/*
 * Shapes the overwrite answer: the player's data beside the party decks.
 */
namespace VIDA;

public partial class ReqArtifactSet_OverWrite
{
    public partial class Response
    {
        public Json_PlayerData player;
        public JSON_PartyOverWrite[] party_decks;
    }
}
