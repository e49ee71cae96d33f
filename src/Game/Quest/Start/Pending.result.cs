namespace VIDA;

// Stands in for parts that are still being written. Real ones take over by themselves; then a line here goes.
internal static class PendingForResult
{
    extension(GuildTrophyData data)
    {
        public void OverwriteGuildTrophyProgress(JSON_TrophyProgress[] progress, bool notify) => throw new NotImplementedException();
    }

    extension(PartyWindow2)
    {
        public static bool IsAutoRepeatQuestCheck => false;
    }
}
