/*
 * Numbers the modes by their order, THREE_ON_THREE 0 and FIVE_ON_FIVE 1.
 */
namespace VIDA;

public enum VS_MODE
{
    THREE_ON_THREE,
    FIVE_ON_FIVE,
}
