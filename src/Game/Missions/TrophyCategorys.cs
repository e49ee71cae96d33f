/*
 * Sorts mission groups by kind; TrophyCategoryParam reads 0 as Other.
 */
namespace VIDA;

public enum TrophyCategorys
{
    None = 0,
    Story = 1,
    Event = 2,
    Multi = 3,
    Training = 4,
    Campaign = 5,
    Other = 6,
}
