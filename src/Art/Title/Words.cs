namespace Art.Title;

/// <summary>What a battle ends with.</summary>
internal static class Words
{
    private const float Size = 208;

    [Makes("Words")]
    public static void Make(Output to)
    {
        foreach (var (name, word) in new[] { ("victory", "Victory!"), ("defeat", "Beaten"), ("struck", "Well struck!") })
        {
            using var picture = BigWord.Draw(word, Size);
            to.Picture(name, picture);
        }
    }
}
