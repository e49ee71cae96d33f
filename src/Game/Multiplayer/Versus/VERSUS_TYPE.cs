/*
 * Numbers the kinds of versus match; NUM counts them, so stays last.
 */
namespace VIDA;

public enum VERSUS_TYPE
{
    Free = 0,
    Tower = 1,
    Friend = 2,
    RankMatch = 3,
    NUM = 4,
}
