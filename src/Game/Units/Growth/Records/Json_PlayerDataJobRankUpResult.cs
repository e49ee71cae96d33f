/*
 * Carries the player, units, items, party decks and invalid skill records together in one result.
 */
namespace VIDA;

[Wire]
public partial class Json_PlayerDataJobRankUpResult
{
    public Json_PlayerData player;
    public Json_Unit[] units;
    public Json_Item[] items;
    public JSON_PartyOverWrite[] party_decks;
    public Json_InvalidSkill[] invalid_units;
}
