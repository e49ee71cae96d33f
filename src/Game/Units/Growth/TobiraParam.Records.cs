/*
 * Numbers the doors: Unlock 0, the named ones 1 to 7, MAX 8.
 */
namespace VIDA;

public partial class TobiraParam
{
    public enum Category
    {
        START,
        Unlock = 0,
        Envy,
        Wrath,
        Sloth,
        Lust,
        Gluttony,
        Greed,
        Pride,
        MAX,
    }
}
