/*
 * Tells kinds of card apart; the values count from 0 in this order.
 */
namespace VIDA;

public enum eCardType
{
    None,
    Equipment,
    Enhance_exp,
    Enhance_trust,
}
