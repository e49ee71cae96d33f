namespace VIDA;

// Stands in for parts that are still being written. Real ones take over by themselves; then a line here goes.
internal static class PendingForResult
{
    extension(PartyWindow2)
    {
        public static bool IsAutoRepeatQuestCheck => false;
    }
}
