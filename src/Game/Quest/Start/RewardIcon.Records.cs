/*
 * Numbers the kinds of reward by position, from Item at 0 to GuildEmblem at 7.
 */
namespace VIDA;

public partial class RewardIcon
{
    public enum eType
    {
        Item,
        Gold,
        Coin,
        Award,
        Unit,
        ConceptCard,
        Artifact,
        GuildEmblem,
    }
}
