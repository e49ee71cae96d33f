namespace Content.Tables;

/// <summary>Small files that the game asks for by name.</summary>
internal static class Marks
{
    /// <summary>There, it says that this is a build for players: everything comes from the lists of assets.</summary>
    [File("strip.txt")]
    private static string Strip() => "1";

    /// <summary>Words that no name or message may hold, since their writer would seem to speak for the game.</summary>
    [File("Data/ChatWord.json")]
    private static string ChatWords()
    {
        string[] words = ["moderator", "gamemaster", "tessaril"];
        return $"[{string.Join(',', words.Select(static (word, i) => $"{{\"pk\":{i + 1},\"fields\":{{\"id\":{i + 1},\"ngword\":\"{word}\",\"reflection\":1}}}}"))}]";
    }
}
