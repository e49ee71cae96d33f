/*
 * Tells how far a quest has got, in one byte.
 */
namespace VIDA;

public enum QuestStates : byte
{
    New = 0,
    Challenged = 1,
    Cleared = 2,
}
