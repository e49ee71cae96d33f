/*
 * Carries the parties, with their loadouts, in the answer's body.
 */
namespace VIDA;

public partial class ReqOverWriteParty
{
    [Wire]
    public partial class Response
    {
        public JSON_PartyOverWrite[] party_decks;
    }
}
