/*
 * Holds the party_decks array that is handed to the player.
 */
namespace VIDA;

public partial class ReqOverWriteParty
{
    public partial class Response
    {
        public JSON_PartyOverWrite[] party_decks;
    }
}
