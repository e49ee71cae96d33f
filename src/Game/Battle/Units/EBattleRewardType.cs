/*
 * Kinds of battle reward; None (0) is the default and differs from Unknown (1).
 */
namespace VIDA;

public enum EBattleRewardType
{
    None,
    Unknown,
    Item,
    ConceptCard,
}
